/*
 * Opens the channel page as a guest and checks that returning to the app doesn't lead him to sign
 * in a second time.
 */
import { TestBed } from '@angular/core/testing';
import { fakeServer } from '../../core/rpc/fake-server';
import { pageHelp } from '../../framework/page-help';
import { PageRef } from '../../framework/pages';
import { ChannelPage } from './channel.page';

it('leads a guest to the sign-in page when he opens it, and not each time that he comes back to the app', async () => {
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(console, 'error').mockReturnValue();
  const push = vi.spyOn(pageHelp, 'push').mockResolvedValue(true);
  fakeServer({ 'user.isLogin': () => ({ state: false }) });
  TestBed.configureTestingModule({ providers: [{ provide: PageRef, useValue: new PageRef({}) }] });
  const page = TestBed.createComponent(ChannelPage).componentInstance;
  await page.getUserInfo();
  expect(push).toHaveBeenCalledOnce();
  // Stands for the return to the app, which onReturn in the page's constructor reacts to.
  document.dispatchEvent(new Event('visibilitychange'));
  // A call that must not come can't be waited for, so it gets 50 ms in which it would show.
  await new Promise(resolve => setTimeout(resolve, 50));
  expect(push).toHaveBeenCalledOnce();
});
