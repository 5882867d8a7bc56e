/*
 * Builds the full set of named animations for a beast from its gait. Motions are written as
 * keyframe strings per bone, each key being a time in seconds, its values and sometimes an easing
 * word. `motionsOf` assigns them to animation names and, for beasts that fly or float, swaps some
 * and then adds height and wing beats to each. `beastMotions` converts the result and keeps it in
 * a cache per gait. In these strings a positive second `move` value goes up, opposite to the y of
 * the drawings.
 */
import { getOrAdd } from "../../base/getOrAdd"
import type { AnimationEntry } from "../../engine/skeleton/SkeletonFile"
import { dizzy, pop, together } from "./common"
import { animationsOf, type Motion, retime } from "./motion"

/** How a beast moves. */
export type Gait = "hop" | "fly" | "float"

export function beastMotions(gait: Gait): Record<string, AnimationEntry> {
  // Beasts with the same gait share one record, so callers must not change it.
  return getOrAdd(cache, gait, () => animationsOf(motionsOf(gait), 0.75))
}

/**
 * `beat` is the time of one full beat, up and down again. `end` should be a whole multiple of it,
 * otherwise the last key misses the end of the motion.
 */
const flap = (beat: number, end: number): Motion => {
  // Two keys per beat plus a closing one. With a beat of 0.24 and an end of 1.2 this gives 5 * 2 +
  // 1 = 11 times, from 0.000 in steps of 0.120 to 1.200.
  const steps = Array.from({ length: Math.round(end / beat) * 2 + 1 }, (_, i) => ((i * beat) / 2).toFixed(3))
  // Even keys are up and odd ones down. The number of keys is odd, so the wings end as they began
  // and the motion can repeat without a jump.
  const turns = (up: number, down: number) => steps.map((time, i) => `${time} ${i % 2 ? down : up}`).join(", ")
  return { wings: { turn: turns(-26, 34) }, farWing: { turn: turns(26, -34) } }
}

/**
 * First and last keys agree on every track, so it loops smoothly. The eyes blink briefly around
 * 0.84 s.
 */
const idle: Motion = {
  body: { scale: "0 1 1, .6 1.045 .95, 1.2 1 1" },
  top: { turn: "0 0, .7 2.5, 1.2 0", scale: "0 1 1, .7 .98 1.06, 1.2 1 1" },
  tail: { turn: "0 -6, .3 8, .6 -6, .9 8, 1.2 -6" },
  eyes: { scale: "0 1 1, .8 1 1, .84 1 .35, .88 1 1, 1.2 1 1" },
  mouth: { move: "0 0 0, .6 0 -1.5, 1.2 0 0" },
}

/**
 * The shadow uses the same key times as the jump, shrinking to 0.74 at 0.26 s when the figure is
 * highest. Change both tracks together.
 */
const hop: Motion = {
  figure: { move: "0 0 0, .1 0 0, .26 0 24 out, .42 0 0 in, .48 0 0" },
  shadow: { scale: "0 1, .1 1, .26 .74 out, .42 1 in, .48 1" },
  body: {
    scale: "0 1.12 .86, .12 1.04 .94, .2 .9 1.12 out, .32 .97 1.03, .42 .94 1.08, .48 1.12 .86 out",
    turn: "0 -4, .16 6 out, .36 -9, .48 -4",
  },
  legs: { move: "0 0 0, .2 -4 -3, .34 5 2, .48 0 0", turn: "0 0, .2 10, .34 -8, .48 0" },
  top: { turn: "0 0, .14 -9, .3 10, .48 0", scale: "0 1 .9, .2 1 1.12, .48 1 .9" },
  tail: { turn: "0 10, .16 -24, .36 20, .48 10" },
  face: { move: "0 0 0, .2 2 4, .36 2 -3, .48 0 0" },
}

/**
 * Beasts face right, so the push of -12 throws the figure backwards.
 */
const hit: Motion = {
  figure: { move: "0 0 0, .05 -12 0 out, .32 0 0" },
  body: {
    scale: "0 1 1, .05 .78 1.16 out, .15 1.14 .88, .24 .96 1.03, .32 1 1",
    turn: "0 0, .05 12 out, .2 -4, .32 0",
  },
  eyes: { scale: "0 1.15 .25, .22 1.15 .25 line, .3 1 1" },
  mouth: { scale: "0 1 1, .06 .7 1.3 out, .32 1 1" },
  top: { turn: "0 0, .07 10 out, .2 -8, .32 0" },
  tail: { turn: "0 0, .07 -30 out, .32 0" },
}

/**
 * The body turns over to 180 degrees and is raised meanwhile, because it would otherwise turn into
 * the ground. It ends at 0.52 s, just after the puff starts at 0.5 s.
 */
