import { ApplicationRef, EnvironmentInjector, Injectable, createComponent, inject } from '@angular/core';
import { toastController } from '@ionic/core/components';
import { AlertBox, type AlertRecord } from './box/alert-box.component';
import { toHtml } from './markup';
import { mood, shownOverlay } from './on-screen';
import { overlayParts } from './overlay-parts';

export type { AlertRecord };

/** Time for a box to fade out. */
const LEAVE_MS = 300;

/** Alerts, and short notes that go by themselves. */
@Injectable({ providedIn: 'root' })
export class AlertHelpService {
  private readonly app = inject(ApplicationRef);
  private readonly environmentInjector = inject(EnvironmentInjector);

  alert(record: AlertRecord): void {
    const alert = createComponent(AlertBox, { environmentInjector: this.environmentInjector });
    const element: HTMLElement = alert.location.nativeElement;
    element.className = `${mood()} ${record.cssClass ?? ''}`;
    // above the modal pages that are there, and below those that it will open
    element.style.zIndex = shownOverlay('ion-modal')?.style.zIndex ?? '20000';
    alert.setInput('record', record);
    alert.instance.closed.subscribe(() => setTimeout(() => alert.destroy(), LEAVE_MS));
    (document.querySelector('ion-app') ?? document.body).append(element);
    this.app.attachView(alert.hostView);
    alert.changeDetectorRef.detectChanges();
  }

  async toast(message: string, durationMS: number): Promise<void> {
    const part = await overlayParts.toast().catch(() => undefined);
    if (!part) return this.alert({ message, buttons: ['确定'] }); // the network went before it was there
    part.defineCustomElement();
    const toast = await toastController.create({
      message: toHtml(message),
      duration: durationMS,
      position: 'middle',
      cssClass: mood(),
    });
    await toast.present();
  }
}
