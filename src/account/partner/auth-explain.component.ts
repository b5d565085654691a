import { Component, input } from '@angular/core';
import { BLKComponent } from '../../framework/blk-component';
import { HtmlWordsPipe } from '../../framework/pipes/html.pipe';

/** A partner game, as the player sees it while he serves its request. */
export interface AuthShowData {
  /** Rich text; "***" until the game is known. */
  cpName: string;
  cpIcon: string;
  cpAuthType: 'login' | 'pay';
}

/** Which game asks, and what it learns of the player when he signs in. */
@Component({
  selector: 'auth-explain',
  imports: [HtmlWordsPipe],
  template: `
    <div class="bridge">
      <img class="app" [src]="authShowData().cpIcon" alt="" />
      <img src="assets/imgs/turn_round.png" alt="" />
      <img class="app" src="assets/imgs/authorized_logoIcon.png" alt="QXORA" />
    </div>
    @if (authShowData().cpAuthType === 'login') {
      <section class="card small-print">
        你同意<b [innerHTML]="authShowData().cpName | htmlWords"></b>获取以下权限
        <ul>
          <li>{{ permission() }}</li>
        </ul>
        <p>确认授权即表示同意 <span class="chosen">《用户授权协议》</span></p>
      </section>
    }
  `,
  styleUrl: './auth-explain.component.css',
})
export class AuthExplainComponent extends BLKComponent {
  override pageName = 'AuthExplainComponent';
  readonly authShowData = input.required<AuthShowData>();
  readonly permission = input('获得您的账户、昵称等公开信息');
}
