import { TestBed } from '@angular/core/testing';
import { fakeServer } from '../../core/rpc/fake-server';
import { PuzzleCaptchaComponent } from './puzzle-captcha.component';

it('shows nothing of the puzzle before while the pictures of a new one are on their way', async () => {
  const captcha = { rawBg: 'whole.png', puzzleBg: 'hole.png', puzzleSlice: 'piece.png', y: 40 };
  fakeServer({ 'picture.puzzleCaptcha': () => ({ captcha }) });
  const fixture = TestBed.createComponent(PuzzleCaptchaComponent);
  const element: HTMLElement = fixture.nativeElement;
  const pictures = () => [...element.querySelectorAll('.picture img')];
  fixture.autoDetectChanges();
  await vi.waitFor(() => expect(pictures()).toHaveLength(2));
  const before = pictures(); // a browser shows what they hold until the next picture has come
  element.querySelector<HTMLElement>('.refresh')!.click();
  await vi.waitFor(() => expect(before.some(picture => picture.isConnected)).toBe(false));
  await vi.waitFor(() => expect(pictures()).toHaveLength(2));
});