const fall: Motion = {
  figure: { move: "0 0 0" },
  body: {
    scale: "0 .8 1.16, .12 1 1, .3 1.02 .98, .36 1.26 .66 out, .44 .94 1.08, .52 1.16 .8",
    turn: "0 14, .16 70 out, .3 176 in, .52 180",
    move: "0 0 0, .14 -8 66 out, .3 -18 84 in, .36 -18 66 out, .44 -18 86, .52 -18 74",
  },
  legs: { turn: "0 0, .14 20, .24 -14, .36 16, .52 0" },
  eyes: { scale: "0 1.15 .25, .52 1.15 .2" },
  top: { turn: "0 20, .3 -16, .36 0, .52 0", scale: "0 1 1, .3 1 1, .36 1.1 .4 out, .52 1 .6" },
  tail: { turn: "0 -30, .3 30, .52 0" },
}

/**
 * The figure drops from 460 and touches down at 0.34 s. The shadow reaches full size at that
 * moment, and the squash follows at 0.4 s.
 */
const land: Motion = {
  figure: { move: "0 0 460, .34 0 0 in" },
  shadow: { scale: "0 .2, .34 1 in" },
  body: {
    scale:
      "0 .86 1.16, .34 .86 1.16, .4 1.34 .62 out, .54 .9 1.12, .66 1.05 .95, .74 1 1, .8 1.1 1.06 out, .92 1.04 1.08, 1 1 1",
  },
  top: { turn: "0 -10, .34 -10, .44 16 out, .6 -8, .8 12, 1 0" },
  mouth: { scale: "0 1 1, .72 1 1, .8 1.25 1.6 out, .92 1.2 1.5, 1 1 1" },
  tail: { turn: "0 40, .34 40, .44 -30 out, .7 14, 1 0" },
  legs: { scale: "0 1 1, .34 1 1, .4 1.3 .8 out, .6 1 1" },
}

const unfold: Motion = { figure: { scale: "0 .05 1.3, .12 1.2 .84 out, .24 .92 1.08, .36 1 1" } }

const tossed: Motion = {
  body: { turn: "0 0, .2 70 out, .8 330 line", move: "0 0 0, .2 -10 30 out, .8 -10 40", scale: "0 .84 1.12, .2 1 1" },
  eyes: { scale: "0 1.15 .3, .8 1.15 .3" },
}

/**
 * Repeats every second. The stars come from `dizzy`, which is merged in below.
 */
const stunned: Motion = {
  body: { turn: "0 5, .5 -5, 1 5", scale: "0 1.05 .94, .25 1 .98, .5 1.05 .94, .75 1 .98, 1 1.05 .94" },
  eyes: { scale: "0 1.1 .35, 1 1.1 .35" },
  top: { turn: "0 -8, .5 8, 1 -8" },
}

const cheer: Motion = {
  figure: { move: "0 0 0, .1 0 0, .26 0 36 out, .42 0 0 in, .5 0 0" },
  shadow: { scale: "0 1, .1 1, .26 .7 out, .42 1 in, .5 1" },
  body: { scale: "0 1.14 .84, .1 1.14 .84, .2 .9 1.12 out, .42 .96 1.05, .5 1.14 .84 out" },
  tail: { turn: "0 -20, .12 20, .25 -20, .38 20, .5 -20" },
  mouth: { scale: "0 1 1, .26 1.2 1.4, .5 1 1" },
}

/** Attacks. All strike at 0.3 s and end at 0.8 s; `retime` changes these times. */
const strikes = {
  bite: {
    figure: { move: "0 0 0, .2 -16 0 out, .26 12 22 in, .3 34 6 in, .44 26 0 out, .8 0 0" },
    shadow: { move: "0 0 0, .2 -16 0 out, .3 34 0 in, .44 26 0, .8 0 0" },
    body: {
      scale: "0 1 1, .2 1.16 .84 out, .26 .96 1.06, .3 1.22 .86 in, .44 .95 1.05, .58 1 1",
      turn: "0 0, .2 14 out, .3 -18 in, .46 -6, .8 0",
    },
    mouth: { scale: "0 1 1, .2 1 .8, .26 1.3 1.8 out, .3 1.1 .6 in, .5 1 1" },
    top: { turn: "0 0, .2 -14 out, .3 18 in, .44 -8, .8 0" },
    tail: { turn: "0 0, .2 -30, .3 34 in, .8 0" },
    legs: { move: "0 0 0, .2 4 0, .28 -8 0, .44 0 0" },
  },
  slam: {
    figure: { move: "0 0 0, .1 -6 0, .21 14 84 out, .3 30 0 in, .5 30 0, .8 0 0" },
    shadow: { move: "0 0 0, .1 -6 0, .3 30 0, .5 30 0, .8 0 0", scale: "0 1, .1 1, .21 .6, .3 1.15, .8 1" },
    body: {
      scale: "0 1 1, .1 1.2 .78 out, .18 .86 1.18, .3 .94 1.08, .34 1.36 .62 out, .48 .92 1.1, .6 1 1",
      turn: "0 0, .18 14, .3 -12 in, .5 0",
    },
    top: { turn: "0 0, .2 -12, .34 18 out, .5 -8, .8 0" },
    mouth: { scale: "0 1 1, .2 1.2 1.5, .34 1 1, .8 1 1" },
    tail: { turn: "0 0, .2 -40, .36 30, .8 0" },
  },
  roar: {
    body: {
      scale: "0 1 1, .18 1.14 .82 out, .3 .94 1.18 in, .36 1.02 1.08, .42 .96 1.14, .48 1.02 1.08, .8 1 1",
      turn: "0 0, .18 -6, .3 10 in, .5 8, .8 0",
    },
    mouth: { scale: "0 1 1, .18 .9 .7, .3 1.4 2 in, .52 1.35 1.8, .7 1 1" },
    top: { turn: "0 0, .18 8, .3 -14 in, .38 -8, .46 -14, .8 0" },
    tail: { turn: "0 0, .3 40 in, .5 34, .8 0" },
    figure: { move: "0 0 0, .3 6 0 in, .34 3 0, .38 7 0, .42 3 0, .46 7 0, .8 0 0" },
  },
  spin: {
    figure: {
      scale: "0 1 1, .16 1 1, .22 -1 1, .28 1 1, .34 -1 1, .4 1 1, .8 1 1",
      move: "0 0 0, .16 0 0, .28 14 20 out, .42 14 0 in, .8 0 0",
    },
    body: { scale: "0 1 1, .14 1.14 .84 out, .24 .94 1.08, .44 1.16 .84 in, .6 1 1" },
    tail: { turn: "0 0, .2 40, .42 40, .8 0" },
  },
} satisfies Record<string, Motion>

