import { Injectable, inject } from '@angular/core';
import { AlertButton, AlertController, AlertInput, ToastController } from '@ionic/angular';
import { Markup, toHtml } from './markup';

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

/** Alerts, and short notes that go by themselves. */
@Injectable({ providedIn: 'root' })
export class AlertHelpService {
  private readonly alerts = inject(AlertController);
  private readonly toasts = inject(ToastController);

  async alert({ title, subTitle, message, enableBackdropDismiss, ...rest }: AlertRecord): Promise<void> {
    const alert = await this.alerts.create({
      ...rest,
      header: title,
      subHeader: subTitle,
      message: message && toHtml(message),
      backdropDismiss: enableBackdropDismiss,
    });
    await alert.present();
  }

  async toast(message: string, durationMS: number): Promise<void> {
    const toast = await this.toasts.create({ message, duration: durationMS, position: 'middle' });
    await toast.present();
  }
}
