/*
 * Turns a name into a pair of wings, either as a beating doll or as a still picture. Both start
 * from the near wing, whose shape and colour are looked up separately in the name. The far wing is
 * derived from it by mirroring and darkening, so a change to a drawing or a colour reaches both
 * wings and both uses.
 */
import { dyes, papers, shade, tint } from "../colours"
import { hash, pick } from "../names"
import { mark, mirror, oval, type Piece, paper, pen, turn } from "./cuts"
import type { Doll } from "./doll"
import { animationsOf, type Motion } from "./motion"

export function wing(name: string): Doll {
  const near = nearOf(name)
  return {
    size: 0.7,
    joints: { root: ["", 0, 0], far: ["root", 14, 0], near: ["root", 0, 0] },
    slots: [
      { name: "far", piece: farOf(near) },
      { name: "near", piece: near },
    ],
    animations: animationsOf({ "*": beat }, 0.7),
  }
}

/** Returns a pair of raised wings as a still picture. */
export function wingPortrait(name: string): Piece {
  // The tilt comes before the mirroring in `farOf`, so the far wing leans the opposite way. Turned
  // afterwards, both would lean to the same side.
  const near = turn(nearOf(name), 14)
  return [...farOf(near), ...near]
}

function nearOf(name: string): Piece {
  // The first matching pattern wins: "firebat" gets bat wings, not flames.
  const shape = shapeOfWord.find(([word]) => word.test(name))?.[1] ?? "feather"
  // This search ignores the shape. "phoenix" finds flames and its own orange, but "grass" finds
  // only the leaf shape and takes a dye picked by its hash.
  const known = Object.keys(colours).find(word => name.includes(word))
  return shapes[shape]!(known ? colours[known]! : pick(dyes.slice(1), hash(name)))
}

/**
 * Copies each cut, because the near wing still needs the originals. A cut without a fill gains no
 * `fill` key, since spreading undefined adds nothing.
 */
const farOf = (near: Piece): Piece =>
  near.map(cut => ({ ...cut, d: mirror(cut.d, 6), ...(cut.fill && { fill: shade(cut.fill, 0.94) }) }))

const colours: Readonly<Record<string, string>> = {
  feathered: "#CFE0F7",
  swan: papers.white,
  phoenix: "#FF8A2B",
  moth: "#E6C58A",
  bat: "#7A5AA0",
  leaf: papers.go,
}

/** Builds a pair of wings, drawn to the left. The origin is the person's back. The far wing is a darker copy. */
const shapes: Record<string, (colour: string) => Piece> = {
  feather: colour => [
    paper(
      "M6 -4C-16 -56 -68 -84 -118 -74C-112 -66 -108 -60 -110 -52C-100 -50 -96 -44 -98 -36C-88 -34 -84 -28 -84 -20C-74 -18 -70 -12 -68 -4C-44 18 -14 20 6 12Z",
      colour,
    ),
    mark("M2 -6C-20 -44 -58 -64 -94 -66C-68 -52 -40 -32 -18 -4Z", tint(colour, 0.5)),
    pen(
      "M-104 -54C-80 -48 -56 -32 -40 -14M-92 -36C-74 -32 -56 -20 -42 -4M-78 -18C-64 -14 -52 -6 -42 4",
      shade(colour, 0.84),
      3,
    ),
  ],
  swan: colour => [
    paper(
      "M6 -4C-8 -56 -46 -106 -104 -114C-110 -100 -104 -90 -92 -84C-102 -86 -112 -80 -116 -70C-112 -58 -102 -54 -90 -54C-98 -52 -106 -46 -108 -36C-100 -26 -90 -26 -78 -28C-84 -22 -90 -16 -88 -6C-78 2 -68 0 -58 -6C-60 0 -60 6 -56 12C-34 20 -14 18 6 12Z",
      colour,
    ),
    mark("M2 -6C-12 -50 -42 -86 -80 -96C-74 -60 -52 -28 -16 -4Z", "#FFE3A0"),
    pen(
      "M-92 -84C-86 -81 -81 -76 -77 -69M-90 -54C-81 -51 -73 -47 -66 -41M-78 -28C-68 -26 -59 -23 -50 -17",
      shade(colour, 0.8),
      3,
    ),
  ],
  bat: colour => [
    paper(
      "M6 -4C-12 -60 -60 -92 -120 -84C-108 -72 -106 -56 -112 -40C-98 -44 -86 -38 -82 -22C-68 -30 -54 -22 -50 -4C-36 -12 -16 -6 6 12Z",
      colour,
    ),
    pen("M2 -4C-36 -52 -72 -74 -114 -81M0 0C-36 -30 -60 -36 -81 -27M0 4C-20 -8 -36 -10 -49 -7", tint(colour, 0.3), 4),
  ],
  // Upper and lower wing share one path, as do the two spots.
  butterfly: colour => [
    paper("M4 0C-14 -64 -76 -106 -112 -80C-122 -44 -68 -8 4 4ZM4 4C-46 0 -92 18 -84 52C-52 68 -14 38 4 10Z", colour),
    mark(
      "M-8 -8C-28 -56 -72 -84 -98 -70C-100 -46 -60 -22 -8 -8ZM-10 12C-44 10 -74 24 -70 44C-48 52 -24 36 -10 12Z",
      tint(colour, 0.45),
    ),
    mark(`${oval(-76, -56, 9)}${oval(-52, 32, 7)}`, papers.white),
  ],
  leaf: colour => [
    paper("M6 4C-20 -52 -76 -76 -116 -62C-96 -24 -50 2 6 8ZM6 6C-36 2 -74 18 -80 44C-48 46 -14 30 6 10Z", colour),
    pen(
      "M0 2C-34 -28 -70 -48 -104 -57M0 8C-28 12 -54 26 -72 40M-40 -27L-44 -42M-66 -42L-76 -56M-40 -26L-56 -20",
      shade(colour, 0.76),
      3,
    ),
  ],
  flame: colour => [
    paper(
      "M6 -2C-6 -60 -50 -72 -58 -108C-78 -92 -78 -76 -74 -66C-92 -72 -108 -66 -118 -54C-96 -52 -92 -40 -92 -30C-104 -28 -110 -20 -112 -10C-80 -14 -60 20 6 12Z",
      colour,
    ),
    mark(
      "M2 0C-8 -34 -44 -48 -54 -74C-62 -54 -56 -40 -62 -32C-76 -40 -84 -40 -92 -38C-70 -24 -40 10 2 8Z",
      tint(colour, 0.55),
    ),
  ],
}

/**
 * Order decides between several matches. Each shape must be a key of `shapes`: those keys are
 * plain strings to the compiler, so a misspelt one fails only when `nearOf` calls it.
 */
const shapeOfWord: [RegExp, keyof typeof shapes][] = [
  [/swan/, "swan"],
  [/bat|devil|demon|dragon|emo|long/, "bat"],
  [/butterfly|fairy|moth|hudie/, "butterfly"],
  [/leaf|grass|petal|ye$/, "leaf"],
  [/fire|flame|sun|phoenix|huo/, "flame"],
]

/**
 * The far wing turns with opposite signs because it is mirrored, so both rise and fall together.
 * The values at 0 and 1.4 are equal, which lets the beat repeat without a jump.
 */
const beat: Motion = {
  near: { turn: "0 -8, .7 12, 1.4 -8", scale: "0 1 1, .7 .9 1.02, 1.4 1 1" },
  far: { turn: "0 8, .7 -12, 1.4 8", scale: "0 1 1, .7 .9 1.02, 1.4 1 1" },
}
