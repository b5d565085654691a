import { Component, ElementRef, NgZone, inject, output, viewChild } from '@angular/core';
import { lessMotion } from '../../../core/device/less-motion';
import { pictureData } from '../../../core/media/picture-data';
import { unwatched } from '../../../core/util/outside-zone';
import { BLKComponent } from '../../../framework/blk-component';
import type { Point } from '../../data';
import { HomeFrame, HomeHooks, MapRoom } from '../home-frame';
import { Gestures } from './gestures';
import { getClickBuildding } from './hit';
import { Cloud, Scene } from './scene';
import { sprite } from './pictures';
import { Arrived, MapBuilding, Scenery } from './scenery';
import { MapView } from './view';

const nextFrame = unwatched(window, 'requestAnimationFrame').bind(window);
const cancelFrame = unwatched(window, 'cancelAnimationFrame').bind(window);
const STEP_MS = 1000 / 60;
/** More than the eye sees on a phone. */
const MAX_DENSITY = 2;
/** After a pause the city goes on where it stood, not where it would be by now. */
const MOST_STEPS = 6;

/**
 * The city: a layer with all that stands still, which the browser only moves, and above it a canvas the size of the
 * frame for what lives. Nothing here makes Angular look for changes but a tap.
 */
@Component({
  selector: 'home-map',
  template: `
    <div
      class="scenery"
      #layer
      (click)="pressed($event)"
      (keydown.enter)="pressed($event)"
      (keydown.space)="pressed($event)"
      (focusin)="focused($event, true)"
      (focusout)="focused($event, false)"
    ></div>
    <canvas id="cityCanvas" aria-hidden="true" #canvas></canvas>
  `,
  styleUrl: './home-map.css',
})
export class HomeMap extends BLKComponent implements MapRoom, HomeHooks {
  /** A tap, with the building that it hit. */
  readonly canvasClick = output<MapBuilding | undefined>();
  readonly view = new MapView();
  builddings: MapBuilding[] = [];
  /** Nothing is drawn. */
  closeAnimate = true;
  /** Cars, clouds and all that moves by itself stay where they are. */
  private standsStill = false;

  private readonly frame = inject(HomeFrame);
  private readonly zone = inject(NgZone);
  private readonly canvas = viewChild.required<ElementRef<HTMLCanvasElement>>('canvas');
  private readonly layer = viewChild.required<ElementRef<HTMLElement>>('layer');
  private readonly scene = new Scene();
  private scenery!: Scenery;
  private gestures!: Gestures;
  private ctx: CanvasRenderingContext2D | null = null;
  private density = 1;
  private readonly sizes = new ResizeObserver(() => this.measure());
  private singgleTouch?: MapBuilding;
  private nextFrame = 0;
  /** Up to when the scene has lived, and when it was looked at last. */
  private lastTime = 0;
  private lastFrame = 0;

  constructor() {
    super();
    this.frame.map = this;
    this.frame.join(this);
  }
  protected override onInit() {
    this.zone.runOutsideAngular(() => {
      this.scenery = new Scenery(this.layer().nativeElement);
      this.ctx = this.canvas().nativeElement.getContext('2d');
      this.gestures = new Gestures(this.host, {
        touched: place => this.canvasTouchstart(place),
        released: () => this.canvasTouchEnd(),
        tapped: place => this.zone.run(() => this.canvasClick.emit(this.buildingAt(place))),
      });
      this.sizes.observe(this.host);
    });
  }
  protected override onDestroy() {
    this.sizes.disconnect();
    this.left();
  }

  /** Shows a city from its middle. Ends when it stands, and always ends. */
  async initCanvas(cityBg: string, buildings: MapBuilding[], arrived: Arrived) {
    if (!(await this.scenery.show(cityBg, buildings, arrived))) return;
    this.builddings = buildings;
    this.scene.enter(buildings);
    this.moveToBuidding([1250, 780]);
    this.zone.runOutsideAngular(() => void this.showDetails(buildings));
  }
  private async showDetails(buildings: MapBuilding[]) {
    const [width, height] = [this.host.clientWidth, this.host.clientHeight];
    await this.scenery.showDetails(buildings, this.view.toMap([width / 2, height / 2]));
    if (this.scene.cloud) return;
    const cloud = await sprite(pictureData.getPicture('cityGame/ad/cloud.png'));
    if (cloud) this.scene.cloud = new Cloud(cloud); // else the night is clear
  }

