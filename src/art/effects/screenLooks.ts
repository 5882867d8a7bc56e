/*
 * Describes effects for screens as lists of paper pieces with keyframes, mostly built from one
 * main colour. Repeated pieces come from a counter, whose remainders vary their colour, place and
 * delay, so the result is the same on each call. Helpers such as rise, fly and flash supply
 * keyframes that are spread into a part, and a key written after the spread, like the turn of the
 * petals, replaces the helper's. Effects marked as looping repeat, and the others play through
 * once. Some looks are built on others: hearts and notes on the aura, and the standing light on
 * the plain one.
 */
import { papers, shade, tint } from "../colours"
import { mark, oval, paper, pen } from "../rigs/cuts"
import { type Effect, flash, fly, rise, times } from "./Effect"
import { aura, spread } from "./looks"
import { coin, flame, heart, note, puffs, ring, snip, spark, star } from "./shapes"

/** Effects for screens. `colour` is the main colour. `Move` explains the keyframes in `turn`, `scale` and `fade`. */

/** Rotating rays behind a rare item. */
export const rays = (colour: string): Effect => ({
  loops: true,
  parts: [
    {
      piece: [mark(star(10, 120, 26), tint(colour, 0.3))],
      alpha: 0.45,
      turn: "0 0, 6 72 line",
      scale: "0 1, 3 1.06, 6 1",
    },
    { piece: [mark(star(10, 88, 30), tint(colour, 0.6))], alpha: 0.55, turn: "0 18, 6 -54 line" },
    ...times(5, i => ({
      piece: spark(papers.white, 10),
      at: [(((i * 2) % 5) - 2) * 26, -26] as const,
      ...rise(80, i / 5, { seconds: 1.5 }),
    })),
  ],
})

/** Light that shines through the cracks of a box, brighter and brighter, until the box opens. */
export const unveil = (colour: string): Effect => ({
  parts: [
    {
      piece: [mark(star(10, 124, 62), tint(colour, 0.3))],
      alpha: 0.7,
      turn: "0 -30, 0.5 0 in, 1.2 40 out",
      scale: "0 0.3, 0.12 0.6, 0.22 0.5, 0.32 0.75, 0.4 0.62, 0.5 1.25 out, 0.75 1, 1.2 0.85",
      fade: "0 0.4, 0.5 1, 0.85 0.9, 1.2 0",
    },
    {
      piece: [mark(star(10, 96, 54), tint(colour, 0.65))],
      alpha: 0.85,
      turn: "0 20, 0.5 0 in, 1.2 -30 out",
      scale: "0 0.3, 0.12 0.6, 0.22 0.45, 0.32 0.75, 0.4 0.6, 0.5 1.2 out, 1.2 0.9",
      fade: "0 0.4, 0.5 1, 0.85 0.9, 1.2 0",
    },
    { piece: ring(86, 9, tint(colour, 0.3)), ...flash(1.35, { from: 0.46, to: 0.85 }) },
    ...times(10, i => ({
      piece: spark(i % 2 ? papers.white : colour, i % 3 ? 12 : 17),
      ...fly(i / 10 + 0.05, 112 + (i % 3) * 18, { from: 0.46, to: 0.95 + (i % 3) * 0.08, fall: 18 }),
    })),
  ],
})

/** A glowing frame around a slot with a reward to claim. */
export const claim = (colour: string): Effect => {
  // One outline for both strokes, a wide tinted one and a thin white one over it. They scale with
  // the same keys and so stay aligned, while only the wide one fades, which makes it look like a
  // glow.
  const frame =
    "M-42 -52L42 -52C48 -52 52 -48 52 -42L52 42C52 48 48 52 42 52L-42 52C-48 52 -52 48 -52 42L-52 -42C-52 -48 -48 -52 -42 -52Z"
  // The two tests on i go round the corners: (-48, -48), (48, -48), (48, 48), (-48, 48). Even
  // sparks start at scale 0 and odd ones at 1, so opposite corners shine together while the other
  // two are dark. Each scale ends as it began, for the loop.
  return {
    loops: true,
    parts: [
      { piece: [pen(frame, tint(colour, 0.3), 6)], scale: "0 1, 0.5 1.07, 1 1", fade: "0 1, 0.5 0.55, 1 1" },
      { piece: [pen(frame, papers.white, 2.5)], scale: "0 1, 0.5 1.07, 1 1" },
      ...times(4, i => ({
        piece: spark(papers.white, 12),
        at: [i % 3 ? 48 : -48, i > 1 ? 48 : -48] as const,
        scale: `0 ${i % 2}, 0.25 0.5, 0.5 ${(i + 1) % 2}, 0.75 0.5, 1 ${i % 2}`,
        turn: "0 0, 1 90 line",
      })),
    ],
  }
}

