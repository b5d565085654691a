/** Outlines on a grid of 1024 units, for charts that draw their symbols from SVG paths. */
export const svgPath = {
  /** A pin on a map. */
  place:
    'M512 64C335 64 192 207 192 384c0 232 320 576 320 576s320-344 320-576C832 207 689 64 512 64z' +
    'm0 448a128 128 0 1 1 0-256 128 128 0 0 1 0 256z',
  /** An auctioneer's gavel over its block. */
  auction:
    'M333 561L199 427 467 159 601 293zM340 596L304 632 128 456 164 420zM460 124L496 88 672 264 636 300z' +
    'M454 468L797 811 851 757 508 414zM128 856H576V936H128z',
};
