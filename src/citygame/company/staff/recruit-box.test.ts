/*
 * Tests how the recruiting box finds a wage and when it refuses to hire. The server's answers are
 * held back and released by hand in whatever order a test wants, which lets an old answer arrive
 * after a newer one. The hiring call is spied on to prove that a refused input never reaches it.
 */
import { TestBed } from '@angular/core/testing';
import type { RpcResult } from '../../../core/rpc/call';
import { api } from '../../../core/api';
import { RoviVora } from '../../data';
import { CompanyFrame } from '../company-frame';
import { CompanyLoader } from '../company-loader';
import { CompanyRecruitBox } from './recruit-box';

type Wage = { expectDailyWage: number };

/** The box of a company; `answer` answers the questions for the expected wage, by their place. */
function openBox(mode: RoviVora.CompanyMode) {
  // One resolver for each question in the order asked: open() puts the first at place 0, and each
  // later change of type adds another.
  const answers: ((answer: RpcResult<Wage>) => void)[] = [];
  vi.spyOn(api.cityGameCompany, 'getRecruitOneRobotMiniCondition').mockImplementation(
    () => new Promise(resolve => answers.push(resolve)),
  );
  TestBed.configureTestingModule({
    providers: [
      { provide: CompanyFrame, useValue: { playerCompanyId: 5, isPvp: mode === RoviVora.CompanyMode.PVP } },
      { provide: CompanyLoader, useValue: {} },
    ],
  });
  const fixture = TestBed.createComponent(CompanyRecruitBox);
  fixture.detectChanges();
  const box = fixture.componentInstance;
  box.open();
  const answer = async (place: number, reply: RpcResult<Wage>) => {
    // The timeout lets the promise callbacks waiting on this answer finish before the wage is
    // looked at.
    answers[place](reply);
    await new Promise(resolve => setTimeout(resolve));
    return box.employeeSalary;
  };
  return { box, answer };
}
const wage = (expectDailyWage: number) => ({ result: { expectDailyWage } });

it('takes the wage for who is wanted now, and leaves one alone that the manager has typed', async () => {
  const { box, answer } = openBox(RoviVora.CompanyMode.PVP);
  box.changeEmployee(RoviVora.RobotType.Strength);
  // 4.8 is rounded down to 4. Question 0 is outdated by then, so its 3 changes nothing.
  expect(await answer(1, wage(4.8))).toBe(4);
  expect(await answer(0, wage(3))).toBe(4);

  box.changeEmployee(RoviVora.RobotType.Intell);
  box.employeeSalary = 6.5;
  // The typed 6.5 stays because the answer only fills a wage that is null; the expected wage is
  // still noted as 5.
  expect(await answer(2, wage(5))).toBe(6.5);
  expect(box.expectSalary).toBe(5);
});

it('asks again for a fixed wage that couldn’t be loaded, and hires nobody without it', async () => {
  const hire = vi.spyOn(api.cityGameCompany, 'recruitOneRobot');
  const { box, answer } = openBox(RoviVora.CompanyMode.PVE);
  await answer(0, { error: { code: 7, message: '服务器繁忙' } });
  expect(box.errsalary).toBe('服务器繁忙');
  // The wage is still null, so this call hires nobody and asks again instead, which creates the
  // question at place 1.
  expect(await box.inviteEmployee()).toBe(false);
  expect(await answer(1, wage(38))).toBe(38);
  expect(hire).not.toHaveBeenCalled();
});

it('sends no wage below 0', async () => {
  const hire = vi.spyOn(api.cityGameCompany, 'recruitOneRobot');
  const { box } = openBox(RoviVora.CompanyMode.PVP);
  // Being neither null nor 0, it is caught only by the comparison with 0.
  box.employeeSalary = -5;
  expect(await box.inviteEmployee()).toBe(false);
  expect(box.errsalary).toBe('薪资为大于0的数值');
  expect(hire).not.toHaveBeenCalled();
});
