import { blossom, ginkgo, leaf } from './colours';

/** What makes one city's land look unlike another's. All share the streets that the cars follow. */
export interface Town {
  seed: number;
  trees: string[];
  pines: string[];
  crops: string[];
  /** Colours of the houses in each district. */
  districts: [wall: string, roofs: string[]][];
  /** 0: high-rises wherever they fit, 1: none. */
  low: number;
  /** Blocks of town [west, north, east, south] that are woods or tea gardens instead. */
  woods: number[][];
  gardens: number[][];
  /** A town wall of this colour with gates at the streets follows the river. */
  wall?: string;
  /** The light of the evening, from the upper left corner on. */
  light: [near: string, middle: string, far: string];
}

/** A big port at dusk. */
const harbour: Town = {
  seed: 7,
  trees: [leaf, leaf, leaf, '#2f9486', '#2f9486', ginkgo, blossom],
  pines: ['#1f6a70', '#257a78', '#1c5f6c'],
  crops: ['#2f8a6c', '#27746a', '#d9a443', '#3f9f76', '#2f8a6c', '#e8b94e', '#7468b8'],
  districts: [
    ['#34549a', ['#2f7a92', '#3a6a9c', '#2d6f86']],
    ['#3b4a96', ['#4a5cae', '#5f58a6', '#3f6a9c']],
    ['#50488c', ['#8a5470', '#7a5490', '#a0605e']],
  ],
  low: 0.35,
  woods: [],
  gardens: [],
  light: ['#ff9a7a', '#d06ad8', '#5a3fb0'],
};

/** An old capital in autumn: plane trees and maples, tiled roofs, the town wall along the river. */
const capital: Town = {
  ...harbour,
  seed: 11,
  trees: [ginkgo, ginkgo, '#e8b04a', '#d9783f', '#c8553f', '#3f8f7c'],
  pines: ['#2f6a62', '#7a6a3f', '#a8643c'],
  crops: ['#b8944a', '#8a8a4c', '#d9a443', '#5f8f66', '#c47a3f', '#e8b94e', '#6f7f52'],
  districts: [
    ['#7a6f96', ['#3d4a78', '#46507c', '#39466e']],
    ['#8a6a80', ['#41466f', '#4c4f7a', '#7a4450']],
    ['#8f6468', ['#803f45', '#4a4a74', '#924b44']],
  ],
  low: 0.95,
  wall: '#77738f',
  light: ['#ffc06a', '#f0805a', '#7a3f78'],
};

/** A small town in the hills, between woods and tea gardens. */
const village: Town = {
  ...harbour,
  seed: 23,
  trees: [leaf, '#3aa287', '#4fb08a', '#2f9486', blossom],
  pines: ['#1f7a66', '#2a8c70', '#1c6a60', '#3a9a78'],
  crops: ['#2f8a6c', '#3f9f76', '#48a870', '#2f8f70', '#57b07a', '#3a9470', '#7fc08a'],
  districts: [
    ['#9aa6cc', ['#3a4674', '#434f80', '#344068']],
    ['#a8aed0', ['#3f4a78', '#4a5482', '#38446c']],
    ['#8f9ec8', ['#46507c', '#3a4674', '#525c88']],
  ],
  low: 1.2,
  woods: [
    [-1950, 800, -450, 3800],
    [-450, 2030, 1145, 2400],
    [-450, 2570, 1145, 3800],
    [2248, 1134, 2700, 1480],
    [2772, 1134, 3190, 2030],
    [1697, 2860, 3190, 3800],
  ],
  gardens: [
    [-450, 800, 250, 2030],
    [250, 1134, 984, 1480],
    [1145, 2570, 3190, 2860],
    [1145, 2860, 1697, 3800],
    [2248, 1480, 2772, 2030],
  ],
  light: ['#b8f0d8', '#5fb8c0', '#2f5f9a'],
};

/** The land of each city, by the name of its picture. */
export const towns = { citygamehome_2: harbour, citygamehome_3: capital, citygamehome_4: village };
