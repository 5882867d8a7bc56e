/*
 * Turns a colour into an animated effect: a list of parts, painted in order, each a paper piece
 * with keyframe strings for scale, turn, move or fade. Bursts take their keys from `flash` and
 * `fly` and play once; lasting effects set `loops`, which the prefab's maker reads. Richer looks
 * reuse simpler ones, as `frost` does with `spikes`, so a change to a base reaches its variants.
 * Paths count y downwards, but `at` and `move` count it upwards: the banner's cloth sits at y 82,
 * near the top of a pole drawn to -112.
 */
import { brown, papers, shade, tint } from "../colours"
import { type Cut, mark, oval, type Piece, paper, pen, shift } from "../rigs/cuts"
import { orbit } from "../rigs/motion"
import { type Effect, flash, fly, type Part, rise, times } from "./Effect"
import { drop, flake, flame, leaf, puffs, ring, snip, spark, star } from "./shapes"

/** Battle effects, by colour. The origin is the centre of the target; ground effects lie flat around it. */

/** A star of paper that bursts into snippets. */
export const burst = (colour: string, bits: (i: number) => Piece = i => snip(i, colour)): Effect => ({
  parts: [
    { piece: ring(34, 7, tint(colour, 0.5)), ...flash(1.3, { to: 0.36 }) },
    {
      piece: [paper(star(9, 42, 19), colour), mark(star(9, 27, 13), papers.white)],
      ...flash(1, { to: 0.24, turn: 24 }),
    },
    ...times(8, i => ({
      piece: bits(i),
      ...fly(i / 8 + 0.03 * (i % 3), 50 + (i % 3) * 12, { from: 0.04, to: 0.46, fall: 20 }),
    })),
  ],
})

/**
 * Distances cycle through 0.7, 0.9 and 1.1 of `far`, so 70 gives 49, 63 and 77. The small extra of
 * 0, 0.02 or 0.04 makes the gaps between bits uneven, and neighbours spin in opposite directions.
 */
export const spread = (bits: (i: number) => Piece, count = 10, far = 70): Effect => ({
  parts: times(count, i => ({
    piece: bits(i),
    ...fly(i / count + 0.02 * (i % 3), far * (0.7 + (i % 3) * 0.2), { to: 0.7, fall: 34, spin: i % 2 ? 140 : -140 }),
  })),
})

/**
 * Smoke comes first in the list and so lies behind the stars, but it runs until 0.8, long after
 * they end at 0.34. The two stars turn against each other.
 */
export const explosion = (colour: string): Effect => ({
  parts: [
    ...times(5, i => ({
      piece: puffs(i % 2 ? "#C9BFD0" : "#E7DFE8"),
      ...fly(i / 5 + 0.05, 44, { from: 0.1, to: 0.8, spin: 30, grow: 1.2 }),
    })),
    { piece: [paper(star(11, 66, 34), colour)], ...flash(1, { to: 0.34, turn: 16 }) },
    { piece: [paper(star(9, 46, 24), tint(colour, 0.45))], ...flash(1, { from: 0.03, to: 0.34, turn: -18 }) },
    { piece: [mark(oval(0, 0, 22), papers.white)], ...flash(1, { from: 0.05, to: 0.26 }) },
    ...times(7, i => ({ piece: snip(i, shade(colour, 0.7)), ...fly(i / 7, 88, { from: 0.04, to: 0.6, fall: 40 }) })),
  ],
})

const crescent = (colour: string): Piece => [
  paper("M-62 2C-34 -50 38 -52 66 8C32 -22 -24 -26 -62 2Z", colour),
  mark("M-42 -12C-16 -38 32 -38 54 -6C26 -28 -14 -30 -42 -12Z", papers.white),
]
/**
 * Keys for one stroke that starts at `from`. Until then `step` holds the crescent small and
 * invisible. With 40 and 0.09 it appears at 0.09 turned to 90, reaches 40 at full size by 0.19,
 * and thins out and fades until 0.35 while it drifts on to 28.
 */
