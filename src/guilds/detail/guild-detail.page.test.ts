/*
 * Tests the guild page and its notice editor against a fake server. The first test loads the page
 * twice, the second time offline, and checks that the player's post outlives the failed reload.
 * The second drives the editor by taps with set gaps between them and looks at the text box after
 * each stage.
 */
import { TestBed } from '@angular/core/testing';
import { GuildPositionCode as Post } from '../../core/enums/guild';
import { fakeServer } from '../../core/rpc/fake-server';
import { fingerTap } from '../../framework/box/finger-tap';
import { DOUBLE_TAP_MS } from '../../framework/box/second-tap';
import { pageHelp } from '../../framework/page-help';
import { PageRef } from '../../framework/pages';
import { GuildDetailPage } from './guild-detail.page';
import { GuildWordsComponent } from './guild-words.component';

it('leaves the president what he writes when he comes back to a phone without a network', async () => {
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(console, 'error').mockReturnValue();
  let isOnline = true;
  const online = (answer: object) => () => {
    // The switch is read at each request, so turning it off later also stops the answers
    // registered here.
    if (!isOnline) throw { code: -1, message: 'post error: lost' };
    return answer;
  };
  fakeServer({
    'guild.getGuildInfoByIds': online({ guildList: [{ id: 501, level: 1, name: '渡口' }] }),
    'guild.getMyGuildMemberInfo': online({ rst: { uId: 1, position: Post.GUILD_PRESIDENT } }),
  });
  const params = new PageRef({ guId: 501, gameId: 1 });
  TestBed.configureTestingModule({ providers: [{ provide: PageRef, useValue: params }] });
  const page = TestBed.createComponent(GuildDetailPage).componentInstance;
  await page.load();
  isOnline = false;
  await page.load(true);
  // Both requests of the second load failed, so there is a failure to show, yet `has_power` still
  // reads the record kept from the first.
  expect([!!page.failure, page.has_power]).toEqual([true, true]);
});

it('opens the notice with a double tap, and publishes and closes it with another one', async () => {
  vi.spyOn(pageHelp, 'toast').mockReturnValue();
  const { asked } = fakeServer({ 'guild.updateGuildInfo': () => ({ updateGuildRst: 0 }) });
  const fixture = TestBed.createComponent(GuildWordsComponent);
  const element = fixture.nativeElement as HTMLElement;
  document.body.append(element);
  const inputs = { field: 'notice', guild: { id: 501, notice: '周六守灯' }, isMine: true };
  for (const [name, value] of Object.entries(inputs)) fixture.componentRef.setInput(name, value);
  fixture.detectChanges();
  const tap = (sinceMS: number) => {
    fingerTap(element.querySelector('button')!, sinceMS); // the one that publishes takes the place of the pen
    fixture.detectChanges();
  };
  // A gap of DOUBLE_TAP_MS starts a new tap; the one with gap 0 completes the pair and opens the
  // box.
  tap(DOUBLE_TAP_MS);
  tap(0);
  expect(element.querySelector('textarea')?.value).toBe('周六守灯');
  // The tap that opened the box mustn't also count for the publishing button that now stands in
  // its place.
  expect(asked('guild.updateGuildInfo')).toEqual([]);
  tap(DOUBLE_TAP_MS);
  // Publishing ends only after a promise has settled, so every try marks the view and renders it
  // before looking.
  await vi.waitFor(() => {
    fixture.changeDetectorRef.markForCheck();
    fixture.detectChanges();
    expect(element.querySelector('textarea')).toBeNull();
  });
  // The second half of the closing double tap lands on the pen again and mustn't reopen the box.
  tap(0);
  expect(element.querySelector('textarea')).toBeNull();
});
