/*
 * Draws the plants and objects of landscapes from flat coloured outlines. An entry of `shapes`
 * turns one colour into a list of cuts, and `grow` moves and scales the canvas, paints a faint
 * shadow and then the cuts in list order. The outlines are kept as `Path2D` objects between calls,
 * while the colours are worked out anew for each drawing. The names in `shapes` also form the type
 * `Growth`, so a new entry can be drawn without further changes.
 */
import { getOrAdd } from "../base/getOrAdd"
import { at, type Canvas, cut, ellipse } from "./brush"
import { brown, papers, shade, tint } from "./colours"

/** Plants and objects of landscapes. Each has its foot at the origin. */
export type Growth = keyof typeof shapes

/**
 * Cuts from back to front: a later one covers those before it.
 */
type Cuts = readonly (readonly [path: string, colour: string])[]

/**
 * Trunks and the door of the house keep this colour, whatever colour the caller passes.
 */
const bark = "#A9744F"
const cream = "#FFF1D6"

/**
 * The foot is at y = 0 and upward is negative. The parameter colours only the part it is named
 * after, such as the roof of the house. `satisfies` checks the entries yet keeps their names,
 * which `Growth` needs; a plain `Record<string, ...>` type would widen it to any string.
 */
const shapes = {
  tree: (leaves: string): Cuts => [
    ["M-7 0L-5 -60L5 -60L7 0Z", bark],
    ["M0 -150C40 -150 52 -110 40 -86C66 -74 52 -36 10 -42C-10 -30 -56 -40 -44 -78C-62 -104 -36 -150 0 -150Z", leaves],
    ["M-18 -120C-4 -134 18 -130 22 -112C6 -104 -10 -106 -18 -120Z", tint(leaves, 0.3)],
  ],
  // The tallest growth: its tip is 176 above the foot. `growthReach` has to stay larger than this.
  poplar: (leaves: string): Cuts => [
    ["M-6 0L-4 -40L4 -40L6 0Z", bark],
    ["M0 -176C26 -150 34 -92 26 -50C18 -28 -18 -28 -26 -50C-34 -92 -26 -150 0 -176Z", shade(leaves, 0.94)],
    ["M-12 -120C-8 -146 0 -156 4 -160C8 -140 4 -118 -4 -100Z", tint(leaves, 0.22)],
  ],
  blossom: (leaves: string): Cuts => [
    ["M-8 0Q-2 -34 -16 -66L-8 -70L0 -48L12 -74L20 -70Q6 -30 9 0Z", bark],
    [
      "M-2 -140C36 -156 66 -126 54 -98C74 -76 44 -48 18 -60C-2 -44 -40 -44 -44 -70C-74 -82 -58 -122 -34 -118C-34 -136 -14 -146 -2 -140Z",
      leaves,
    ],
    ["M-20 -110C-4 -126 16 -124 22 -108C8 -100 -8 -98 -20 -110Z", tint(leaves, 0.42)],
  ],
  pine: (leaves: string): Cuts => [
    ["M-6 0L-5 -34L5 -34L6 0Z", bark],
    ["M0 -112L50 -26Q0 -14 -50 -26Z", shade(leaves, 0.9)],
    ["M0 -140L40 -66Q0 -54 -40 -66Z", leaves],
    ["M0 -166L28 -108Q0 -98 -28 -108Z", tint(leaves, 0.3)],
  ],
  palm: (leaves: string): Cuts => [
    ["M-7 0Q-2 -60 10 -112L20 -108Q8 -60 8 0Z", bark],
    [
      "M14 -110Q-30 -150 -62 -106Q-26 -118 14 -110Q60 -150 84 -96Q54 -116 14 -110Q24 -160 62 -158Q36 -140 14 -110Q-2 -160 -36 -160Q-8 -142 14 -110Z",
      leaves,
    ],
  ],
  rock: (stone: string): Cuts => [
    ["M-56 0L-44 -46L-10 -66L30 -54L54 -18L58 0Z", shade(stone, 0.9)],
    ["M-34 -40L-8 -58L22 -48L4 -30Z", tint(stone, 0.3)],
  ],
  bush: (leaves: string): Cuts => [
    ["M-46 0C-58 -22 -40 -40 -24 -34C-18 -56 16 -58 22 -36C42 -42 56 -20 46 0Z", shade(leaves, 0.96)],
    ["M-14 -32C-8 -46 8 -46 12 -34C4 -28 -6 -27 -14 -32Z", tint(leaves, 0.28)],
  ],
  grass: (leaves: string): Cuts => [
    ["M-14 0Q-12 -14 -18 -22Q-6 -16 -4 -6Q-4 -22 2 -30Q6 -18 4 -6Q8 -16 18 -18Q10 -10 12 0Z", leaves],
  ],
  // The two seed heads are always brown; only the blades take the passed colour.
  reed: (leaves: string): Cuts => [
    ["M-4 0Q-8 -44 -22 -66Q-2 -48 0 -10Q2 -54 10 -78Q12 -40 6 -8Q14 -38 30 -48Q16 -26 10 0Z", shade(leaves, 0.94)],
    ["M6 -92Q11 -96 14 -90L13 -70Q9 -66 6 -70ZM-27 -80Q-22 -84 -19 -78L-18 -60Q-22 -56 -26 -60Z", brown],
  ],
  cactus: (leaves: string): Cuts => [
    [
      "M-12 0V-96Q0 -116 12 -96V0ZM12 -40H32V-74Q40 -84 48 -74V-24H12ZM-12 -54H-30V-80Q-38 -90 -46 -80V-38H-12Z",
      leaves,
    ],
    ["M-4 -8V-92Q-1 -98 2 -92V-8Z", tint(leaves, 0.2)],
  ],
  dead: (wood: string): Cuts => [
    ["M-9 0L-6 -70L-40 -112L-32 -116L-4 -84L2 -140L10 -140L10 -88L44 -120L50 -114L12 -66L12 0Z", wood],
  ],
  // The arcs of the two spots end 0.1 beside their start, because an arc whose ends coincide is
  // not drawn at all.
  mushroom: (cap: string): Cuts => [
    ["M-14 0Q-10 -40 -14 -62H14Q10 -40 14 0Z", cream],
    ["M-54 -56Q-50 -122 0 -122Q50 -122 54 -56Q0 -44 -54 -56Z", cap],
    ["M-24 -92A9 9 0 1 0 -23.9 -92ZM14 -84A11 11 0 1 0 14.1 -84Z", cream],
  ],
  pumpkin: (skin: string): Cuts => [
    ["M-4 -62L-2 -84L12 -86L8 -62Z", "#5FAF6D"],
    ["M-44 -2C-74 -10 -74 -62 -40 -66H40C74 -62 74 -10 44 -2Z", shade(skin, 0.85)],
    ["M-16 0C-38 -10 -38 -64 -14 -70H14C38 -64 38 -10 16 0Z", skin],
    [
      "M-34 -42L-14 -42L-24 -56ZM34 -42L14 -42L24 -56ZM-36 -30L-22 -24L-12 -30L0 -24L12 -30L22 -24L36 -30C24 -6 -24 -6 -36 -30Z",
      "#FFE08A",
    ],
  ],
  // The third cut repeats the left half of the second, up to x = 4, and so makes a lit facet.
  crystal: (stone: string): Cuts => [
    ["M-34 0L-48 -56L-30 -84L-14 -50L-12 0Z", shade(stone, 0.8)],
    ["M-14 0L-18 -104L4 -140L24 -104L20 0Z", stone],
    ["M-14 0L-18 -104L4 -140L4 0Z", tint(stone, 0.28)],
    ["M18 0L24 -48L42 -68L52 -40L42 0Z", tint(stone, 0.3)],
  ],
  column: (stone: string): Cuts => [
    ["M-26 0V-12H26V0Z", shade(stone, 0.9)],
    ["M-18 -10V-110L0 -124L18 -100V-10Z", stone],
    ["M-8 -14V-112H0V-14Z", tint(stone, 0.3)],
  ],
  // The opening is part of the outline, not a cut on top, so the landscape shows through it.
  arch: (stone: string): Cuts => [
    ["M-64 0V-108Q0 -160 64 -108V0H38V-84Q0 -118 -38 -84V0Z", stone],
    ["M-64 -108Q0 -160 64 -108L58 -98Q0 -142 -58 -98Z", tint(stone, 0.3)],
  ],
  house: (roof: string): Cuts => [
    ["M-46 0V-72H46V0Z", papers.paper],
    ["M-60 -64L0 -122L60 -64Z", roof],
    ["M-12 0V-36Q0 -48 12 -36V0Z", bark],
    ["M22 -30V-50H38V-30Z", papers.sky],
  ],
  sign: (wood: string): Cuts => [
    ["M-5 0L-4 -84L4 -84L5 0Z", shade(wood, 0.8)],
    ["M-34 -78H26L42 -64L26 -50H-34Z", wood],
    ["M-26 -70H20V-67H-26ZM-26 -61H8V-58H-26Z", shade(wood, 0.8)],
  ],
  tent: (cloth: string): Cuts => [
    ["M-66 0L0 -96L66 0Z", cloth],
    ["M-30 0L0 -96L6 -96L34 0Z", tint(cloth, 0.45)],
    ["M-15 0L2 -56L18 0Z", "#5B3A2C"],
    ["M-1 -92V-116H24L16 -108L24 -100H3V-92Z", papers.gold],
  ],
  lamp: (wood: string): Cuts => [
    ["M-6 0L-4 -104Q-2 -118 26 -116V-108Q6 -110 5 -98L6 0Z", shade(wood, 0.75)],
    ["M12 -108H38L34 -78H16Z", "#FFE08A"],
    ["M10 -112H40V-106H10ZM15 -80H35V-74H15Z", shade(wood, 0.6)],
  ],
  fence: (wood: string): Cuts => [
    ["M-52 -26H52V-18H-52ZM-52 -12H52V-5H-52Z", shade(wood, 0.9)],
    ["M-44 0V-34L-38 -40L-32 -34V0ZM-6 0V-34L0 -40L6 -34V0ZM32 0V-34L38 -40L44 -34V0Z", wood],
  ],
} satisfies Record<string, (colour: string) => Cuts>

