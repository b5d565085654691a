/*
 * Puts the choices in a small host that removes them when they shut, and closes them by going back
 * instead of by a tap.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { frontBox } from '../../framework/box/open-boxes';
import { CgChoices } from './choices';

@Component({
  imports: [CgChoices],
  template: `@if (open) {
    <cg-choices [choices]="[{ label: '默认' }]" current="默认" (shut)="open = false" />
  }`,
})
class Host {
  open = true;
}

it('is what going back closes first, and stands in no way afterwards', () => {
  const fixture = TestBed.createComponent(Host);
  document.body.append(fixture.nativeElement);
  fixture.detectChanges();
  frontBox()!.goBack();
  fixture.changeDetectorRef.markForCheck();
  fixture.detectChanges();
  expect([fixture.componentInstance.open, frontBox()]).toEqual([false, undefined]);
});