const sweep = (angle: number, from: number): Omit<Part, "piece"> => ({
  scale: `0 0.3 0.6, ${from} 0.3 0.6 step, ${from + 0.1} 1.15 1 out, ${from + 0.26} 1.25 0.5 line`,
  turn: `0 ${angle + 50}, ${from} ${angle + 50} step, ${from + 0.1} ${angle} out, ${from + 0.26} ${angle - 12}`,
  fade: `0 0, ${from} 1 step, ${from + 0.12} 1 line, ${from + 0.26} 0`,
})

/**
 * The second stroke starts 0.09 after the first and at another angle, so the two cross while both
 * are visible. The bits use 0.9 to 1.18, a narrow band instead of the full round in `burst`.
 */
export const slash = (colour: string): Effect => ({
  parts: [
    { piece: crescent(colour), ...sweep(-35, 0) },
    { piece: crescent(tint(colour, 0.25)), ...sweep(40, 0.09) },
    ...times(5, i => ({ piece: snip(i, colour), ...fly(0.9 + i * 0.07, 60, { from: 0.1, to: 0.45, fall: 14 }) })),
  ],
})

/** Blades that circle the target. */
export const whirl = (colour: string): Effect => ({
  loops: true,
  parts: times(3, i => ({
    piece: crescent(i ? tint(colour, 0.2 * i) : colour),
    turn: `0 ${i * 120}, 0.4 ${i * 120 - 360} line`,
    scale: `0 ${1 + i * 0.12} ${0.8 + i * 0.1}, 0.2 ${1.1 + i * 0.12} 0.9, 0.4 ${1 + i * 0.12} ${0.8 + i * 0.1}`,
    alpha: 0.9,
  })),
})

/** Particles that rise around a figure from a ring on the ground. */
export const aura = (
  colour: string,
  bits: (i: number) => Piece = i => spark(i % 2 ? papers.white : tint(colour, 0.4), 9),
): Effect => ({
  loops: true,
  parts: [
    { piece: [mark(oval(0, 0, 54, 17), tint(colour, 0.35))], alpha: 0.45, scale: "0 1, 0.5 1.08, 1 1" },
    { piece: ring(50, 5, colour, 0.3), scale: "0 1, 0.5 0.94, 1 1" },
    { piece: ring(40, 3, papers.white, 0.3), alpha: 0.8, scale: "0 0.9, 0.5 1.06, 1 0.9" },
    ...times(7, i => ({
      piece: bits(i),
      at: [(((i * 3) % 7) - 3) * 14, -4 + (i % 2) * 6] as const,
      ...rise(70 + (i % 3) * 14, i / 7, { sway: 5 }),
    })),
  ],
})

/**
 * `aura` asks for seven bits, which gives four crosses and three leaves.
 */
export const heal = (colour: string): Effect =>
  aura(colour, i =>
    i % 2
      ? leaf(colour)
      : [
          paper(
            "M-3.5 -10L3.5 -10L3.5 -3.5L10 -3.5L10 3.5L3.5 3.5L3.5 10L-3.5 10L-3.5 3.5L-10 3.5L-10 -3.5L-3.5 -3.5Z",
            tint(colour, 0.5),
          ),
        ],
  )

/**
 * A negative height makes `rise` move downwards, and no sway keeps the fall straight. The phases
 * are a quarter apart in a cycle of 0.8 seconds, so a drop starts every 0.2 seconds.
 */
export const drip = (colour: string): Effect => ({
  loops: true,
  parts: times(4, i => ({
    piece: drop(colour),
    at: [(i - 1.5) * 13, 8 + (i % 2) * 10] as const,
    ...rise(-42, i / 4, { seconds: 0.8, sway: 0 }),
  })),
})

/**
 * Film and rim are separate parts because they differ in `alpha`. Their scale strings have to stay
 * equal, or the rim would slide off the film.
 */
export const bubble = (colour: string): Effect => ({
  loops: true,
  parts: [
    { piece: [mark(oval(0, 0, 58, 66), tint(colour, 0.3))], alpha: 0.28, scale: "0 1, 0.8 1.04 0.97, 1.6 1" },
    {
      piece: [
        pen(oval(0, 0, 58, 66), tint(colour, 0.4), 5),
        pen("M-42 -22C-38 -38 -26 -50 -12 -54M-45 -8L-46 -2", papers.white, 6),
      ],
      alpha: 0.85,
      scale: "0 1, 0.8 1.04 0.97, 1.6 1",
    },
  ],
})

