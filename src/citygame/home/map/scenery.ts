import { netConfig } from '../../../core/settings/net-config';
import type { HomeBuilding, Point } from '../../data';
import { MapView, mapSize } from './view';

/** A building of the map and its pictures. */
export interface MapBuilding extends HomeBuilding {
  /** It glows, as it does while touched. */
  addContour?: boolean;
  /** Its picture on the map, once loaded; lies where the building is to be seen. */
  picture?: HTMLImageElement;
  contour?: HTMLImageElement;
  /** What moves on it. */
  frames?: CanvasImageSource[];
}

const folder = `${netConfig.imgAllUrl}/common/cityGame/`;

/** What stands still on the map: pictures in one layer that the browser paints once and then only moves. */
export class Scenery {
  private width = 0;
  /** Where the layer was put last. */
  private left = NaN;
  private top = NaN;
  private shownWidth = NaN;

  constructor(private readonly layer: HTMLElement) {}

  /**
   * Loads a city and shows it in one go, so that it never stands half built. Says of each picture when it has arrived
   * or failed: a missing one leaves a gap and stops nothing.
   */
  async show(ground: string, buildings: MapBuilding[], arrived: (what: 'ground' | 'build') => void): Promise<void> {
    const load = async (url: string, what: 'ground' | 'build') => {
      const image = await picture(url);
      arrived(what);
      return image;
    };
    const pictures = await Promise.all([
      load(`${folder}newcitybg/${ground}`, 'ground'),
      ...buildings.map(({ bg }) => load(`${folder}newcitybg/${bg}.png`, 'build')),
    ]);
    const [groundPicture, ...buildingPictures] = pictures;
    buildings.forEach((building, index) => (building.picture = buildingPictures[index]));
    this.layer.replaceChildren(
      ...(groundPicture ? [put(groundPicture, [0, 0], mapSize)] : []),
      ...buildings.flatMap(({ picture, posi, size, name }) =>
        picture ? [Object.assign(put(picture, posi, size), { alt: name })] : [],
      ),
    );
  }

  /** Fetches what isn't needed at once: the glow around touched buildings, and what moves on them. */
  async showDetails(buildings: MapBuilding[]): Promise<void> {
    await Promise.all(
      buildings.map(async building => {
        const { animation, dynamics = [], picture: standing } = building;
        const frames = await Promise.all(dynamics.map(({ name }) => sprite(`${folder}dynamics/${name}.png`)));
        if (frames.length && frames.every(frame => !!frame)) building.frames = frames;
        const contour = animation && (await picture(`${folder}newcitybg/${animation.name}.png`));
        if (!contour || !standing?.isConnected) return;
        contour.hidden = true;
        standing.after(put(contour, animation.pos, animation.size));
        building.contour = contour;
      }),
    );
  }

  /** The view has another size: the layer is laid out for the largest scale, so that it stays sharp at every one. */
  resize(view: MapView) {
    const [height, width] = view.getOffsetHeight(view.maxScale);
    this.width = width;
    [this.layer.style.width, this.layer.style.height] = [`${width}px`, `${height}px`];
    this.place(view);
  }
  /** Moves the layer to where the view is. */
  place({ newCanvasLeft: left, newCanvasTop: top, newCanvasWidth: width }: MapView) {
    if (left === this.left && top === this.top && width === this.shownWidth) return;
    [this.left, this.top, this.shownWidth] = [left, top, width];
    this.layer.style.transform = `translate3d(${left}px,${top}px,0) scale(${width / this.width})`;
  }
  glow(buildings: MapBuilding[]) {
    for (const { contour, addContour = false } of buildings)
      if (contour && contour.hidden === addContour) contour.hidden = !addContour;
  }
}

/**
 * A picture for drawing on a canvas, nothing when it can't be loaded. Browsers unpack an image element anew when a canvas
 * needs it, in the middle of a frame; a bitmap stays unpacked.
 */
export async function sprite(source: string | HTMLImageElement): Promise<CanvasImageSource | undefined> {
  const image = typeof source === 'string' ? await picture(source) : source;
  return (image && (await globalThis.createImageBitmap?.(image).catch(() => undefined))) || image;
}

/** Nothing when it can't be loaded. */
async function picture(url: string): Promise<HTMLImageElement | undefined> {
  const image = new Image();
  image.draggable = false;
  image.src = url;
  try {
    await image.decode();
    return image;
  } catch {
    return undefined;
  }
}

function put(image: HTMLImageElement, [x, y]: Point, [width, height]: Point) {
  const share = (value: number, axis: 0 | 1) => `${(value / mapSize[axis]) * 100}%`;
  const box = { left: share(x, 0), top: share(y, 1), width: share(width, 0), height: share(height, 1) };
  Object.assign(image.style, { position: 'absolute', ...box });
  return image;
}