/** Flying height. */
const height = 44

/**
 * The record is new on each call, but the motions in it are shared constants. Replace entries, as
 * the code below does, and never change a motion in place.
 */
function motionsOf(gait: Gait): Record<string, Motion> {
  const { bite, slam, roar, spin } = strikes
  const all: Record<string, Motion> = {
    idle,
    run: hop,
    hit,
    born: unfold,
    dead: together(fall, pop(0.5, -14)),
    jifei: tossed,
    chuxian: land,
    stun: together(stunned, dizzy),
    win: cheer,
    skill1: bite,
    skill2: slam,
    skill3: roar,
    skill4: spin,
    skill5: roar,
    skill6: slam,
    skill7: bite,
    bigskill1: retime(slam, 0.7, 1.4),
    bigskill2: retime(roar, 0.6, 1.3),
    bigskill3: retime(spin, 0.7, 1.4),
    bigskill4: retime(bite, 0.7, 1.4),
    bigskill5: retime(roar, 0.7, 1.4),
    taopao: hop,
    "*": idle,
  }
  // Walking beasts need neither `lift` nor wing tracks.
  if (gait === "hop") return all
  // Flying beasts are higher up, beat their wings, and touch the ground only when they die.
  const soar: Motion = {
    body: { scale: "0 1 1, .24 1.03 .97, .48 1 1", turn: "0 -12, .48 -12" },
    figure: { move: "0 0 0, .24 0 7, .48 0 0" },
    top: { turn: "0 4, .24 -4, .48 4" },
    tail: { turn: "0 -20, .24 -10, .48 -20" },
  }
  // Lasts 1.2 s like `idle`, so the merged loop closes. The shadow is smallest when the figure is
  // highest.
  const hover: Motion = { figure: { move: "0 0 0, .6 0 8, 1.2 0 0" }, shadow: { scale: "0 .8, .6 .72, 1.2 .8" } }
  all.idle = all["*"] = together(idle, hover)
  all.run = all.taopao = soar
  // Runs after the replacements above, so they get height and wings too.
  for (const [name, motion] of Object.entries(all)) {
    // The length of a motion is the latest last key among all its tracks, for example 0.8 for
    // `bite`.
    const end = Math.max(
      ...Object.values(motion).flatMap(move => Object.values(move as Record<string, string>).map(lastTime)),
    )
    // Height goes on the separate `lift` bone, which leaves the figure's own moves intact. A dying
    // beast holds 44 until 0.12 s and is down at 0.34 s, just before `fall` squashes the body at
    // 0.36 s.
    const up = name === "dead" ? `0 0 ${height}, .12 0 ${height}, .34 0 0 in` : `0 0 ${height}, ${end} 0 ${height}`
    // Flying beats last about 0.24 s, stretched to fit a whole number: 0.8 / 0.24 rounds to 3, so
    // each takes 0.267 s. The minimum of 1 prevents a division by zero for very short motions.
    // Floating beasts make one slow beat per motion, and dying ones none.
    const beat = name === "dead" ? {} : flap(gait === "fly" ? end / Math.max(Math.round(end / 0.24), 1) : end, end)
    // `motion` comes last, so its own tracks win over the added ones.
    all[name] = together(beat, { lift: { move: up } }, motion)
  }
  return all
}

/**
 * Relies on keys being in time order: "0 0 0, .6 0 8, 1.2 0 0" gives 1.2.
 */
const lastTime = (text: string) => Number(text.split(",").at(-1)!.trim().split(" ")[0])

const cache = new Map<string, Record<string, AnimationEntry>>()
