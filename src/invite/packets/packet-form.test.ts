/*
 * Checks that one red packet is paid at most once, whatever becomes of the form or of the answer.
 * Spies stand in for the wallet call and for the alerts and toasts, so a test reads the form's
 * questions from `asked` and presses their buttons by calling the handlers. The first test leaves
 * the payment open while one form is destroyed and another confirms; the second lets it end
 * without a packet and confirms again.
 */
import { TestBed } from '@angular/core/testing';
import { api } from '../../core/api';
import type { RedPacketTokenRule } from '../../core/api/system-x';
import { TokenData } from '../../core/data/token-data';
import { TokenType } from '../../core/enums/token-type';
import { RpcErrorCode } from '../../core/enums/rpc-error-code';
import type { AlertButton, AlertRecord } from '../../framework/box/alert-box.component';
import { pageHelp } from '../../framework/page-help';
import { PacketFormComponent } from './packet-form.component';

const rules = [
  { tokenType: TokenType.QXT, minValue: 1, maxValue: 200, minSize: 1, maxSize: 100, maxDecimal: 2 },
] as RedPacketTokenRule[];
function openForm() {
  const form = TestBed.createComponent(PacketFormComponent);
  // The rules go in before the first change detection, so the form already has its limits when it
  // initialises.
  form.componentRef.setInput('rules', rules);
  document.body.append(form.nativeElement as Node);
  form.detectChanges();
  return form;
}

beforeEach(() => void vi.restoreAllMocks());

it('pays one packet when the player leaves meanwhile and comes back, and tells him where it is', async () => {
  Object.assign(globalThis, { shareSdk: {} }); // nothing is paid where nothing can be shared
  vi.spyOn(TokenData.inst, 'getUserTokenInfoData').mockResolvedValue(undefined as never);
  const modified = vi.spyOn(TokenData.inst, 'setAllUserTokenModified');
  const asked: AlertRecord[] = [];
  vi.spyOn(pageHelp, 'alert').mockImplementation(alert => void asked.push(alert));
  const told = vi.spyOn(pageHelp, 'toast').mockReturnValue(undefined as never);
  // Holds the promise's resolver, so the payment stays unanswered until the test calls it.
  let answer: (reply: { result: object }) => void = () => undefined;
  const pay = vi.spyOn(api.wallet, 'createHongbao').mockReturnValue(new Promise(done => (answer = done)));

  const left = openForm();
  await left.componentInstance.redPacketConfirm();
  // Button 1 is the one that pays; its handler starts the call that the next line leaves behind.
  void (asked[0].buttons![1] as AlertButton).handler!(undefined);
  left.destroy();
  await openForm().componentInstance.redPacketConfirm();
  // The second form neither asks nor pays while the first payment is still open.
  expect([asked.length, pay.mock.calls.length]).toEqual([1, 1]);
  answer({ result: { hongbao: { id: 1 } } });
  await vi.waitFor(() => expect(told).toHaveBeenCalledOnce());
  expect(modified).toHaveBeenCalled();
});

it.each([
  ['a lost answer', { error: { code: RpcErrorCode.SYSTEM, message: 'post error: lost' } }],
  ['an answer without the packet', {}],
])('pays no second packet for another tap after %s', async (_, reply) => {
  vi.spyOn(TokenData.inst, 'getUserTokenInfoData').mockResolvedValue(undefined as never);
  const asked: AlertRecord[] = [];
  vi.spyOn(pageHelp, 'alert').mockImplementation(alert => void asked.push(alert));
  const told = vi.spyOn(pageHelp, 'toast').mockReturnValue(undefined as never);
  const pay = vi.spyOn(api.wallet, 'createHongbao').mockResolvedValue(reply);
  const form = openForm().componentInstance;
  await form.redPacketConfirm();
  void (asked[0].buttons![1] as AlertButton).handler!(undefined);
  // Two messages in all: the question before paying, then one alert or toast about the outcome.
  await vi.waitFor(() => expect(asked.length + told.mock.calls.length).toBe(2));
  await form.redPacketConfirm();
  expect(asked.at(-1)!.title).toBe('发放失败');
  expect(pay).toHaveBeenCalledOnce();
});
