import { Component } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { api } from '../../core/api';
import { BLKComponent } from '../../framework/blk-component';
import { CommonLoading } from '../../framework/common-loading';
import { Icon } from '../../theme/icon';

@Component({
  selector: 'page-login',
  imports: [FormsModule, Icon],
  templateUrl: './login.page.html',
  styleUrl: './login.page.css',
})
export class LoginPage extends BLKComponent {
  override pageName = 'LoginPage';
  phone = '';
  code = '';
  phoneTip = '';
  codeTip = '';

  async getVerifyCode() {
    const { error } = await api.user.setVerifyCode({ phone: this.phone, regionCode: '+86', verifyCode: '+86' });
    this.codeTip = error ? '验证码发送失败' : '短信验证码已发送';
  }
  async confirmLogin() {
    await CommonLoading.inst.showLoading('loginLoading', async () => {
      const { error, result } = await api.user.loginOrRegister({
        phone: this.phone,
        regionCode: '+86',
        verifyCode: this.code,
        inviteCode: localStorage.getItem('inviteCode'),
      });
      if (error) this.codeTip = error.message;
      else if (result?.code === 0 || result?.code === 2) location.reload();
      else this.codeTip = '验证码错误';
    });
  }
}