/** Small clouds that bubble on the ground. */
export const fog = (colour: string): Effect => ({
  loops: true,
  parts: [
    { piece: [mark(oval(0, 4, 78, 20), colour)], alpha: 0.35, scale: "0 1, 0.7 1.06, 1.4 1" },
    ...times(6, i => ({
      piece: puffs(i % 2 ? colour : tint(colour, 0.3)),
      at: [(i - 2.5) * 24, 4 + ((i * 5) % 3) * 4] as const,
      alpha: 0.85,
      ...rise(26, i / 6, { seconds: 1.4, sway: 6 }),
    })),
  ],
})

/**
 * Odd and even flames stretch and lean in opposite ways, so neighbours don't flicker together.
 * Both patterns take 0.6 seconds and end on their first key.
 */
export const fireplace = (colour: string): Effect => ({
  loops: true,
  parts: [
    { piece: [mark(oval(0, 4, 74, 15), shade(colour, 0.7))], alpha: 0.4 },
    ...times(6, i => ({
      piece: flame(i % 2 ? colour : shade(colour, 0.88), 0.8 + (i % 3) * 0.25),
      at: [(i - 2.5) * 22, 4 - (i % 2) * 5] as const,
      scale:
        i % 2
          ? "0 1 1, 0.2 0.88 1.25, 0.4 1.06 0.9, 0.6 1 1"
          : "0 0.92 1.2, 0.2 1.08 0.88, 0.4 0.94 1.14, 0.6 0.92 1.2",
      turn: `0 ${i % 2 ? 4 : -4}, 0.3 ${i % 2 ? -4 : 4}, 0.6 ${i % 2 ? 4 : -4}`,
    })),
  ],
})

/**
 * Odd spikes are lower, with the tip at y -52 instead of -66. The second cut shades the right face
 * and shares its tip and right corner with the first, so edit both together.
 */
const spike = (colour: string, i: number): Piece => [
  paper(i % 2 ? "M-13 6L-4 -52L13 6Z" : "M-15 6L5 -66L16 6Z", colour),
  mark(i % 2 ? "M-4 -52L13 6L2 6Z" : "M5 -66L16 6L4 6Z", shade(colour, 0.82)),
]

/** Spikes that rise from the ground in a row and sink back. */
export const spikes = (colour: string, bits: (i: number) => Piece): Effect => ({
  parts: [
    { piece: ring(76, 9, tint(colour, 0.4), 0.3), ...flash(1.1, { to: 0.5 }) },
    ...times(7, i => {
      // The middle spike starts at 0 and the outermost at 0.105, so the row breaks out from its
      // centre.
      const from = (Math.abs(i - 3) * 0.035).toFixed(3)
      // `from` is a string, so it needs `Number`; a plain `+` would join the texts to "0.1050.09"
      // instead of adding up to 0.195.
      const at = (after: number) => (Number(from) + after).toFixed(3)
      // A height of 0 hides the spike until its start. It stands until 0.5 after that and is gone
      // at 0.64. The two equal keys of `turn` hold a fixed lean, from 21 at the left through 0 to
      // -21 at the right.
      return {
        piece: spike(i % 3 ? colour : tint(colour, 0.25), i),
        at: [(i - 3) * 23, -Math.abs(((i * 2) % 3) - 1) * 6] as const,
        turn: `0 ${(3 - i) * 7}, 1 ${(3 - i) * 7}`,
        scale: `0 0.7 0, ${from} 0.7 0 line, ${at(0.09)} 1 1.15 out, ${at(0.18)} 1 1, ${at(0.5)} 1 1, ${at(0.64)} 0.8 0 in`,
      }
    }),
    ...times(6, i => ({ piece: bits(i), ...fly(0.06 + i * 0.075, 84, { from: 0.06, to: 0.62, fall: 46 }) })),
  ],
})

/**
 * Of the six bits, three are flakes and three are white snippets.
 */
