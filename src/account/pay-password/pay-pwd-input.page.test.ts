import { pageHelp } from '../../framework/page-help';
import { startTestApp } from '../../framework/test-app';
import { accountPages } from '../pages';

it('takes the whole new password of who had begun to type the forgotten one', async () => {
  startTestApp(accountPages);
  const open = vi.spyOn(pageHelp, 'push').mockResolvedValue(true);
  const digits = pageHelp.payPasswordFromInput();
  await vi.waitFor(() => expect(document.querySelector('page-paypwd-input button.link')).toBeTruthy());
  const type = (text: string) =>
    [...text].forEach(key => document.dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true })));
  type('12');
  document.querySelector<HTMLElement>('page-paypwd-input button.link')!.click();
  type('654321');
  expect(await digits).toBe('654321');
  expect(open).toHaveBeenCalledOnce();
});
