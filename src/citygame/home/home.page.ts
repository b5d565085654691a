import { Component } from '@angular/core';
import { api } from '../../core/api';
import { BLKComponent } from '../../framework/blk-component';

@Component({ selector: 'page-city-game-home', templateUrl: './home.page.html' })
export class CityGameHome extends BLKComponent {
  override pageName = 'CityGameHome';
  name = '';

  protected override onInit() {
    void this.load();
  }
  private async load() {
    const { result } = await api.user.getUserInfo();
    this.name = result?.user?.nickName || result?.user?.phone || '';
  }
}
