import { pictureData } from '../../../core/media/picture-data';
import { keepForPlayer, readRecord } from '../../../core/storage/local-storage';
import { waitForMS } from '../../../core/util/promises';
import type { HomeBuilding, Point } from '../../data';
import { picture, sprite } from './pictures';
import { MapView, mapSize } from './view';

/** A building of the map and its pictures. */
export interface MapBuilding extends HomeBuilding {
  /** It glows, as it does while touched. */
  addContour?: boolean;
  /** Its picture on the map, once loaded; lies where the building is to be seen. */
  picture?: HTMLImageElement;
  contour?: HTMLImageElement;
  /** Whether the contour is shown. */
  glows?: boolean;
  /** What moves on it. */
  frames?: CanvasImageSource[];
}

/** Told of each picture that has come. */
export type Arrived = (what: 'ground' | 'build') => void;

/** So long a city waits for its buildings. The others appear one by one, and can be tapped before. */
const PATIENCE_MS = 500;
/** Any city from far away, for as long as its ground is on the way. */
const LAND = 'assets/imgs/cityGame/land.webp';
const groundUrl = (name: string) => pictureData.getPicture(`cityGame/newcitybg/${name}`);
const standingUrl = (name: string) => groundUrl(`${name}.png`);

/** The middle of what a phone first shows of a city. */
const firstSight: Point = [1700, 1400];

/** Names of a city's pictures; kept of the one that was shown last. */
const namesOf = (ground: string, buildings: HomeBuilding[]) =>
  JSON.stringify([ground, ...nearestFirst(buildings, firstSight).map(({ bg }) => bg)]);
const lastCity = 'scenery';
let ahead: { city: string; all: Promise<void> } | undefined;

/**
 * Begins to load a city's pictures, which are most of what a first start waits for, before there is a map to show them.
 * Ends when all have come or failed.
 */
export const fetchScenery = (ground: string, buildings: HomeBuilding[]): Promise<void> =>
  fetchPictures(namesOf(ground, buildings));
/** The same for the city of the last time. Most likely it is the one, and the server needn't be asked first. */
export function fetchLastScenery(): void {
  const names = readRecord<string[]>(lastCity);
  if (names) void fetchPictures(JSON.stringify(names));
}
function fetchPictures(city: string) {
  if (ahead?.city !== city) {
    const [ground, ...standing] = JSON.parse(city) as string[];
    const pictures = [LAND, ...standing.map(standingUrl), groundUrl(ground)].map(url => picture(url));
    ahead = { city, all: Promise.all(pictures).then(() => undefined) };
  }
  return ahead.all;
}

const nearestFirst = <B extends HomeBuilding>(buildings: B[], [x, y]: Point): B[] => {
  const distance = ({ posi, size }: B) => Math.hypot(posi[0] + size[0] / 2 - x, posi[1] + size[1] / 2 - y);
  return [...buildings].sort((a, b) => distance(a) - distance(b));
};

/** What stands still on the map: pictures in one layer that the browser paints once and then only moves. */
export class Scenery {
  private width = 0;
  /** Where the layer was put last. */
  private left = NaN;
  private top = NaN;
  private shownWidth = NaN;
  /** The city that is being loaded. */
  private coming?: DocumentFragment;
  /** What moves, by name: cities share most of their buildings, which then live from the first moment. */
  private readonly frames = new Map<string, CanvasImageSource>();

  /** Ends when each picture of the city has come or failed. */
  private complete?: Promise<unknown>;

  constructor(private readonly layer: HTMLElement) {
    layer.style.background = `url(${LAND}) 0 0 / 100% 100%`;
  }

  /**
   * Loads a city and shows it in one go, on a slow network with what has come by then. Says of each picture when it has
   * arrived or failed: a missing one leaves a gap and stops nothing. Gives false when another city was asked for meanwhile.
   */
  async show(ground: string, buildings: MapBuilding[], arrived: Arrived): Promise<boolean> {
    const land = put(new Image(), [0, 0], mapSize);
    const standing = buildings.map(({ posi, size, name, animation }) => {
      const image = Object.assign(put(new Image(), posi, size), { alt: name });
      return animation ? Object.assign(image, { role: 'button', tabIndex: 0 }) : image;
    });
    const city = (this.coming = document.createDocumentFragment());
    city.append(land, ...standing);
    const load = async (what: 'ground' | 'build', url: string, image: HTMLImageElement) => {
      const loaded = await picture(url, image);
      if (!loaded) image.remove();
      if (this.coming === city) arrived(what);
      return loaded;
    };
    // nearest first; the ground is larger than all buildings together, and comes last: until then there is the land from afar
    const pictures = nearestFirst(buildings, firstSight).map(async building => {
      building.picture = await load('build', standingUrl(building.bg), standing[buildings.indexOf(building)]);
    });
    this.complete = Promise.all([...pictures, load('ground', groundUrl(ground), land)]);
    await Promise.race([Promise.all(pictures), waitForMS(PATIENCE_MS)]);
    if (this.coming !== city) return false;
    keepForPlayer(lastCity, namesOf(ground, buildings));
    this.layer.replaceChildren(city);
    return true;
  }

  /**
   * Fetches what isn't needed at once: what moves on the buildings, and the glow around touched ones. One picture after
   * the other, from the given place outwards: the map stays smooth, and what the player asks for meanwhile gets through.
   */
  async showDetails(buildings: MapBuilding[], place: Point): Promise<void> {
    await this.complete;
    for (const building of nearestFirst(buildings, place)) {
      if (!building.picture?.isConnected) continue; // missing, or the player has gone to another city
      const { animation, dynamics = [], picture: standing } = building;
      const frames: CanvasImageSource[] = [];
      for (const { name } of dynamics) {
        const frame = this.frames.get(name) ?? (await sprite(pictureData.getPicture(`cityGame/dynamics/${name}.png`)));
        if (!frame) break;
        frames.push(frame);
        this.frames.set(name, frame);
      }
      if (frames.length && frames.length === dynamics.length) building.frames = frames;
      const contour = animation && (await picture(standingUrl(animation.name)));
      if (!contour) continue;
      contour.hidden = true;
      standing.after(put(contour, animation.pos, animation.size));
      building.contour = contour;
    }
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
    for (const building of buildings) {
      const { contour, addContour = false, glows = false } = building;
      if (!contour || glows === addContour) continue; // asking the picture itself would cost time in every frame
      building.glows = addContour;
      contour.hidden = !addContour;
    }
  }
}

function put(image: HTMLImageElement, [x, y]: Point, [width, height]: Point) {
  image.alt = '';
  const share = (value: number, axis: 0 | 1) => `${(value / mapSize[axis]) * 100}%`;
  const box = { left: share(x, 0), top: share(y, 1), width: share(width, 0), height: share(height, 1) };
  Object.assign(image.style, { position: 'absolute', ...box });
  return image;
}
