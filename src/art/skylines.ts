/*
 * Paints a horizon by repeating one silhouette at seven fixed places, in varying sizes. A
 * silhouette is a function from the landscape's colour to a list of coloured paths, which are cut
 * in list order, so details must follow the body they lie on. Heights are negative, as y grows
 * downwards from the foot.
 */
import { at, type Canvas, cut, isOutside, visibleArea } from "./brush"
import { papers, shade, tint } from "./colours"

/** Silhouettes on the horizon. Each has its foot at the origin and is about 100 high. */
export type Skyline = keyof typeof shapes

type Cuts = readonly (readonly [path: string, colour: string])[]

/**
 * `satisfies` checks the entries but keeps their names, so `Skyline` is a union of these keys and
 * not just string.
 */
const shapes = {
  // The last cut is a shadow at about 7% opacity (hex 12 is 18 of 255), so it suits any stone
  // colour.
  mountains: (stone: string): Cuts => [
    ["M-120 0L-64 -58L-44 -52L0 -104L34 -66L52 -72L124 0Z", stone],
    ["M0 -104L34 -66L22 -60L10 -70L-2 -56L-16 -66L-28 -72Z", tint(stone, 0.55)],
    ["M0 -104L34 -66L52 -72L124 0L46 0Q20 -44 0 -104Z", "#3A2E4D12"],
  ],
  domes: (land: string): Cuts => [["M-130 0C-110 -70 -50 -96 0 -96C50 -96 110 -70 130 0Z", land]],
  mesas: (stone: string): Cuts => [
    ["M-110 0L-92 -34L-84 -34L-74 -92L62 -96L76 -46L92 -44L114 0Z", stone],
    ["M-80 -60L67 -62L70 -52L-82 -50ZM-74 -92L62 -96L64 -88L-75 -84Z", tint(stone, 0.22)],
    ["M20 -95L62 -96L76 -46L92 -44L114 0L40 0Q36 -50 20 -95Z", "#3A2E4D12"],
  ],
  woods: (leaves: string): Cuts => [
    [
      "M-120 0V-34L-104 -70L-88 -36L-72 -88L-54 -40L-38 -74L-22 -40L0 -104L22 -42L38 -80L54 -38L74 -92L92 -40L106 -66L120 -34V0Z",
      leaves,
    ],
    ["M0 -104L12 -70L-11 -70ZM-72 -88L-61 -58L-82 -58ZM74 -92L85 -62L63 -62Z", tint(leaves, 0.3)],
  ],
  roofs: (wall: string): Cuts => [
    [
      "M-116 0V-40H-84V0ZM-80 0V-54H-44V0ZM-40 0V-44H-8V0ZM-4 0V-74H22V0ZM26 0V-48H62V0ZM66 0V-38H104V0Z",
      tint(wall, 0.4),
    ],
    [
      "M-122 -38L-100 -62L-78 -38ZM-86 -52L-62 -80L-38 -52ZM-46 -42L-24 -64L-2 -42ZM-8 -72L9 -122L26 -72ZM20 -46L44 -72L68 -46ZM60 -36L85 -60L110 -36Z",
      wall,
    ],
  ],
  towers: (stone: string): Cuts => [
    [
      "M-112 0V-66H-104V-58H-94V-66H-86V-58H-76V-40H-30V-48H-22V-40H-12V-104H-2V-94H10V-104H22V-94H34V-104H42V-34H70V-78L80 -62L96 -58V0Z",
      stone,
    ],
    ["M8 -76Q14 -86 20 -76V-62H8ZM-98 -44Q-92 -52 -86 -44V-32H-98Z", shade(stone, 0.86)],
  ],
  /** Islands and a sail. The foot is the water line. */
  sea: (water: string): Cuts => [
    ["M-74 0Q-50 -30 -14 -34Q26 -32 52 0Z", tint(water, 0.34)],
    ["M98 -6L100 -52L132 -12ZM92 -8H138L130 4H100Z", papers.paper],
  ],
  volcano: (stone: string): Cuts => [
    ["M-128 0Q-60 -30 -30 -98L-14 -104L6 -96L26 -104Q60 -34 130 0Z", stone],
    ["M-30 -98L-14 -104L6 -96L26 -104L30 -94Q20 -76 14 -84Q10 -40 2 -74Q-6 -52 -10 -80Q-20 -70 -34 -90Z", "#FF8A3C"],
  ],
  pillars: (stone: string): Cuts => [
    [
      "M-116 0L-98 -64L-88 -70L-74 0ZM-66 0L-44 -104L-34 -112L-14 0ZM4 0L20 -54L30 -58L46 0ZM40 0L66 -84L76 -90L104 0Z",
      stone,
    ],
    ["M-44 -104L-34 -112L-30 -90L-40 0H-54ZM66 -84L76 -90L80 -74L72 0H58Z", tint(stone, 0.14)],
  ],
} satisfies Record<string, (colour: string) => Cuts>

/** Paints a row of shapes on a line `foot` below the canvas's origin. It repeats seamlessly after `period`. */
export function paintSkyline(canvas: Canvas, skyline: Skyline, colour: string, foot: number, period: number): void {
  // Pairs of x and size, laid out for a period of 1440: the gap across the seam, 1440 + 60 - 1300
  // = 200, is like the others (190 to 220).
  const places = [
    [60, 0.86],
    [270, 1.16],
    [470, 0.8],
    [690, 1],
    [900, 1.24],
    [1110, 0.84],
    [1300, 1.06],
  ] as const
  const visible = visibleArea(canvas)
  // The neighbouring copies fill the seam. A dome at 60 is about 112 wide on each side, so its
  // copy at 1500 already shows from 1388.
  for (const [i, [x, size]] of places.entries())
    for (const copyX of [x - period, x, x + period]) {
      // 150 must exceed the reach of each shape, or it would vanish while partly in view. The
      // widest now is the sail, at 138.
      if (isOutside(visible, copyX, foot, 150 * size)) continue
      at(canvas, copyX, foot, () => {
        // Odd places are mirrored and keep the plain colour. This depends on the place, not the
        // copy, so that repetitions match.
        canvas.scale(i % 2 ? -size : size, size)
        for (const [path, fill] of shapes[skyline](i % 2 ? colour : tint(colour, 0.12))) cut(canvas, path, fill)
      })
    }
}
