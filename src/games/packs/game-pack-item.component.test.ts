/*
 * Plays a purchase whose answer is lost and checks that the component offers no second one while
 * the outcome is open. The first click buys, the second only reads the codes, and the third may
 * buy again, because by then the codes have told that the first purchase went through.
 */
import { TestBed } from '@angular/core/testing';
import { fakeServer } from '../../core/rpc/fake-server';
import { pageHelp } from '../../framework/page-help';
import { GamePackItemComponent } from './game-pack-item.component';

it('sells no second pack after a lost answer until the codes tell whether the first one was bought', async () => {
  let isDown = false;
  const lost = () => {
    throw { code: -1, message: 'post error: lost' };
  };
  // Each request to buy that was sent yields one code, though its answer is lost: after one
  // purchase the list holds one.
  const { asked } = fakeServer({
    'game.gamePackKeys': () => (isDown ? lost() : { keys: asked('game.drawPacks').map(() => ({ key: 'a1b2' })) }),
    'game.drawPacks': lost,
  });
  vi.spyOn(console, 'error').mockReturnValue();
  vi.spyOn(pageHelp, 'alertMessage').mockReturnValue();
  vi.spyOn(pageHelp, 'toast').mockReturnValue();
  // Confirms at once, so the number of calls tells how often a purchase was offered.
  const confirm = vi.spyOn(pageHelp, 'modalPayConfirm').mockImplementation(({ callback }) => void callback(''));
  const fixture = TestBed.createComponent(GamePackItemComponent);
  fixture.componentRef.setInput('item', { id: 7, name: '新手礼包', content: '', consume: 5, token_type: 1 });
  fixture.componentRef.setInput('gameId', 3);
  const pack = fixture.componentInstance;
  fixture.detectChanges();
  isDown = true;
  pack.onBuyClick();
  await vi.waitFor(() => expect(pack.reading.failure).toBeTruthy());
  isDown = false;
  pack.onBuyClick();
  await vi.waitFor(() => expect(pack.keys).toMatchObject([{ key: 'a1b2' }]));
  expect(confirm).toHaveBeenCalledOnce();
  pack.onBuyClick(); // he wants another one
  expect(confirm).toHaveBeenCalledTimes(2);
});
