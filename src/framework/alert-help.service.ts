import { Injectable, inject } from '@angular/core';
import { AlertController, AlertOptions } from '@ionic/angular';

/** Alerts. Titles are plain text; `message` may hold markup, so escape in it what comes from the server. */
@Injectable({ providedIn: 'root' })
export class AlertHelpService {
  private readonly alerts = inject(AlertController);

  async alert(options: AlertOptions): Promise<void> {
    const alert = await this.alerts.create(options);
    await alert.present();
  }
}
