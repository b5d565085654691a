import { api } from '../../core/api';
import { UserData } from '../../core/data/user-data';
import { cookieValues, keepCookies } from '../../core/rpc/cookies';
import { windowReload } from '../../core/util/page-address';
import type { AlertButton } from '../../framework/box/alert-box.component';
import { pageHelp } from '../../framework/page-help';
import { noticeSignedOut } from './signed-out';

it('leads whom the server has signed out to the sign-in page, once for all calls that it refuses', async () => {
  const ask = vi.spyOn(api.user, 'isLogin').mockResolvedValue({ result: { state: true } });
  const tell = vi.spyOn(pageHelp, 'alert').mockReturnValue();
  const reload = vi.spyOn(windowReload, 'reLoad').mockReturnValue();
  const refusals = async () => {
    noticeSignedOut();
    noticeSignedOut();
    await new Promise(done => setTimeout(done));
  };
  await refusals();
  expect(ask).not.toHaveBeenCalled(); // nobody plays yet

  UserData.inst.userInfo.setData({ id: 10001 } as never);
  keepCookies({ session: { value: 'his' } });
  await refusals(); // for another reason
  ask.mockResolvedValueOnce({ error: { code: -1, message: 'post error: offline' } });
  await refusals();
  expect(tell).not.toHaveBeenCalled();
  expect(cookieValues()).toEqual({ session: 'his' });

  ask.mockResolvedValue({ result: { state: false } });
  await refusals();
  await refusals();
  expect(tell).toHaveBeenCalledOnce();
  expect(cookieValues()).toEqual({});
  const [button] = tell.mock.calls[0][0].buttons as AlertButton[];
  button.handler?.(undefined);
  expect(reload).toHaveBeenCalledOnce();
});
