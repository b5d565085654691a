import type { AlertButton, AlertInput, AlertRecord } from './box/alert-box.component';
import { pageHelp } from './page-help';

export interface CommonAlertRecord extends Omit<AlertRecord, 'inputs' | 'buttons'> {
  input?: AlertInput;
  button1?: AlertButton;
  button2?: AlertButton;
}

/** Alerts with up to two buttons and one input; without a button they get "确定". */
export class CommonAlert {
  static readonly inst = new CommonAlert();

  createAlert(record: CommonAlertRecord): void {
    pageHelp.alert(this.setAlertOption(record));
  }
  /** The same alert as a record for `pageHelp.alert`. */
  setAlertOption({ input, button1, button2, ...rest }: CommonAlertRecord): AlertRecord {
    const buttons = [button1, button2].filter(button => button !== undefined);
    return { ...rest, inputs: input && [input], buttons: buttons.length ? buttons : ['确定'] };
  }
}