export const frost = (colour: string): Effect => spikes(colour, i => (i % 2 ? flake : snip(i, papers.white)))
export const quake = (colour: string): Effect => spikes(colour, i => snip(i, shade(colour, 0.8)))

const bolt = "M6 -190L-22 -96L2 -100L-16 -30L8 -36L-4 14L34 -58L10 -52L30 -116L8 -112L24 -190Z"
/**
 * The parts are timed to one strike: the bolt has its full height at 0.06, the star opens at 0.05
 * and the sparks leave at 0.08. Bolt and star are both gone at 0.34.
 */
export const lightning = (colour: string): Effect => ({
  parts: [
    {
      piece: [
        paper(bolt, colour),
        mark("M10 -180L-10 -102L10 -106L-6 -40L16 -46L4 -8L24 -50L2 -46L20 -108L0 -106L20 -180Z", papers.white),
      ],
      scale: "0 1 0.2, 0.06 1 1 in, 0.14 0.8 1, 0.2 1.1 1, 0.34 0.6 1",
      fade: "0 1, 0.2 1 line, 0.34 0",
    },
    {
      piece: [paper(star(8, 40, 15), colour), mark(star(8, 24, 10), papers.white)],
      ...flash(1, { from: 0.05, to: 0.34, turn: 20 }),
    },
    ...times(6, i => ({ piece: spark(i % 2 ? colour : papers.white, 8), ...fly(i / 6, 62, { from: 0.08, to: 0.5 }) })),
  ],
})

/** A beam from the origin to the right. */
export const beam = (colour: string): Effect => ({
  parts: [
    {
      piece: [mark("M0 -22C60 -26 340 -22 420 0C340 22 60 26 0 22C-14 14 -14 -14 0 -22Z", colour)],
      alpha: 0.85,
      scale: "0 0.1 0.3, 0.1 1 1 out, 0.4 1 0.8, 0.55 1 0",
      glow: true,
    },
    {
      piece: [mark("M0 -10C60 -12 320 -10 390 0C320 10 60 12 0 10Z", papers.white)],
      scale: "0 0.1 0.3, 0.1 1 1.1 out, 0.4 1 0.8, 0.55 1 0",
    },
    { piece: [paper(star(10, 40, 20), tint(colour, 0.4))], ...flash(1, { to: 0.5, turn: 40 }) },
  ],
})

// Projectiles point to the right.

const trail = (colour: string, length: number, y = 0): Part => ({
  piece: [mark(`M0 ${y - 5}L${-length} ${y}L0 ${y + 5}Z`, colour)],
  alpha: 0.6,
  scale: "0 1 1, 0.15 0.75 0.8, 0.3 1 1",
})

/**
 * No part has a `move`, so the arrow only trembles around the origin. The trail reaches back to x
 * -62, 24 beyond the feathers.
 */
export const arrow = (colour: string): Effect => ({
  loops: true,
  parts: [
    trail(papers.white, 62),
    {
      piece: [
        paper("M-34 -2.5L14 -2.5L14 2.5L-34 2.5Z", "#A9744F"),
        paper("M10 -8L28 0L10 8L14 0Z", "#DCE6F2"),
        paper("M-38 -8L-26 -2L-26 2L-38 8L-32 0Z", colour),
      ],
      turn: "0 -2, 0.15 2, 0.3 -2",
    },
  ],
})

/**
 * The default head uses `colour`, so that parameter has to come first. The four beads shrink from
 * radius 7 to 4 and start at y -6, 4, -3 and 2.4, closing in on the axis.
 */
export const ball = (
  colour: string,
  head: Piece = [paper(oval(0, 0, 15), colour), mark(oval(-4, -5, 5), tint(colour, 0.7))],
): Effect => ({
  loops: true,
  parts: [
    trail(tint(colour, 0.4), 58),
    ...times(4, i => ({
      piece: [paper(oval(0, 0, 7 - i), tint(colour, 0.2 * i))],
      at: [-12, (i % 2 ? 6 : -6) / (1 + i / 2)] as const,
      ...sideways(i / 4),
    })),
    { piece: head, scale: "0 1 1, 0.15 1.1 0.92, 0.3 1 1" },
  ],
})

