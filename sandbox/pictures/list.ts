import {
  BuildingPicture,
  buildingPictures,
  cityPictures,
  companyPictures,
  employeePictures,
  goodPictures,
  landmarkPictures,
  packPictures,
  playerPictures,
  storyScenes,
} from '../citygame/picture-names';
import { catalogue } from '../platform/games/catalogue';
import { posterCities } from '../invite/posters';
import {
  gameBannerPicture,
  gamePicture,
  gameShotPicture,
  privilegePicture,
  tokenPicture,
} from '../platform/pictures/picture-names';
import { auctionPictures } from './draw/auction';
import { background, building, cloud, frames, framesPlace, highlight, place, towns } from './draw/city';
import { storyPictures } from './draw/company';
import { gameIcon, gameNames, gameShot, gameWide } from './draw/games';
import { anyGame } from './draw/games/signs';
import { appIcon, companyPicture, giftPack, goods, portrait, roomBackground, Role } from './draw/goods';
import { miningPictures } from './draw/mining';
import { coin, coinNames, platformPictures, privilege, privilegeNames } from './draw/platform';
import { invitePosters, societyPictures } from './draw/society';
import { type Drawing, square } from './drawing';
import { linkDrawings } from './links';
import { drawingOf } from './map';
import { invitePoster } from './posters';
import { puzzleDrawings } from './puzzles';

function* map(): Generator<Drawing> {
  for (const name of cityPictures)
    yield {
      path: `common/cityGame/newcitybg/${name}.jpg`,
      svg: background(towns[name]),
      size: [3000, 2250],
      quality: 0.5, // most of what a first start waits for, and nobody sees a difference
    };
  const tapped = Object.keys(buildingPictures) as BuildingPicture[];
  for (const name of [...tapped, ...landmarkPictures]) {
    const { ground, options } = drawingOf(name);
    const { size } = place(name, ground, options);
    yield { path: `common/cityGame/newcitybg/${name}.png`, svg: building(name, options), size };
    if (name in buildingPictures)
      yield { path: `common/cityGame/newcitybg/${name}-touched.png`, svg: highlight(name, options), size };
    const moving = framesPlace(name, ground, options)!;
    for (const [index, svg] of frames(name, options).entries())
      yield { path: `common/cityGame/dynamics/${name}-${index}.png`, svg, size: moving.size };
  }
  yield { path: 'common/cityGame/ad/cloud.png', svg: cloud(), size: [354, 187] };
}

function* platform(): Generator<Drawing> {
  for (const name of coinNames) yield square(`imgManger/${tokenPicture(name)}`, 144, coin(name));
  for (const name of privilegeNames) yield square(`imgManger/${privilegePicture(name)}`, 144, privilege(name));
  for (const name of gameNames) {
    yield square(`imgManger/${gamePicture(name)}`, 192, gameIcon(name));
    yield { path: `imgManger/${gameBannerPicture(name)}`, svg: gameWide(name), size: [750, 420] };
    for (const index of [0, 1, 2])
      yield { path: `imgManger/${gameShotPicture(name, index)}`, svg: gameShot(name, index), size: [540, 960] };
  }
  yield { path: 'imgManger/universal_pictures.png', svg: anyGame, size: [750, 420] };
  yield* platformPictures();
  yield* miningPictures();
  yield* auctionPictures();
  yield* societyPictures();
  const artOf = (banner?: string) => gameWide(gameNames.find(name => gameBannerPicture(name) === banner)!);
  yield* invitePosters(
    posterCities,
    Object.fromEntries(catalogue.map(({ id, name, introduceImg }) => [id, [name, artOf(introduceImg)]])),
  );
}

/** Every picture that the world's records name, and the few that the app asks for by itself. */
export function* drawings(): Generator<Drawing> {
  yield* map();
  yield* puzzleDrawings();
  yield* platform();
  yield* linkDrawings();
  for (const name of goodPictures) yield square(`common/cityGame/resicon/${name}.png`, 144, goods(name));
  for (const name of companyPictures) {
    yield square(`common/cityGame/company/${name}.png`, 240, companyPicture(name));
    yield square(`common/cityGame/company/${name}1.png`, 240, companyPicture(name, false));
    yield { path: `common/cityGame/other/${name}.jpg`, svg: roomBackground(name), size: [750, 1334] };
  }
  for (const [index, name] of playerPictures.entries()) {
    const sex = name.startsWith('woman') ? 'female' : 'male';
    yield square(`imgManger/${name}`, 160, portrait(index + 1, { sex }));
  }
  yield { path: 'common/cityGame/other/commom_share2.jpg', svg: invitePoster(), size: [750, 1624] };
  // Whoever has chosen no face yet.
  yield square('imgManger/icon.png', 160, appIcon());
  for (const [index, name] of employeePictures.entries()) {
    const [role] = name.split('-') as Role[];
    yield square(`common/cityGame/employee/${name}.jpg`, 160, portrait(index + 100, { role }));
  }
  for (const [name, pack] of Object.entries(packPictures))
    yield square(`common/cityGame/cdks/${name}.jpg`, 240, giftPack(pack));
  yield* storyPictures(storyScenes);
}
