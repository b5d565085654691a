/*
 * Follows one refused deed, first with the wage box open and then with it closed, and expects the
 * reason in a different place each time.
 */
import { TestBed } from '@angular/core/testing';
import { Deed } from '../../../framework/deed';
import { pageHelp } from '../../../framework/page-help';
import { WageBox } from './wage-box';

it('tells a refusal beside the wage, or in a box of its own when it was closed meanwhile; a second tap is none', async () => {
  const alert = vi.spyOn(pageHelp, 'alertMsg').mockReturnValue();
  const box = TestBed.createComponent(WageBox);
  box.detectChanges();
  const { componentInstance: wages } = box;
  const paying = new Deed({ inForm: true });
  // Resolves with an error instead of rejecting, the form in which the server's refusals arrive.
  const refused = () => Promise.resolve({ error: { code: 7, message: '钻石不足' } });

  wages.open({ title: '调薪', wage: 5 });
  // Not awaited yet, so that the next run meets one still under way.
  const first = paying.run(refused);
  await paying.run(refused);
  wages.tellFault(paying, '设置失败，');
  expect(wages.errsalary).toBe('');
  await first;
  wages.tellFault(paying, '设置失败，');
  expect([wages.errsalary, alert.mock.calls]).toEqual(['设置失败，钻石不足', []]);

  wages.close();
  wages.tellFault(paying, '设置失败，');
  expect(alert.mock.calls).toEqual([['设置失败，钻石不足']]);
});
