import { TestBed } from '@angular/core/testing';
import { PageErrors } from './page-errors';
import { pageHelp } from './page-help';
import { Failure } from '../core/rpc/failure';

it('gives the console the whole error and the user one sentence, however often a timer fails', () => {
  const log = vi.spyOn(console, 'error').mockReturnValue();
  const toast = vi.spyOn(pageHelp, 'toast').mockReturnValue();
  const errors = TestBed.runInInjectionContext(() => new PageErrors());
  const lost = { rejection: new Failure('页面没有加载成功') }; // as a promise's failure arrives
  errors.handleError(lost);
  errors.handleError(new TypeError('x is undefined'));
  expect(log.mock.calls).toEqual([[lost], [new TypeError('x is undefined')]]);
  expect(toast.mock.calls).toEqual([['页面没有加载成功']]);
  vi.restoreAllMocks();
});
