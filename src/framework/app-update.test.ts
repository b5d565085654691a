/*
 * Checks which buttons an update offer has, forced or not, and that a bad download address ends in
 * a toast.
 */
import { offerAppUpdate } from './app-update';
import { pageHelp } from './page-help';

afterEach(() => vi.restoreAllMocks());

it.each([
  [false, ['立即更新', '取消'], true],
  [true, ['立即更新'], false],
])('an update that is forced (%s) offers %s', (force, texts, closes) => {
  const alert = vi.spyOn(pageHelp, 'alert').mockReturnValue();
  const toast = vi.spyOn(pageHelp, 'toast').mockReturnValue();
  offerAppUpdate({ message: '新版', download: 'javascript:alert(1)', force });
  const buttons = alert.mock.calls[0][0].buttons as { text: string; handler(): unknown }[];
  expect(buttons.map(button => button.text)).toEqual(texts);
  // False keeps the alert open, so a forced update can't be dismissed by tapping its only button.
  expect(buttons[0].handler()).toBe(closes);
  expect(toast).toHaveBeenCalledWith('下载地址有误，请稍后再试'); // such an address is not opened
});