/**
 * Turns the upward drift of `rise` into one that streams back behind a projectile.
 */
function sideways(phase: number) {
  const { move = "", ...rest } = rise(46, phase, { seconds: 0.6, sway: 3 })
  // Rotates each key by a quarter turn: "0.3 2 23 line" becomes "0.3 -23 2 line", so height turns
  // into distance to the left. The pattern matches keys that end in `line` or `step`; a key with
  // another easing would keep its upward direction.
  return {
    ...rest,
    move: move.replace(/(\S+) (\S+) (\S+) (line|step)/g, (_, time, x, y, ease) => `${time} ${-Number(y)} ${x} ${ease}`),
  }
}

/**
 * The tails flicker twice during one turn of the rock. The rock is drawn around x 8 but turns
 * around the origin, so it tumbles instead of spinning in place.
 */
export const comet = (colour: string): Effect => ({
  loops: true,
  parts: [
    {
      piece: [
        paper("M8 -20C-30 -26 -60 -12 -96 -18C-76 -8 -84 -2 -104 2C-80 4 -76 10 -90 18C-58 14 -30 26 8 20Z", colour),
      ],
      scale: "0 1 1, 0.1 0.9 1.08, 0.2 1 1",
    },
    {
      piece: [mark("M6 -12C-24 -16 -44 -6 -66 -8C-50 0 -54 4 -62 8C-40 8 -20 16 6 12Z", tint(colour, 0.6))],
      scale: "0 1 1, 0.1 0.84 1, 0.2 1 1",
    },
    {
      piece: [
        paper(oval(8, 0, 20), shade(colour, 0.8)),
        mark(`${oval(2, -6, 5)}${oval(14, 4, 4)}`, shade(colour, 0.62)),
      ],
      turn: "0 0, 0.4 -360 line",
    },
  ],
})

/**
 * Reaches from x -38 to 38, so it spins around its middle, and its tip follows the ring of radius
 * 38 in `blade`. Change both lengths together.
 */
const sword: Piece = [
  paper("M-20 -5L26 -5L38 0L26 5L-20 5Z", "#DCE6F2"),
  paper("M-24 -12L-17 -12L-17 12L-24 12Z", papers.gold),
  paper("M-38 -4L-24 -4L-24 4L-38 4Z", brown),
]
export const blade = (colour: string): Effect => ({
  loops: true,
  parts: [
    { piece: [pen(oval(0, 0, 38), tint(colour, 0.6), 5)], alpha: 0.5, scale: "0 1, 0.15 0.92, 0.3 1" },
    { piece: sword, turn: "0 0, 0.3 -360 line" },
  ],
})

/**
 * Nothing moves here; `loops` marks the effect as lasting.
 */
export const shadow = (): Effect => ({
  loops: true,
  parts: [{ piece: [mark(oval(0, 0, 22, 6), papers.ink)], alpha: 0.22 }],
})

/**
 * The sparks are a third of a round apart, on an orbit much wider than high, like a circle seen
 * from the side.
 */
export const dizzy = (): Effect => ({
  loops: true,
  parts: times(3, i => ({ piece: spark(papers.gold, 12), ...orbit(i / 3, 32, 9) })),
})

/** A flag in front of the figure that plants it. */
export const banner = (colour: string): Effect => ({
  loops: true,
  parts: [
    { piece: [mark(oval(0, 0, 16, 5), papers.ink)], at: [64, 0], alpha: 0.25 },
    { piece: [paper("M-3 0L-3 -112L3 -112L3 0Z", brown), paper(oval(0, -115, 6), papers.gold)], at: [64, 0] },
    {
      piece: [
        paper("M0 -26C22 -34 40 -18 64 -26L52 -4L64 20C40 28 22 12 0 20Z", colour),
        paper(shift(star(5, 13, 5.5), 26, 0), papers.gold),
      ],
      at: [67, 82],
      scale: "0 1 1, 0.35 0.92 1.06, 0.7 1 1",
      turn: "0 -3, 0.35 4, 0.7 -3",
    },
  ],
})

