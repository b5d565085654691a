import { coral, gold, grass, ink, mix, night, red, rose, white } from './colours';
import { ball, each, flat, line, lump, mirror, oval, plate, put, shadow, slab, spark } from './shapes';

const leather = '#b8734a';
const strap = '#7a4430';
const fur = '#f2a04e';

const glove = (colour: string) =>
  slab(
    'M-13 40V14Q-24 8-27-4Q-28-12-22-12Q-17-12-14-2L-13-30Q-13-36-8-36T-3-30V-34Q-3-40 2-40T7-34V-30Q7-36 12-36T17-30V14L14 40Z',
    colour,
  ) +
  line('M-3-28V-10M7-28V-10', mix(colour, night, 0.3), 2) +
  slab(plate(-16, 28, 33, 14, 4), mix(colour, white, 0.3)) +
  flat(oval(0, 35, 2.8), gold);

const suit = (colour: string, tie: string) =>
  slab('M-14-42L-36-32Q-43-28-44-18L-46 42H46L44-18Q43-28 36-32L14-42L0-8Z', colour) +
  flat('M-14-42L0 14L14-42Z', white) +
  tie +
  flat('M-14-42L-26-22L-18-18L-22-12L0 18L-16-36Z', mix(colour, white, 0.35)) +
  flat('M14-42L26-22L18-18L22-12L0 18L16-36Z', mix(colour, night, 0.35)) +
  line('M0 20V42M-30 6V42M30 6V42', mix(colour, night, 0.35), 2.4) +
  flat(oval(5, 27, 2.6) + oval(5, 37, 2.6), gold);
const bow = (colour: string) => flat('M0-27L-13-34V-20ZM0-27L13-34V-20Z', colour) + flat(oval(0, -27, 3.4), gold);

/** Goods to wear: one for each place of the body that had none, and two more suits to choose from. */
export const wearables = {
  necklace:
    line('M-35-41Q-35 10 0 16Q35 10 35-41', '#a86a1c', 4, 'transform="translate(1.6 1.6)"') +
    line('M-35-41Q-35 10 0 16Q35 10 35-41', gold, 4) +
    each([-29.4, -22.4, 22.4, 29.4], x => ball(oval(x, Math.abs(x) > 25 ? -7.4 : 4, 5.6), '#ffe6a8')) +
    flat('M0 12L17 26L0 48L-17 26Z', gold) +
    flat('M0 17L12 26L0 42L-12 26Z', grass) +
    flat('M0 17L-12 26H0Z', '#bff0c0') +
    flat('M0 26H12L0 42Z', '#2a7a5c') +
    spark(-12, 22, 9),
  gloves: put(mirror(glove(mix(leather, night, 0.12))), -14, -4, 0.86, -12) + put(glove('#c8845a'), 15, 5, 0.9, 10),
  belt:
    shadow(40, 34) +
    flat('M-44-2Q-40-26 2-26T44-2Q40-14 2-14T-44-2Z', strap) +
    slab('M-46-4Q-40 14 0 14T46-4V10Q40 30 0 30T-46 10Z', leather) +
    line('M-42 4Q-34 18 0 18T42 4', '#e0a878', 1.6, 'stroke-dasharray="4 4"') +
    line(plate(-14, 6, 27, 28, 5), gold, 5.4) +
    line('M0 20H15', gold, 4) +
    flat(oval(24, 19, 2) + oval(32, 15, 2), strap),
  ring:
    line(oval(0, 18, 23), gold, 10) +
    line(oval(0, 18, 23), 'url(#matt)', 10) +
    line('M-20 8Q-14-2-4-5', '#fff0b8', 2.6) +
    flat('M-12-12L-16-22H16L12-12Z', '#c98a24') +
    flat('M-17-40H17L27-26L0-4L-27-26Z', '#3f8ff0') +
    flat('M-17-40H0L-11-26H-27Z', '#c4ebff') +
    flat('M0-40H17L27-26H11Z', '#74c8fa') +
    flat('M0-40L-11-26H11Z', '#9fdcff') +
    flat('M11-26H27L0-4Z', '#2560c0') +
    spark(-22, -38, 12),
  brooch:
    flat('M-15 14L-22 46L-9 39L0 47L9 39L22 46L15 14Z', coral) +
    flat('M0 14H15L22 46L9 39L0 47Z', mix(coral, night, 0.25)) +
    ball(oval(0, -8, 33), gold) +
    flat(oval(0, -8, 25), '#2c3f9c') +
    each([0, 45, 90, 135, 180, 225, 270, 315], turn => put(flat(oval(0, -29, 2), '#fff0b8'), 0, -8, 1, turn)) +
    spark(0, -8, 24, gold) +
    spark(0, -8, 11),
  trousers:
    slab('M-27-42H27L33 44H7L0-8L-7 44H-33Z', '#3d5cc0') +
    slab('M-28-44H28L29-32H-29Z', '#2f48a0') +
    line('M0-32V-14M-22-30Q-20-20-29-16M22-30Q20-20 29-16', '#2a3f92', 2.4) +
    line('M-18-6L-21 43M18-6L21 43', '#7f9cf0', 2) +
    flat(plate(-4, -43, 8, 10, 1.4), gold),
  cat:
    shadow(32, 43) +
    line('M22 34Q44 34 40 14Q38 4 30 8', fur, 9) +
    lump('M-24 42Q-28 2 0 0Q28 2 24 42Q0 46-24 42Z', fur) +
    flat('M-11 43Q-14 14 0 14T11 43Z', '#fff1dc') +
    line('M-5 43V30M5 43V30', '#d98a3c', 2) +
    flat('M-26-16L-25-45L-8-33ZM26-16L25-45L8-33Z', fur) +
    flat('M-21-24L-21-36L-12-30ZM21-24L21-36L12-30Z', rose) +
    lump('M-30-12Q-30-36 0-36T30-12Q30 8 0 8T-30-12Z', fur) +
    flat('M-4-36H4L2-24H-2ZM-14-34L-8-35L-9-27ZM14-34L8-35L9-27Z', '#d07a2c') +
    flat('M-15 2Q-13-8 0-9T15 2Q8 8 0 8T-15 2Z', '#fff1dc') +
    flat(oval(-13, -13, 4, 5) + oval(13, -13, 4, 5), ink) +
    flat(oval(-14.4, -15, 1.5) + oval(11.6, -15, 1.5), white) +
    flat('M-3.4-6H3.4L0-2.4Z', rose) +
    line('M0-2Q-1 2-5 1.4M0-2Q1 2 5 1.4M-28-4L-38-6M-28 0L-38 2M28-4L38-6M28 0L38 2', ink, 1.5) +
    slab('M-20 6Q0 14 20 6V12Q0 20-20 12Z', red) +
    ball(oval(0, 17, 5.4), gold),
  linenSuit: suit('#3fa083', flat('M-5-36H5L3-29L7 0L0 10L-7 0L-3-29Z', gold)),
  eveningSuit: suit('#7a52cc', bow('#33245e')),
};
