import { Component, ElementRef, NgZone, inject, output, viewChild } from '@angular/core';
import { api } from '../../core/api';
import type { SlideTrackPoint } from '../../core/api/picture';
import { mediaData } from '../../core/data/media-data';
import { errorText } from '../../core/rpc/error-text';
import { BLKComponent } from '../../framework/blk-component';
import { pageHelp } from '../../framework/page-help';
import { Icon } from '../../theme/icon';

export enum PuzzleVerifyState {
  waitDrap,
  draping,
  verifing,
  success,
  fail,
}
/** Where the ball and the piece may be, in CSS px from the left. */
const [left, right] = [10, 235];
const ballWidth = 40;
/** How far a key moves them. */
const KEY_STEP = 3;

/** A picture with a missing piece, and a slider that moves the piece; the server judges the track of the finger. */
@Component({
  selector: 'puzzle-captcha',
  imports: [Icon],
  templateUrl: './puzzle-captcha.component.html',
  styleUrl: './puzzle-captcha.component.css',
})
export class PuzzleCaptchaComponent extends BLKComponent {
  override pageName = 'PuzzleCaptchaComponent';
  readonly success = output<true>();
  readonly PuzzleVerifyState = PuzzleVerifyState;
  /** On the ball, by state. */
  readonly icons = ['next', 'next', 'refresh', 'ok', 'close'];
  rawBgUrl = '';
  puzzleBgUrl = '';
  puzzleSliceUrl = '';
  y = 40;
  /** The picture with its hole and the piece on it, or else the complete one. */
  showPuzzle = true;
  state = PuzzleVerifyState.waitDrap;
  noPicture = false;
  refreshing = false;

  protected x = left;
  private behaviors: SlideTrackPoint[] = [];
  private slideBack?: number;
  private readonly slider = viewChild.required<ElementRef<HTMLElement>>('slider');
  private readonly zone = inject(NgZone);

  protected override onInit() {
    void this.refreshCaptcha();
  }
  protected override onDestroy() {
    clearInterval(this.slideBack);
  }

  async refreshCaptcha() {
    if (this.refreshing) return;
    this.refreshing = true;
    this.noPicture = false;
    this.puzzleBgUrl = ''; // the server judges by the new one, whose pictures may take their time
    const { error, result } = await api.picture.puzzleCaptcha({});
    this.refreshing = false;
    if (!result?.captcha) {
      console.error('获取拼图验证码错误', error);
      this.noPicture = true;
      return;
    }
    const { rawBg, puzzleBg, puzzleSlice, y } = result.captcha;
    [this.rawBgUrl, this.puzzleBgUrl, this.puzzleSliceUrl] = [rawBg, puzzleBg, puzzleSlice].map(name =>
      mediaData.imageUrl(name),
    );
    this.y = y;
  }
  dealRefreshClick() {
    void this.refreshCaptcha();
    this.state = PuzzleVerifyState.waitDrap;
    this.showPuzzle = true;
    this.resetPuzzlePostion();
  }

  /** The ball follows the finger or the mouse until it is let go, also beside the bar. */
  dealSliderBallTouchstart(down: PointerEvent) {
    const ball = down.currentTarget as HTMLElement;
    const sliderLeft = this.slider().nativeElement.getBoundingClientRect().left;
    const behaviors = this.begin();
    ball.setPointerCapture(down.pointerId);
    this.zone.runOutsideAngular(() => {
      ball.onpointermove = ({ pointerId, clientX }) => {
        if (pointerId !== down.pointerId) return;
        this.moveTo(Math.min(right, Math.max(left, clientX - sliderLeft - ballWidth / 2)));
        behaviors.push([1, this.x, Date.now()]);
      };
      ball.onpointerup = ball.onpointercancel = ({ pointerId, type }) => {
        if (pointerId !== down.pointerId) return;
        ball.onpointermove = ball.onpointerup = ball.onpointercancel = null;
        this.zone.run(() => {
          if (type === 'pointerup') void this.dealSliderBallTouchend(behaviors);
          else this.fail();
        });
      };
    });
  }
  /** The same with the arrow keys; the enter key lets the ball go. */
  dealSliderBallKey(event: KeyboardEvent) {
    const isHeld = this.state === PuzzleVerifyState.draping;
    if (event.key === 'Enter' && isHeld) void this.dealSliderBallTouchend(this.behaviors);
    const way = { ArrowLeft: -KEY_STEP, ArrowRight: KEY_STEP }[event.key];
    if (!way || this.state === PuzzleVerifyState.verifing) return;
    const behaviors = isHeld ? this.behaviors : this.begin();
    this.moveTo(Math.min(right, Math.max(left, this.x + way)));
    behaviors.push([1, this.x, Date.now()]);
  }
  private begin(): SlideTrackPoint[] {
    clearInterval(this.slideBack);
    this.showPuzzle = true;
    this.state = PuzzleVerifyState.draping;
    return (this.behaviors = [[0, this.x, Date.now()]]);
  }
  private async dealSliderBallTouchend(behaviors: SlideTrackPoint[]) {
    behaviors.push([2, this.x, Date.now()]);
    this.state = PuzzleVerifyState.verifing;
    const { error, result } = await api.picture.verifyPuzzleCaptcha({ behaviors });
    if (result?.verifyInfo?.result) {
      this.state = PuzzleVerifyState.success;
      this.showPuzzle = false;
      this.success.emit(true);
    } else if (behaviors === this.behaviors && this.state === PuzzleVerifyState.verifing) {
      this.fail();
      if (error) pageHelp.toast(errorText(error)); // the piece may have been right
    }
  }
  private fail() {
    this.state = PuzzleVerifyState.fail;
    this.resetPuzzlePostion();
  }

  private resetPuzzlePostion() {
    clearInterval(this.slideBack);
    this.zone.runOutsideAngular(() => {
      this.slideBack = window.setInterval(() => {
        this.moveTo(this.x > 30 ? this.x - 20 : left);
        if (this.x === left) clearInterval(this.slideBack);
      }, 1000 / 30);
    });
  }
  private moveTo(x: number) {
    this.x = x;
    this.host.style.setProperty('--x', `${x}px`);
  }
}