const vine: Cut = pen(
  "M-34 8C-20 -18 -2 10 10 -10C20 -24 32 -4 40 4M-20 -4L-26 -14M-4 0L-2 -12M14 -14L8 -24M28 -10L36 -20",
  "#4E7A46",
  6,
)
/**
 * Even copies are mirrored by a negative width, which stays negative in every key so that they
 * never flip over. Vines are 74 wide but 40 apart, so they overlap into a hedge.
 */
export const brambles = (): Effect => ({
  loops: true,
  parts: times(4, i => ({
    piece: [vine, mark(`${oval(-12, -8, 5)}${oval(22, -18, 5)}`, i % 2 ? papers.danger : papers.pink)],
    at: [(i - 1.5) * 40, (i % 2) * 8 - 4] as const,
    scale: i % 2 ? "0 1 1, 0.6 1.05 1.12, 1.2 1 1" : "0 -1 1.1, 0.6 -1.04 1, 1.2 -1 1.1",
  })),
})

/**
 * The ovals are about three times as wide as high, so the web seems to lie on the ground. It snaps
 * open within 0.2 seconds, and the later keys hold it until 1.6.
 */
export const web = (colour: string): Effect => ({
  loops: true,
  parts: [
    {
      piece: [
        pen(
          `M-72 0L72 0M-50 -16L50 16M-50 16L50 -16M0 -24L0 24${oval(0, 0, 62, 20)}${oval(0, 0, 42, 13)}${oval(0, 0, 20, 6)}`,
          colour,
          3,
        ),
      ],
      scale: "0 0, 0.12 1.1 out, 0.2 1, 0.8 1, 1.6 1",
    },
  ],
})

/** A shield that breaks apart. */
export const crack = (colour: string): Effect => {
  // The right half. The left one below mirrors the outer edge but keeps the same jagged points, -6
  // 20, 6 4 and -6 -14, so the halves fit without a gap. `mirror` would flip these points too.
  const half = "M0 -34C12 -28 24 -28 32 -30C34 0 24 24 0 38L-6 20L6 4L-6 -14Z"
  // `side` is -1 for the left half and 1 for the right. Up to 0.14 both halves pop up as one
  // shield; then they jump apart, tip over by 70 and drop, fading from 0.42.
  const falls = (side: number) => ({
    move: `0 0 0, 0.14 0 0, 0.2 ${side * 4} 6 out, 0.6 ${side * 36} -50 in`,
    turn: `0 0, 0.14 0, 0.6 ${side * -70} in`,
    scale: "0 0, 0.08 1.25 out, 0.14 1",
    fade: "0 1, 0.42 1 line, 0.6 0",
  })
  // The snippets start at 0.14, the moment the halves part in `falls`.
  return {
    parts: [
      { piece: [paper("M0 -34C-12 -28 -24 -28 -32 -30C-34 0 -24 24 0 38L-6 20L6 4L-6 -14Z", colour)], ...falls(-1) },
      { piece: [paper(half, shade(colour, 0.86))], ...falls(1) },
      ...times(6, i => ({ piece: snip(i, colour), ...fly(i / 6, 54, { from: 0.14, to: 0.5, fall: 20 }) })),
    ],
  }
}

export const drops = (colour: string): Effect => spread(() => drop(colour), 9, 60)

export const leaves = (colour: string): Effect => spread(i => leaf(i % 2 ? colour : tint(colour, 0.3)), 10, 70)

/**
 * Replaces just the snippets of `burst`; its ring and star stay.
 */
export const flames = (colour: string): Effect => burst(colour, i => flame(i % 2 ? colour : tint(colour, 0.3), 0.6))

/**
 * Takes over the parts of `drops`, which fly on until 0.7 after the puddle has ended at 0.5.
 */
export const splash = (colour: string): Effect => ({
  parts: [
    {
      piece: [
        paper(
          "M-44 4C-50 -14 -26 -12 -20 -22C-10 -34 6 -20 16 -26C34 -32 32 -10 46 -6C54 8 26 14 18 10C10 20 -6 10 -14 14C-26 18 -40 14 -44 4Z",
          colour,
        ),
      ],
      ...flash(1, { to: 0.5 }),
    },
    ...drops(colour).parts,
  ],
})
