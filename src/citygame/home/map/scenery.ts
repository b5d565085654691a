import { pictureData } from '../../../core/media/picture-data';
import type { HomeBuilding, Point } from '../../data';
import { downloadAhead, followedPicture, picture, sprite } from './pictures';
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

/** Told of each picture, or part of one, that has come. */
export type Arrived = (what: 'ground' | 'build', share?: number) => void;

/** So long a city waits for its pictures. */
const LONGEST_MS = 20_000;
const groundUrl = (name: string) => pictureData.getPicture(`cityGame/newcitybg/${name}`);
const standingUrl = (name: string) => groundUrl(`${name}.png`);

/** Begins to load a city's pictures, which are most of what a first start waits for, before there is a map to show them. */
export function fetchScenery(ground: string, buildings: HomeBuilding[]) {
  downloadAhead(groundUrl(ground));
  for (const { bg } of buildings) new Image().src = standingUrl(bg);
}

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

  constructor(private readonly layer: HTMLElement) {}

  /**
   * Loads a city and shows it in one go, so that it never stands half built. Says of each picture when it has arrived or
   * failed: a missing one leaves a gap and stops nothing, and one that takes too long comes when it comes. Gives false
   * when another city was asked for meanwhile.
   */
  async show(ground: string, buildings: MapBuilding[], tell: Arrived): Promise<boolean> {
    const land = put(new Image(), [0, 0], mapSize);
    const standing = buildings.map(({ posi, size, name }) =>
      Object.assign(put(new Image(), posi, size), { alt: name }),
    );
    const city = (this.coming = document.createDocumentFragment());
    city.append(land, ...standing);
    const arrived: Arrived = (what, share) => {
      if (this.coming === city) tell(what, share);
    };
    const pictures = [
      followGround(groundUrl(ground), land, arrived),
      ...buildings.map(async (building, index) => {
        building.picture = await picture(standingUrl(building.bg), standing[index]);
        if (!building.picture) standing[index].remove();
        arrived('build');
      }),
    ];
    let late = 0;
    const tooLong = new Promise(resolve => (late = window.setTimeout(resolve, LONGEST_MS)));
    await Promise.race([Promise.all(pictures), tooLong]);
    clearTimeout(late);
    if (this.coming !== city) return false;
    this.layer.replaceChildren(city);
    return true;
  }

  /**
   * Fetches what isn't needed at once: what moves on the buildings, and the glow around touched ones. One picture after
   * the other, from the given place outwards: the map stays smooth, and what the player asks for meanwhile gets through.
   */
  async showDetails(buildings: MapBuilding[], [x, y]: Point): Promise<void> {
    const distance = ({ posi, size }: MapBuilding) => Math.hypot(posi[0] + size[0] / 2 - x, posi[1] + size[1] / 2 - y);
    for (const building of [...buildings].sort((a, b) => distance(a) - distance(b))) {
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

async function followGround(url: string, image: HTMLImageElement, arrived: Arrived) {
  let past = 0;
  const follow = (share: number) => {
    arrived('ground', share - past);
    past = share;
  };
  if (!(await followedPicture(url, image, follow))) image.remove();
  follow(1);
}

function put(image: HTMLImageElement, [x, y]: Point, [width, height]: Point) {
  const share = (value: number, axis: 0 | 1) => `${(value / mapSize[axis]) * 100}%`;
  const box = { left: share(x, 0), top: share(y, 1), width: share(width, 0), height: share(height, 1) };
  Object.assign(image.style, { position: 'absolute', ...box });
  return image;
}