/** Sparks at the edge of a valuable item. */
export const glint = (colour: string): Effect => ({
  loops: true,
  parts: times(4, i => ({
    piece: spark(i % 2 ? papers.white : tint(colour, 0.5), 13),
    at: [[-34, 36, 30, -38][i]!, [30, 22, -32, -24][i]!] as const,
    scale: `0 0, ${0.2 + i * 0.6} 0, ${0.45 + i * 0.6} 1 out, ${0.8 + i * 0.6} 0 in, 3 0`,
    turn: "0 0, 3 180 line",
  })),
})

/** A light that runs across an item and leaves sparks. */
export const gleam = (colour: string): Effect => ({
  parts: [
    { piece: [mark(oval(0, 0, 130, 24), tint(colour, 0.6))], alpha: 0.5, ...flash(1, { to: 0.7 }) },
    ...times(8, i => ({
      piece: spark(i % 2 ? papers.white : colour, 14),
      at: [(i - 3.5) * 30, ((i * 5) % 4) * 12 - 18] as const,
      ...flash(1, { from: i * 0.06, to: 0.4 + i * 0.06, turn: 90 }),
    })),
  ],
})

/** Arrows and light that rise after an upgrade. */
export const upgrade = (colour: string): Effect => ({
  parts: [
    { piece: ring(56, 8, tint(colour, 0.4)), ...flash(1.2, { to: 0.5 }) },
    {
      piece: [mark("M-40 60L-26 -90L26 -90L40 60Z", tint(colour, 0.5))],
      alpha: 0.5,
      scale: "0 0.2 0, 0.15 1 1 out, 0.5 0.8 1.1, 0.8 0 1.2 in",
    },
    ...times(5, i => ({
      piece: [paper("M0 -16L18 6L8 6L8 18L-8 18L-8 6L-18 6Z", i % 2 ? colour : tint(colour, 0.4))],
      at: [(i - 2) * 26, -30 - (i % 2) * 16] as const,
      ...fly(0.25, 90, { from: i * 0.05, to: 0.6 + i * 0.05, spin: 0 }),
    })),
  ],
})

/** Shown where the player taps the screen. */
export const tap = (): Effect => ({
  loops: true,
  parts: [
    { piece: ring(24, 5, papers.white), scale: "0 0.3, 0.28 1.2 out, 0.5 1.2", fade: "0 1, 0.14 0.9, 0.28 0, 0.5 0" },
    ...times(6, i => ({
      piece: snip(i, [papers.coral, papers.sky, papers.gold, papers.go, papers.violet, papers.pink][i]!),
      ...fly(i / 6 + 0.05, 38, { to: 0.42, fall: 12, grow: 0.8 }),
    })),
  ],
})

/**
 * The directions run from 0.08 to about 0.4 of a turn, so the snips shoot upwards in a fan before
 * they fall by 150. Their reach cycles through 110, 140, 170 and 200, and their start through 0,
 * 0.04 and 0.08 seconds, which hides the regular pattern. Neighbours spin in opposite directions.
 */
export const confetti = (): Effect => ({
  parts: times(18, i => ({
    piece: snip(i, [papers.coral, papers.sky, papers.gold, papers.go, papers.violet, papers.pink][i % 6]!),
    ...fly(0.08 + (i / 18) * 0.34, 110 + (i % 4) * 30, {
      from: (i % 3) * 0.04,
      to: 1,
      fall: 150,
      spin: i % 2 ? 420 : -420,
      grow: 1.3,
    }),
  })),
})

