import { TestBed } from '@angular/core/testing';
import { fakeServer } from '../../core/rpc/fake-server';
import { pageHelp } from '../../framework/page-help';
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

it.each([
  ['a wrong piece is shown and not told', () => ({ verifyInfo: { result: false } }), []],
  [
    'a lost answer is told, as the piece may be right',
    () => Promise.reject({ code: -1, message: 'post error: lost' }),
    [['网络连接失败，请检查网络后重试']],
  ],
])('%s', async (_, verifyPuzzleCaptcha, told) => {
  fakeServer({ 'picture.verifyPuzzleCaptcha': verifyPuzzleCaptcha });
  vi.spyOn(console, 'error').mockReturnValue(); // there are no pictures here
  const toast = vi.spyOn(pageHelp, 'toast').mockReturnValue();
  const fixture = TestBed.createComponent(PuzzleCaptchaComponent);
  fixture.autoDetectChanges();
  const ball = (fixture.nativeElement as HTMLElement).querySelector('.ball')!;
  for (const key of ['ArrowRight', 'Enter']) ball.dispatchEvent(new KeyboardEvent('keydown', { key }));
  await vi.waitFor(() => expect(ball.classList).toContain('bad'));
  expect(toast.mock.calls).toEqual(told);
});
