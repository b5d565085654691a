/*
 * Checks that the button for a new vacancy stays disabled until a read of the vacancy list has
 * succeeded. The component runs against a stubbed frame, and the test starts the reads itself.
 */
import { TestBed } from '@angular/core/testing';
import { api } from '../../../core/api';
import { CompanyFrame } from '../company-frame';
import { CompanyLoader } from '../company-loader';
import { noRoles } from '../standing';
import { CompanyManager } from './manager';

it('offers no new vacancy while nobody knows whether one stands: it would take that one’s applicants', async () => {
  const list = vi.spyOn(api.cityGameCompany, 'getProManagerRecruitList');
  list.mockResolvedValue({ error: { code: 500, message: '服务器繁忙' } });
  // join does nothing here, so nothing calls loaded() and the first check sees a component that
  // has read nothing.
  const frame = { join: () => undefined, detail: {}, roles: noRoles, source: {}, isPvp: true, playerCompanyId: 5 };
  TestBed.configureTestingModule({
    providers: [
      { provide: CompanyFrame, useValue: frame },
      { provide: CompanyLoader, useValue: {} },
    ],
  });
  const fixture = TestBed.createComponent(CompanyManager);
  const host = fixture.nativeElement as HTMLElement;
  const canPublish = () => {
    fixture.detectChanges();
    return !Array.from(host.querySelectorAll('button')).find(
      ({ textContent }) => textContent?.trim() === '招聘公司总经理',
    )!.disabled;
  };
  expect(canPublish()).toBe(false);
  await fixture.componentInstance.getCompanyRecruit();
  expect(canPublish()).toBe(false);
  expect(host.textContent).toContain('服务器繁忙');
  expect(host.textContent).not.toContain('还没有总经理');
  // An answer without a list counts as knowledge: vacancy becomes null instead of undefined, and
  // the button is released.
  list.mockResolvedValue({ result: {} });
  await fixture.componentInstance.getCompanyRecruit();
  expect(canPublish()).toBe(true);
  expect(host.textContent).toContain('还没有总经理');
});
