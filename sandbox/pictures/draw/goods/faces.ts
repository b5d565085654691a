import { Random, pick } from '../city/geometry';
import { gold, ink, mix, white } from './colours';
import { each, face, flat, line, oval, put } from './shapes';

const lips = '#b23a4c';
const mouths = [
  line('M-4.4-.6Q0 3.6 4.4-.6', lips, 1.8),
  line('M-3.4 0Q1 3 4.6-1.2', lips, 1.8),
  flat('M-5-1.4H5Q4 4.4 0 4.4T-5-1.4Z', lips) + flat('M-4-1.4H4L3.4.4H-3.4Z', white),
];
const earrings = flat(oval(-16.6, -1, 1.6) + oval(16.6, -1, 1.6), gold);
const freckles = line('M-11-5h.1M-8-4h.1M8-4h.1M11-5h.1M-9.6-2.6h.1M9.6-2.6h.1', '#a8584a', 1.2, 'opacity=".5"');
const beard = 'M-16-10Q-16 9 0 11Q16 9 16-10Q13-3 7-3.4Q0-6-7-3.4Q-13-3-16-10Z';
const moustache = 'M-7.6-1.4Q-4-5.4 0-3.4Q4-5.4 7.6-1.4Q3-2.2 0-1.8Q-3-2.2-7.6-1.4Z';

export const inSkinShade = (skin: string) => mix(skin, '#a0385e', 0.26);

/** A head without hair, from -16 to 16 and from -30 to 9. */
export function head(skin: string, hair: string, woman: boolean, random: Random): string {
  const [jaw, chin, apart, size] = [
    woman ? 6 + random() * 3 : 8 + random() * 4,
    8 + random() * 2,
    6.4 + random(),
    2.1 + random() * 0.5,
  ];
  const eye = pick(random, [
    flat(oval(0, 0, size, size * 1.25), ink) + flat(oval(-0.7, -1.2, 0.8), white),
    flat(oval(0, 0, 3.3, 3), white) +
      flat(oval(0, 0, 2.1), '#4b3150') +
      flat(oval(-0.6, -0.8, 0.7), white) +
      line('M-3.3-1Q0-4.4 3.3-1', ink, 1.2),
    line('M-3 1Q0-3.5 3 1', ink, 1.9),
  ]);
  const lash = (side: number) => (woman ? line(`M${side * 2}-1.6l${side * 1.8}-1.1`, ink, 1.2) : '');
  const more = pick(
    random,
    woman ? ['', '', earrings, freckles] : ['', '', '', '', '', flat(beard, hair), flat(moustache, hair)],
  );
  return (
    each([-1, 1], side => flat(oval(side * 16.4, -8, 3.4, 4.4), side > 0 ? inSkinShade(skin) : skin)) +
    face(`M-16-14C-16.5-34 16.5-34 16-14C16 1 ${jaw} ${chin} 0 ${chin}C${-jaw} ${chin}-16 1-16-14Z`, skin) +
    flat(oval(-10, -3.4, 3.2, 2) + oval(10, -3.4, 3.2, 2), '#f0605e', 'opacity=".28"') +
    more +
    pick(random, mouths) +
    line('M.4-6.6Q1.8-4.2-.4-4', inSkinShade(skin), 1.4) +
    each([-1, 1], side =>
      put(eye + lash(side) + line('M-3-5.4Q0-7.4 3-5.6', hair, woman ? 1.5 : 2.3), side * apart, -9),
    )
  );
}

export const spectacles = (frame: string) =>
  line('M-1.4-9.6H1.4M-12.6-10L-16-11M12.6-10L16-11', frame, 1.8) +
  each([-7, 7], x => flat(oval(x, -9, 5.6), white, 'opacity=".3"') + line(oval(x, -9, 5.6), frame, 1.8));