/** A rocket that bursts into rays of two colours. */
export const firework = (colour: string): Effect => {
  // The rocket's flight ends at this point too, but its move is written as text. Change both
  // together, or the burst opens away from the rocket.
  const centre = [0, 150] as const
  // A star that stays invisible until 0.2 seconds plus the delay, then opens within another 0.2.
  // With a delay of 0.1 it appears at 0.3 and is full at 0.5. All stars start to fade at 0.55 and
  // are gone at 0.8, so the delay has to stay below 0.35 for the keys to remain in order.
  const burst = (points: number, radius: number, fill: string, delay: number) => ({
    piece: [mark(star(points, radius, radius * 0.3), fill)],
    at: centre,
    scale: `0 0, ${0.2 + delay} 0.1 step, ${0.4 + delay} 1 out, 0.8 1.12 line`,
    turn: "0 0, 0.8 8 line",
    fade: `0 0, ${0.2 + delay} 1 step, 0.55 1 line, 0.8 0`,
  })
  // The rocket disappears at 0.2 seconds, just when the first star appears. The smaller stars
  // follow later and lie on top, so the burst seems to fill from the middle. The sparks start at
  // 0.22.
  return {
    parts: [
      { piece: [paper(oval(0, 0, 5, 9), papers.white)], move: "0 0 0, 0.2 0 150 out", fade: "0 1, 0.2 0 step" },
      burst(14, 96, colour, 0),
      burst(14, 66, papers.gold, 0.05),
      burst(10, 34, papers.white, 0.1),
      ...times(10, i => ({
        piece: spark(i % 2 ? papers.gold : tint(colour, 0.5), 10),
        at: centre,
        ...fly(i / 10 + 0.03, 112, { from: 0.22, to: 0.78, fall: 40, spin: 90 }),
      })),
    ],
  }
}

/**
 * The aura supplies the movement and asks for a piece by its index: odd hearts have the full
 * colour, even ones a lighter tint.
 */
export const hearts = (colour: string): Effect => aura(colour, i => heart(i % 2 ? colour : tint(colour, 0.4)))

/** Petals that fall through the whole wedding hall, from 800 above the origin to 800 below it. */
export const petals = (colour: string): Effect => ({
  loops: true,
  parts: times(28, i => ({
    piece: [
      paper(
        "M0 11C-11 5 -10 -8 -3 -12L0 -8L4 -12C11 -8 11 5 0 11Z",
        i % 3 ? tint(colour, (i % 4) * 0.25) : papers.white,
      ),
    ],
    at: [((i * 11) % 28) * 46 - 630, 800] as const,
    ...rise(-1600, i / 28, { seconds: 13, sway: 60 }),
    turn: `0 ${i * 40}, 13 ${i * 40 + (i % 2 ? 720 : -720)} line`,
  })),
})

/**
 * Built like the hearts, with a slightly weaker tint on the even notes.
 */
export const notes = (colour: string): Effect => aura(colour, i => note(i % 2 ? colour : tint(colour, 0.3)))
/**
 * Each index gets the same coin, which has its own colours, so a colour passed by the caller has
 * no effect.
 */
export const coins = (): Effect => spread(() => coin, 9, 80)

/**
 * Three stars lie inside each other, with outer radii of 56, 41 and 26, and neighbours turn in
 * opposite directions. With nine points a star looks the same every 40 degrees, so a turn of 80 in
 * two seconds loops without a jump. Another number of points needs another angle. The rays rely on
 * the same rule: ten points and 72 degrees.
 */
export const portal = (colour: string): Effect => ({
  loops: true,
  parts: [
    ...times(3, i => ({
      piece: [paper(star(9, 56 - i * 15, 44 - i * 13), i === 1 ? tint(colour, 0.35) : shade(colour, 1 - i * 0.12))],
      turn: `0 0, 2 ${i % 2 ? 80 : -80} line`,
    })),
    { piece: [mark(oval(0, 0, 17), papers.ink)], scale: "0 1, 1 1.12, 2 1" },
    ...times(4, i => ({
      piece: spark(papers.white, 9),
      at: [(i - 1.5) * 22, -20] as const,
      ...rise(70, i / 4, { seconds: 2 }),
    })),
  ],
})

