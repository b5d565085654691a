import { Injectable, inject } from '@angular/core';
import { AlertButton, AlertController, AlertInput, ToastController } from '@ionic/angular';
import { Markup, toHtml } from './markup';
import { mood } from './on-screen';

export interface AlertRecord {
  title?: string;
  subTitle?: string;
  /** A text is shown as it stands; for tags use markup`<b>${name}</b>`. */
  message?: string | Markup;
  cssClass?: string;
  /** Whether a tap beside the alert closes it; yes unless told otherwise. */
  enableBackdropDismiss?: boolean;
  inputs?: AlertInput[];
  /** A text makes a button that only closes. A handler gets what was typed, and keeps the alert open by giving false. */
  buttons?: (string | AlertButton)[];
}

/** The next step stands out; what only closes the alert doesn't. */
function look(button: string | AlertButton, alone: boolean): AlertButton {
  const { text, handler, cssClass, ...rest } = typeof button === 'string' ? { text: button } : button;
  const next = alone || (handler && text !== '取消');
  return { ...rest, text, handler, cssClass: `${next ? 'yes' : ''} ${String(cssClass ?? '')}` };
}

/** Alerts, and short notes that go by themselves. */
@Injectable({ providedIn: 'root' })
export class AlertHelpService {
  private readonly alerts = inject(AlertController);
  private readonly toasts = inject(ToastController);

  async alert(record: AlertRecord): Promise<void> {
    const { title, subTitle, message = '', cssClass, enableBackdropDismiss = true, inputs = [], buttons = [] } = record;
    const alert = await this.alerts.create({
      inputs,
      buttons: buttons.map(button => look(button, buttons.length === 1)),
      cssClass: `${mood()} ${cssClass ?? ''}`,
      header: title,
      subHeader: subTitle,
      message: toHtml(message),
      backdropDismiss: enableBackdropDismiss,
    });
    await alert.present();
  }

  async toast(message: string, durationMS: number): Promise<void> {
    const toast = await this.toasts.create({
      message: toHtml(message),
      duration: durationMS,
      position: 'middle',
      cssClass: mood(),
    });
    await toast.present();
  }
}