  startAnimate() {
    if (!this.closeAnimate || !this.ctx) return;
    this.closeAnimate = false;
    this.standsStill = lessMotion();
    this.nextFrame = nextFrame(this.drawAnimate);
  }
  left() {
    this.closeAnimate = true;
    cancelFrame(this.nextFrame);
    this.gestures.stop();
  }

  moveToBuidding(place: Point) {
    this.gestures.stop();
    this.view.moveToBuidding(place);
    this.view.addPosition(0, 0); // on a wide screen the map may end before the frame does
    this.scenery.place(this.view);
  }
  pictureOf(name: string) {
    return this.builddings.find(building => building.name === name)?.picture;
  }

  private readonly drawAnimate = (now: number) => {
    this.nextFrame = nextFrame(this.drawAnimate);
    const steps = Math.round((now - this.lastTime) / STEP_MS);
    const moved = this.follow(Math.min(now - this.lastFrame, MOST_STEPS * STEP_MS));
    this.lastFrame = now;
    if (!moved && steps < 2) return; // at rest, thirty pictures a second are enough
    this.lastTime = steps > MOST_STEPS ? now : this.lastTime + steps * STEP_MS;
    if (!this.standsStill) this.scene.step(Math.min(steps, MOST_STEPS));
    this.draw();
  };
  private draw() {
    this.scenery.place(this.view);
    this.scenery.glow(this.builddings);
    this.scene.draw(this.ctx!, this.view, this.density);
  }
  /** Takes what the fingers did since the last frame. */
  private follow(ms: number): boolean {
    const movement = this.gestures.take(ms);
    if (!movement || this.frame.chat?.recordToUp) return false;
    this.view.addPosition(...movement.pan);
    if (movement.pinch) this.view.pinch(movement.pinch, movement.at);
    return true;
  }

  // For keys and screen readers every building is a button. Fingers never touch the layer.
  protected pressed(event: Event) {
    event.preventDefault();
    event.stopPropagation();
    this.canvasClick.emit(this.buildingOf(event));
  }
  protected focused(event: Event, isHere: boolean) {
    const building = this.buildingOf(event);
    if (!building) return;
    building.addContour = isHere;
    if (!isHere) return;
    const { posi, size } = building;
    const [x, y] = this.view.toFrame([posi[0] + size[0] / 2, posi[1] + size[1] / 2]);
    this.gestures.stop();
    this.view.addPosition(this.host.clientWidth / 2 - x, this.host.clientHeight / 2 - y);
    this.scenery.place(this.view);
  }
  private buildingOf({ target }: Event) {
    return this.builddings.find(({ picture }) => picture === target);
  }

  private canvasTouchstart(place: Point) {
    this.singgleTouch = this.buildingAt(place);
    if (this.singgleTouch?.animation) this.singgleTouch.addContour = true;
  }
  private canvasTouchEnd() {
    if (this.singgleTouch) this.singgleTouch.addContour = false;
    this.singgleTouch = undefined;
  }
  private buildingAt(place: Point) {
    return getClickBuildding(this.view.toMap(place), this.builddings);
  }

  private measure() {
    const { clientWidth: width, clientHeight: height } = this.host;
    if (!width || !height || this.frame.chat?.recordToUp) return; // covered, or only the keyboard came up
    const canvas = this.canvas().nativeElement;
    const density = Math.min(devicePixelRatio, MAX_DENSITY);
    const size = [width, height].map(pixels => Math.round(pixels * density));
    if (size[0] === canvas.width && size[1] === canvas.height) return; // back from another page: what was drawn is still there
    this.density = density;
    [canvas.width, canvas.height] = size;
    this.view.resize([width, height]);
    this.scenery.resize(this.view);
    if (this.ctx && this.builddings.length) this.draw(); // the new size has emptied it
  }
}
