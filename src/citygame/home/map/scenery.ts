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
  frames?: HTMLImageElement[];
}

const folder = `${netConfig.imgAllUrl}/common/cityGame/`;

/** What stands still on the map: pictures in one layer that the browser paints once and then only moves. */
export class Scenery {
  private shown = '';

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
    this.shown = '';
  }

  /** Fetches what isn't needed at once: the glow around touched buildings, and what moves on them. */
  async showDetails(buildings: MapBuilding[]): Promise<void> {
    await Promise.all(
      buildings.map(async building => {
        const { animation, dynamics = [], picture: standing } = building;
        const frames = await Promise.all(dynamics.map(({ name }) => picture(`${folder}dynamics/${name}.png`)));
        if (frames.every(frame => !!frame)) building.frames = frames;
        const contour = animation && (await picture(`${folder}newcitybg/${animation.name}.png`));
        if (!contour || !standing?.isConnected) return;
        contour.hidden = true;
        standing.after(put(contour, animation.pos, animation.size));
        building.contour = contour;
      }),
    );
  }

  /** Moves the layer to where the view is. */
  place(view: MapView) {
    const { newCanvasLeft: left, newCanvasTop: top, maxScale } = view;
    const [height, width] = view.getOffsetHeight(maxScale);
    const place = `translate3d(${left}px,${top}px,0) scale(${view.newCanvasWidth / width})`;
    if (this.shown === place + width) return;
    this.shown = place + width;
    const { style } = this.layer;
    [style.width, style.height, style.transform] = [`${width}px`, `${height}px`, place];
  }
  glow(buildings: MapBuilding[]) {
    for (const { contour, addContour = false } of buildings)
      if (contour && contour.hidden === addContour) contour.hidden = !addContour;
  }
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
