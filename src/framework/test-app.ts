/*
 * Sets up Ionic, the page table and the page helper around a bare root component, so that a test
 * can open pages as the app does. It configures TestBed, so call it before the test injects
 * anything.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { IonApp, IonNav } from '@ionic/angular';
import { AlertHelpService } from './alert-help.service';
import { ModalHelpService } from './modal-help.service';
import { NavStack } from './nav-stack';
import { pageHelp } from './page-help';
import { PAGES, PageEntry } from './pages';
import { provideIonic } from './provide-ionic';

@Component({ imports: [IonApp, IonNav, NavStack], template: '<ion-app><ion-nav /></ion-app>' })
class App {}

/** For unit tests: an app without animations that knows these pages, with nothing open yet. */
export function startTestApp(pages: Record<string, PageEntry>) {
  const ionic = provideIonic({ mode: 'ios', animated: false, innerHTMLTemplatesEnabled: true });
  TestBed.configureTestingModule({ providers: [ionic, { provide: PAGES, useValue: pages }] });
  const app = TestBed.createComponent(App);
  // Takes the place of whatever an earlier test left in the body.
  document.body.replaceChildren(app.nativeElement as Node);
  app.autoDetectChanges();
  // Comes last, since injecting closes the configuration of TestBed.
  pageHelp.init(pages, TestBed.inject(AlertHelpService), TestBed.inject(ModalHelpService));
}
