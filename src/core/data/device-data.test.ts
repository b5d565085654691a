import { Component, provideZoneChangeDetection } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { fakeServer } from '../rpc/fake-server';
import { DeviceData } from './device-data';

let clock: DeviceData;
let looks = 0;
@Component({ selector: 'count-down', template: '{{ now() }}' })
class CountDown {
  now() {
    return ++looks < 20 && clock.timeOfServerS(); // an endless loop would hang the test
  }
}

it('is looked at by a template without starting the next round of change detection', async () => {
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(console, 'error').mockReturnValue();
  const { asked } = fakeServer({}); // no answer counts: each look would ask again
  TestBed.configureTestingModule({ providers: [provideZoneChangeDetection()] });
  clock = new DeviceData();
  const fixture = TestBed.createComponent(CountDown);
  fixture.autoDetectChanges();
  await new Promise(resolve => setTimeout(resolve, 100));
  expect(looks).toBeLessThan(10);
  expect(asked('system.getServerTimeMS').length).toBeLessThan(3);
});
