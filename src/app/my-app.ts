import { Component, OnInit, inject, viewChild } from '@angular/core';
import { IonApp, IonNav, LoadingController } from '@ionic/angular';
import { api } from '../core/api';
import { AlertHelpService } from '../framework/alert-help.service';
import { CommonLoading } from '../framework/common-loading';
import { ModalHelpService } from '../framework/modal-help.service';
import { NavStack } from '../framework/nav-stack';
import { pageHelp } from '../framework/page-help';
import { PAGES } from '../framework/pages';

@Component({
  selector: 'app-root',
  imports: [IonApp, IonNav, NavStack],
  template: `<ion-app><ion-nav /></ion-app>`,
})
export class MyApp implements OnInit {
  private readonly root = viewChild.required(NavStack);

  constructor() {
    pageHelp.init(inject(PAGES), inject(AlertHelpService), inject(ModalHelpService));
    CommonLoading.inst.loadingCtrl = inject(LoadingController);
  }
  async ngOnInit() {
    const { result } = await api.user.isLogin();
    await (result?.state ? this.root().push('CityGameHome') : this.root().push('LoginPage'));
  }
}