/** How far the largest plants and objects extend from their foot. */
export const growthReach = 190

/**
 * The key is the path alone, so a plant in many colours shares its outlines. The map can't grow
 * without limit, as the paths are constants in `shapes`.
 */
const outlines = new Map<string, Path2D>()

/** Returns the cached outline, because a landscape draws each thing many times. */
function outlineOf(path: string): Path2D {
  return getOrAdd(outlines, path, () => new Path2D(path))
}

/** Draws a plant or object with a shadow at its foot. */
export function grow(canvas: Canvas, growth: Growth, colour: string, x: number, y: number, size: number): void {
  at(canvas, x, y, () => {
    // Scaling comes after the move to (x, y), so the foot stays in place at any size: a poplar of
    // size 0.5 rises 88 above y.
    canvas.scale(size, size)
    canvas.globalAlpha = 0.12
    // Grass is only 18 wide on either side of its foot; the wider shadow would stick out.
    ellipse(canvas, 4, 0, growth === "grass" ? 18 : 44, growth === "grass" ? 4 : 8, papers.ink)
    // The cuts are thus painted at full strength, whatever alpha was set before the call.
    canvas.globalAlpha = 1
    for (const [path, fill] of shapes[growth](colour)) cut(canvas, outlineOf(path), fill)
  })
}
