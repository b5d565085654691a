import { Component, input, output, signal } from '@angular/core';
import { api } from '../../../core/api';
import { momentOf } from '../../../core/util/format-date';
import { WayBack } from '../../../framework/box/way-back.directive';
import { QrCodeComponent } from '../../../framework/widgets/qr-code.component';
import { Icon } from '../../../theme/icon';
import { cityGameMethod } from '../../data';

/** What a letter of appointment says: company, general manager, first day. */
export interface Appointment {
  comName: string;
  uName: string;
  time: string;
}

/** The letter of a company's general manager; nothing when the server doesn't tell since when he runs it. */
export async function appointmentOf(
  company: { id: number; name: string; proManagerId: number },
  uName: string,
): Promise<Appointment | undefined> {
  const { result } = await api.cityGameCompany.getProManagerExpRecord({
    managerUserId: company.proManagerId,
    workPlayerCompanyId: company.id,
  });
  const [job] = result?.expDetailInfos ?? [];
  return job && { comName: company.name, uName, time: momentOf(job.joinedCompanyTimeS, 'yyyy-MM-dd') };
}

/** The letter of appointment over the darkened page, with the player's invitation as a code. */
@Component({
  selector: 'cg-letter',
  imports: [Icon, QrCodeComponent, WayBack],
  template: `
    <section
      class="cover"
      role="dialog"
      aria-modal="true"
      aria-label="企业聘书"
      (click)="closed.emit()"
      (wayBack)="closed.emit()"
    >
      <article
        class="letter"
        style="background-image: url(assets/imgs/cityGame/letter.webp)"
        (click)="$event.stopPropagation()"
      >
        <h2>聘书</h2>
        <p>{{ letter().uName }}：</p>
        <p>
          兹聘请 <b>{{ letter().uName }}</b> 担任 <b>{{ letter().comName }}</b> 总经理一职，共创商业未来。
        </p>
        <footer>
          <qr-code class="code" [text]="invitation()" label="邀请二维码" />
          <div>
            <img class="seal" src="assets/imgs/cityGame/seal.webp" alt="" />
            <p>总经理：{{ letter().uName }}</p>
            <p>{{ letter().comName }}</p>
            <p class="num">{{ letter().time }}</p>
          </div>
        </footer>
      </article>
      <button type="button" class="close" aria-label="关闭"><x-icon name="close" /></button>
    </section>
  `,
  styleUrl: './letter.css',
})
export class CgLetter {
  readonly letter = input.required<Appointment>();
  readonly closed = output<void>();
  readonly invitation = signal('');

  constructor() {
    cityGameMethod.getQRCodeInvitation().then(
      url => this.invitation.set(url),
      (error: unknown) => console.error(error),
    );
  }
}
