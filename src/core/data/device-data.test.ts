import { Component, provideZoneChangeDetection } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { fakeServer } from '../rpc/fake-server';
import { DeviceData } from './device-data';

let clock: DeviceData;
let looks = 0;
@Component({ selector: 'count-down', template: '{{ now() }}' })
class CountDown {
  now() {
    return ++looks < 20 && clock.timeOfServerS() > 0; // an endless loop would hang the test, and a new second end it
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

it('keeps the server’s time, and trusts the quickest answer', async () => {
  vi.useFakeTimers();
  vi.spyOn(console, 'log').mockReturnValue();
  const answerAfter = (ms: number, time: unknown, setMS = 0) =>
    fakeServer({
      'system.getServerTimeMS': () => {
        vi.advanceTimersByTime(ms);
        vi.setSystemTime(Date.now() + setMS);
        return time;
      },
    });
  const answers = [
    { ms: 3000, time: 5_000_000, shown: 5_001_500 }, // the first one counts however slow it was
    { ms: 0, time: {}, shown: 5_001_500 },
    { ms: 4000, time: 5_002_500, shown: 5_005_500 }, // what the slower one says is less sure
    { ms: 1000, time: 5_005_700, shown: 5_006_200 },
    { ms: 4000, time: 9_000_000, shown: 9_002_000 }, // the phone's clock has been set
    { ms: 1000, time: 9_003_000, shown: 9_003_500, setMS: -86_400_000 }, // also while the answer was on its way
  ];
  answerAfter(answers[0].ms, answers[0].time);
  const clock = new DeviceData();
  expect(clock.timeOfServerMS()).toBe(Date.now());
  await clock.serverTimeMSItem.getData();
  expect(clock.timeOfServerMS()).toBe(answers[0].shown);
  for (const { ms, time, shown, setMS } of answers.slice(1)) {
    answerAfter(ms, time, setMS);
    await clock.serverTimeMSItem.getData(true);
    expect(clock.timeOfServerMS()).toBe(shown);
  }
  vi.setSystemTime(Date.now() + 2000);
  expect(clock.timeOfServerMS()).toBe(9_003_500 + 2000);
  expect(clock.timeOfServerS()).toBe(9005);
  expect(clock.arrDif([1, 2, 3], ['2'])).toEqual([1, 3]);
  vi.useRealTimers();
});