/**
 * The flame stretches as it gets narrower and widens as it sinks, so it seems to keep its volume.
 * Its scale and turn and the glow behind it close after the same 0.6 seconds.
 */
export const torch = (colour: string): Effect => ({
  loops: true,
  parts: [
    { piece: [mark(oval(0, -18, 44), tint(colour, 0.5))], alpha: 0.25, scale: "0 1, 0.3 1.1, 0.6 1" },
    {
      piece: flame(colour, 1.3),
      scale: "0 1 1, 0.15 0.9 1.18, 0.3 1.06 0.92, 0.45 0.94 1.12, 0.6 1 1",
      turn: "0 -4, 0.3 4, 0.6 -4",
    },
    ...times(3, i => ({ piece: spark(tint(colour, 0.5), 5), at: [(i - 1) * 8, 20] as const, ...rise(50, i / 3) })),
  ],
})

/** A ring of lights that turn on and off in sequence. */
export const lamps = (colour: string, radius = 130): Effect => ({
  loops: true,
  parts: times(12, i => ({
    piece: [paper(oval(0, 0, 3.4), i % 2 ? colour : papers.white), mark(oval(-1, -1, 1), papers.white)],
    at: [Math.cos((i / 6) * Math.PI) * radius, Math.sin((i / 6) * Math.PI) * radius] as const,
    scale: i % 2 ? "0 1, 0.3 1.25, 0.6 1" : "0 1.25, 0.3 1, 0.6 1.25",
    fade: i % 2 ? "0 0.6, 0.3 1, 0.6 0.6" : "0 1, 0.3 0.6, 0.6 1",
  })),
})

/**
 * The two discs pulse against each other: at 0.5 seconds the outer one is largest, at 1.2, and the
 * inner one smallest, at 0.95. Neither part sets a place, which lets the standing light add its
 * own.
 */
export const light = (colour: string): Effect => ({
  loops: true,
  parts: [
    { piece: [mark(oval(0, 0, 46), tint(colour, 0.3))], alpha: 0.3, scale: "0 1, 0.5 1.2, 1 1" },
    { piece: [mark(oval(0, 0, 26), tint(colour, 0.6))], alpha: 0.6, scale: "0 1.1, 0.5 0.95, 1 1.1" },
  ],
})

/** A light above the origin, which is the foot of a lamp. */
export const standingLight = (colour: string): Effect => ({
  loops: true,
  parts: light(colour).parts.map(part => ({ ...part, at: [0, 50] })),
})

/** A hammer and dust: something is being built. */
export const building = (): Effect => ({
  loops: true,
  parts: [
    ...times(3, i => ({
      piece: puffs("#EFE4D2"),
      at: [(i - 1) * 44, -30] as const,
      ...rise(26, i / 3, { seconds: 0.9, grow: 0.8 }),
    })),
    {
      piece: [paper("M-4 -6L4 -6L4 52L-4 52Z", "#A9744F"), paper("M-22 -24L20 -24L28 -14L20 -4L-22 -4Z", "#8FA3BD")],
      at: [20, -10],
      turn: "0 -50, 0.3 20 out, 0.45 -50 in, 0.5 -44, 0.9 -50",
    },
    {
      piece: [paper(star(7, 20, 9), papers.gold)],
      at: [50, -8],
      scale: "0 0, 0.45 0.2 step, 0.52 1.2 out, 0.66 0, 0.9 0",
    },
  ],
})

/**
 * A still picture without keyframes. A deep crack adds four branches, each starting at a corner of
 * the main line, such as (6, -18), so a change to the main line has to be repeated in them. All
 * are one path and share the same width.
 */
export const crackLines = (deep: boolean): Effect => ({
  loops: true,
  parts: [
    {
      piece: [
        pen(
          `M-4 -40L6 -18L-8 -2L8 16L-2 38${deep ? "M6 -18L30 -28M-8 -2L-34 8M8 16L32 26M-8 -2L-26 -24" : ""}`,
          papers.ink,
          4,
        ),
      ],
      alpha: 0.7,
    },
  ],
})
