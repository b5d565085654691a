export const night = '#0a1230';
export const ground = '#1b2a62';
export const pavement = '#3a4a86';
export const grass = '#1d5560';
export const stone = '#c3bcd6';
export const cream = '#e9dcc8';
export const brick = '#b8504c';
export const steel = '#6d86b8';
export const wood = '#8a5a4a';
export const gold = '#ffc24d';
export const teal = '#36dcc6';
export const coral = '#ff7d5e';
export const rose = '#f0719c';
export const leaf = '#2a8c80';
export const ginkgo = '#e0a238';
export const blossom = '#d97fa8';
export const lamplight = ['#ffe6a8', '#ffd27a', '#ffc062', '#fff3cf'];
export const coolLight = ['#a8f4ea', '#7fe3e0', '#d8fff6', '#ffe6a8'];

/** `share` 0 gives the first colour, 1 the second. */
export function mix(from: string, to: string, share: number): string {
  const part = (colour: string, at: number) => parseInt(colour.slice(at, at + 2), 16);
  return (
    '#' +
    [1, 3, 5]
      .map(at =>
        Math.round(part(from, at) + (part(to, at) - part(from, at)) * share)
          .toString(16)
          .padStart(2, '0'),
      )
      .join('')
  );
}

export const inShade = (colour: string) => mix(colour, '#141a4a', 0.5);
export const onTop = (colour: string) => mix(colour, '#a9bcff', 0.3);
