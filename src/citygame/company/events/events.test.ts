/*
 * Checks that an answered event can't be answered again while its successor is still loading. The
 * api is spied on: the first dealStory names event 2 as the next, a second one would be refused,
 * and getStoryConfig stays pending until the test resolves it.
 */
import { TestBed } from '@angular/core/testing';
import { api } from '../../../core/api';
import { CompanyFrame } from '../company-frame';
import { CompanyLoader } from '../company-loader';
import { CompanyEvents } from './events';

it('answers an event once while the one that follows from it is slow to come', async () => {
  const loader = { provide: CompanyLoader, useValue: { updateAll: vi.fn() } };
  TestBed.configureTestingModule({ providers: [CompanyFrame, loader] });
  const frame = TestBed.inject(CompanyFrame);
  frame.source = { id: 3, level: 1, player: { id: 12 } } as never;
  const told = vi.spyOn(frame, 'tellFault').mockReturnValue();
  const refusal = { error: { code: 2072, message: '该事件已经处理过了' } };
  const deal = vi.spyOn(api.cityGameCompany, 'dealStory').mockResolvedValue(refusal);
  deal.mockResolvedValueOnce({ result: { nextId: 2, desc: '' } });
  let answer = (_: object) => {};
  vi.spyOn(api.cityGameCompany, 'getStoryConfig').mockReturnValue(new Promise(resolve => (answer = resolve)));
  const events = TestBed.createComponent(CompanyEvents).componentInstance;
  const story = { storyId: 1, title: '停电', content: '', chooses: [] };
  events.story = story;
  const first = events.makeChoose(story);
  // The answer is in and event 1 is settled, but makeChoose still waits for event 2, so event 1 is
  // the one on show.
  await vi.waitFor(() => expect(events.choosing.running).toBe(false));
  await events.makeChoose(story); // nothing has changed before his eyes
  expect(events.story).toBe(story);
  answer({ result: { story: { ...story, storyId: 2 } } });
  await first;
  // Without the check of settled events there would be two requests and one told fault.
  expect([deal.mock.calls.length, told.mock.calls.length, events.story?.storyId]).toEqual([1, 0, 2]);
});
