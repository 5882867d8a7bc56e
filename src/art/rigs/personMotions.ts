/*
 * Holds the movements of people and puts them together into one set of animations for each
 * fighting style. Motions are written as text keyframes by bone, `motionsOf` gives them the names
 * under which they are played, and `animationsOf` converts each one on first use. The finished
 * sets are kept in a cache that all figures of a style share. Positive turns are
 * counter-clockwise, so for a figure facing right they lean the body back but swing a leg forward.
 * Where an easing is written, it shapes the way to its own key, not the way onwards.
 */
import { getOrAdd } from "../../base/getOrAdd"
import type { AnimationEntry } from "../../engine/skeleton/SkeletonFile"
import { dizzy, pop, together } from "./common"
import { animationsOf, type Motion, retime } from "./motion"

/** Fighting styles. */
export type Style = "slash" | "thrust" | "shoot" | "cast"

/**
 * Builds the set of a style on the first call and returns the same object afterwards. Since people
 * of one style share it, a caller must not change it.
 */
export function personMotions(style: Style): Record<string, AnimationEntry> {
  // The factor scales the distances of moves, not turns or scales, and has to equal the `size` of
  // the figure in person.ts. A step of 72 becomes 50.4.
  return getOrAdd(cache, style, () => animationsOf(motionsOf(style), 0.7))
}

/**
 * The parts reach their extremes at slightly different times, the chest at 0.8 s, the head's turn
 * at 0.95 and the cape at 1, which keeps the breathing from looking stiff. The blink takes 0.08 s
 * around 1.14. Each bone ends as it began, so that the cycle can repeat.
 */
const idle: Motion = {
  hip: { move: "0 0 0, .8 0 -1.6, 1.6 0 0" },
  chest: { scale: "0 1 1, .8 1.02 .975, 1.6 1 1" },
  head: { turn: "0 0, .95 -2.5, 1.6 0", move: "0 0 0, .9 0 -1.4, 1.6 0 0" },
  armFront: { turn: "0 0, .85 -7, 1.6 0" },
  armBack: { turn: "0 0, .85 6, 1.6 0" },
  cape: { turn: "0 0, 1 -5, 1.6 0" },
  eyes: { scale: "0 1 1, 1.1 1 1, 1.14 1 .35, 1.18 1 1, 1.6 1 1" },
}

/**
 * A cycle of 0.48 s has one step of each leg and so two bounces of the hip. The legs swing in
 * opposition, and each is lifted by 6 while it comes forward: the front one at 0.36 s, the back
 * one at 0.12. The hip has two equal turn keys to hold a forward lean of 9 degrees throughout.
 */
const run: Motion = {
  hip: { move: "0 0 1, .12 0 9 out, .24 0 1 in, .36 0 9 out, .48 0 1 in", turn: "0 -9, .48 -9" },
  legFront: { turn: "0 46, .24 -44, .48 46", move: "0 0 0, .12 0 -2, .24 0 0, .36 0 6, .48 0 0" },
  legBack: { turn: "0 -44, .24 46, .48 -44", move: "0 0 0, .12 0 6, .24 0 0, .36 0 -2, .48 0 0" },
  chest: { scale: "0 1.03 .96, .12 .98 1.03, .24 1.03 .96, .36 .98 1.03, .48 1.03 .96", turn: "0 3, .24 -3, .48 3" },
  armFront: { turn: "0 -22, .24 14, .48 -22" },
  armBack: { turn: "0 44, .24 -36, .48 44" },
  head: { turn: "0 5, .14 9, .24 5, .38 9, .48 5" },
  cape: { turn: "0 -30, .1 -38, .24 -28, .34 -38, .48 -30" },
  shadow: { scale: "0 1, .12 .82, .24 1, .36 .82, .48 1" },
}

/**
 * The blow takes effect within 0.05 s, and the rest of the time goes into swinging back past the
 * middle and settling. The eyes stay shut until 0.22 s, because two equal keys hold the value
 * between them.
 */
const hit: Motion = {
  hip: { move: "0 0 0, .05 -11 0 out, .34 0 0", turn: "0 0, .05 12 out, .2 -3, .34 0" },
  chest: { scale: "0 1 1, .05 1.12 .86 out, .16 .95 1.06, .34 1 1" },
  head: { turn: "0 0, .07 24 out, .22 -7, .34 0" },
  armFront: { turn: "0 0, .08 38 out, .34 0" },
  armBack: { turn: "0 0, .08 -44 out, .34 0" },
  cape: { turn: "0 0, .08 16 out, .24 -12, .34 0" },
  eyes: { scale: "0 1.2 .2, .22 1.2 .2 line, .3 1 1" },
}

/**
 * Turns the person onto the back around the hip. The body lands at 0.34 s with 92 degrees, bounces
 * up to 82 and comes to rest at 90. Unlike in `hit`, the last keys do not lead back to the start,
 * so the person stays down.
 */
const fall: Motion = {
  hip: {
    move: "0 0 0, .14 -10 22 out, .34 -34 -6 in, .42 -38 2 out, .5 -40 -6 in",
    turn: "0 0, .14 28 out, .34 92 in, .42 82 out, .5 90 in",
  },
  chest: { scale: "0 1.1 .9, .14 1 1, .34 .94 1.08, .42 1 1" },
  head: { turn: "0 20, .2 -12, .34 14, .5 0" },
  legFront: { turn: "0 0, .2 40, .34 16, .42 34, .5 10" },
  legBack: { turn: "0 0, .2 -20, .34 6, .42 14, .5 0" },
  armFront: { turn: "0 30, .2 80, .34 20, .5 40" },
  armBack: { turn: "0 -40, .2 -80, .5 -30" },
  eyes: { scale: "0 1.2 .2, .5 1.2 .15" },
}

/**
 * The whole figure drops from 420, which is 294 after scaling, and touches the ground at 0.36 s.
 * The shadow grows to full size over the same time. The squash of hip and chest and the spread of
 * the legs follow just after that, so a new landing time means moving those keys as well.
 */
const land: Motion = {
  figure: { move: "0 0 420, .36 0 0 in" },
  shadow: { scale: "0 .2, .36 1 in" },
  hip: { move: "0 0 0, .36 0 0, .42 0 -12 out, .6 0 3, .8 0 0", turn: "0 0, .42 -6, .8 0" },
  chest: { scale: "0 .9 1.12, .36 .9 1.12, .43 1.2 .74 out, .6 .95 1.05, .8 1 1" },
  legFront: { turn: "0 -20, .36 -10, .42 34 out, .8 0" },
  legBack: { turn: "0 20, .36 10, .42 -34 out, .8 0" },
  armFront: { turn: "0 60, .36 70, .46 -40 in, .6 40 out, .8 50 line, 1 0" },
  Qx_j_wuqi: { turn: "0 -30, .4 -44, .8 -36, 1 0" },
  armBack: { turn: "0 -90, .36 -100, .48 10 in, .7 0" },
  head: { turn: "0 -8, .36 -10, .46 12 out, .62 -6, .8 8, 1 0" },
  cape: { turn: "0 -80, .36 -90, .6 10, .8 -6, 1 0" },
}

/**
 * Starts almost without width and taller than normal, then overshoots to 1.15 and 0.94 before it
 * settles at 0.36 s.
 */
const unfold: Motion = {
  figure: { scale: "0 .05 1.3, .12 1.15 .9 out, .24 .94 1.06, .36 1 1" },
  armFront: { turn: "0 40, .2 60, .5 0" },
  armBack: { turn: "0 -40, .2 -60, .5 0" },
}

/**
 * Ends in the air, lying back at 88 degrees, and does not return to standing. Arms and legs have
 * keys at different times so that they flail instead of moving as one.
 */
const tossed: Motion = {
  hip: { turn: "0 0, .12 40 out, .5 66, .8 88", move: "0 0 0, .12 -4 10 out, .8 -8 14" },
  head: { turn: "0 20, .3 -8, .55 14, .8 -6" },
  legFront: { turn: "0 0, .2 50, .45 10, .8 44" },
  legBack: { turn: "0 0, .2 -10, .45 34, .8 -4" },
  armFront: { turn: "0 30, .2 90, .45 40, .8 80" },
  Qx_j_wuqi: { turn: "0 0, .2 -40, .8 -20" },
  armBack: { turn: "0 -30, .2 -100, .45 -50, .8 -90" },
  eyes: { scale: "0 1.2 .2, .8 1.2 .2" },
  cape: { turn: "0 20, .4 50, .8 30" },
}

/**
 * Sways over one second with equal first and last keys. The eyes need two equal keys to stay
 * nearly closed for the whole time.
 */
const stunned: Motion = {
  hip: { turn: "0 3, .25 0, .5 -3, .75 0, 1 3", move: "0 -2 -3, .25 0 -5, .5 2 -3, .75 0 -5, 1 -2 -3" },
  head: { turn: "0 10, .5 -10, 1 10" },
  armFront: { turn: "0 -34, .5 -28, 1 -34" },
  armBack: { turn: "0 24, .5 30, 1 24" },
  eyes: { scale: "0 1.1 .3, 1 1.1 .3" },
}

/**
 * Two hops with their tops at 0.28 and 0.74 s. The equal keys from 0 to 0.1 and from 0.46 to 0.56
 * keep the feet on the ground while the chest squashes for the jump, and the shadow shrinks to 0.7
 * at each top.
 */
const cheer: Motion = {
  figure: { move: "0 0 0, .1 0 0, .28 0 34 out, .46 0 0 in, .56 0 0, .74 0 34 out, .92 0 0 in, 1.1 0 0" },
  shadow: { scale: "0 1, .1 1, .28 .7 out, .46 1 in, .56 1, .74 .7 out, .92 1 in, 1.1 1" },
  chest: { scale: "0 1 1, .1 1.08 .88, .2 .94 1.08, .46 1.08 .9, .56 1.08 .88, .66 .94 1.08, .92 1.08 .9, 1.1 1 1" },
  armFront: { turn: "0 30, .1 10, .28 78 out, .46 50, .56 20, .74 78 out, .92 50, 1.1 30" },
  Qx_j_wuqi: { turn: "0 -10, .28 -34, 1.1 -10" },
  armBack: { turn: "0 -40, .1 -10, .28 -120 out, .46 -60, .56 -20, .74 -120 out, .92 -60, 1.1 -40" },
  legFront: { turn: "0 0, .1 0, .28 26, .46 0, .56 0, .74 26, .92 0, 1.1 0" },
  legBack: { turn: "0 0, .1 0, .28 -26, .46 0, .56 0, .74 -26, .92 0, 1.1 0" },
  head: { turn: "0 0, .28 8, .5 -4, .74 8, 1.1 0" },
  cape: { turn: "0 0, .2 14, .4 -22, .66 14, .86 -22, 1.1 0" },
}

/** Steps forward by `near`, stays there for a while and steps back. `up` is the height on tiptoe. */
function embrace(near: number, up = 0): Motion {
  // Figure and shadow are separate branches below the root, so both need the same steps or the
  // shadow would be left behind. The person arrives at 0.5 s and starts back at 2.6.
  const steps = `0 0 0, .5 ${near} 0, 2.6 ${near} 0, 3 0 0`
  // The lift is on the hip and not on the figure, and it lasts from 0.8 to 2.4 s, well inside the
  // time spent standing close. The legs make their steps only before 0.5 and after 2.6 s.
  return {
    figure: { move: steps },
    shadow: { move: steps },
    hip: { move: `0 0 0, .5 0 0, .8 0 ${up}, 2.4 0 ${up}, 2.6 0 0`, turn: "0 0, .25 -5, .6 -4, 1.5 -7, 2.4 -4, 3 0" },
    legFront: { turn: "0 0, .12 24, .25 -16, .37 20, .5 0, 2.6 0, 2.8 -16, 3 0" },
    legBack: { turn: "0 0, .12 -20, .25 18, .37 -18, .5 0, 2.6 0, 2.8 16, 3 0" },
    head: { turn: "0 0, .5 0, .8 -7, 1.5 -3, 2.3 -7, 2.7 0" },
    armFront: { turn: "0 0, .45 26, .7 34, 2.4 34, 2.8 0" },
    armBack: { turn: "0 0, .45 50, .7 84, 2.4 84, 2.8 0" },
    cape: { turn: "0 0, .3 -14, .7 0" },
  }
}

/**
 * Arms for two bumps, at 0.7 and 1.1 s. They start once `embrace` has arrived at 0.5 s and are
 * down again at 2.8, before its way back ends, so the times of both belong together.
 */
const bump: Motion = {
  armFront: { turn: "0 0, .5 20, .7 58 out, .9 44, 1.1 58 out, 1.3 44, 2.4 44, 2.8 0" },
  armBack: { turn: "0 0, .5 -30, 2.4 -30, 2.8 0" },
}

/** Attacks. All strike at 0.3 s and end at 0.8 s; `retime` changes these times. */
const strikes = {
  slash: {
    hip: {
      move: "0 0 0, .2 -8 -4 out, .3 18 -2 in, .46 20 -2, .8 0 0",
      turn: "0 0, .2 9 out, .3 -12 in, .46 -12, .8 0",
    },
    chest: { turn: "0 0, .2 8 out, .3 -8 in, .46 -8, .8 0", scale: "0 1 1, .2 .97 1.03, .3 1.08 .92 in, .46 1 1" },
    head: { turn: "0 0, .2 -8, .3 10 in, .46 8, .8 0" },
    armFront: {
      turn: "0 0, .2 60 out, .3 -26 in, .4 -40 out, .5 -38, .8 0",
      move: "0 0 0, .2 -4 4 out, .3 6 0 in, .8 0 0",
    },
    Qx_j_wuqi: { turn: "0 0, .2 -34 out, .3 -24 in, .46 -34, .8 0" },
    armBack: { turn: "0 0, .2 -30, .3 36 in, .46 30, .8 0" },
    legFront: { turn: "0 0, .2 -8, .3 30 in, .46 30, .8 0" },
    legBack: { turn: "0 0, .2 4, .3 -24 in, .46 -24, .8 0" },
    cape: { turn: "0 0, .2 12, .34 -34, .6 6, .8 0" },
    swing: {
      fade: "0 0, .25 .9 step, .34 .75 line, .46 0",
      scale: "0 .9, .25 .9, .46 1.08 out",
      turn: "0 30, .25 30, .33 0 out, .46 -14",
    },
  },
  thrust: {
    hip: {
      move: "0 0 0, .2 -12 -5 out, .3 32 -4 in, .44 34 -4, .8 0 0",
      turn: "0 0, .2 6 out, .3 -14 in, .44 -12, .8 0",
    },
    chest: { turn: "0 0, .2 10 out, .3 -6 in, .8 0", scale: "0 1 1, .2 .95 1.05, .3 1.12 .9 in, .44 1 1" },
    head: { turn: "0 0, .2 -8, .3 12 in, .8 0" },
    armFront: {
      turn: "0 0, .2 -24 out, .3 38 in, .44 40, .8 0",
      move: "0 0 0, .2 -20 2 out, .3 14 0 in, .44 12 0, .8 0 0",
    },
    Qx_j_wuqi: { turn: "0 0, .2 -34 out, .3 -80 in, .44 -80, .8 0" },
    armBack: { turn: "0 0, .2 30, .3 -50 in, .8 0" },
    legFront: { turn: "0 0, .2 -10, .3 44 in, .44 42, .8 0" },
    legBack: { turn: "0 0, .2 8, .3 -36 in, .44 -34, .8 0" },
    cape: { turn: "0 0, .2 10, .34 -44, .6 8, .8 0" },
  },
  shoot: {
    hip: { move: "0 0 0, .22 -3 -2 out, .3 -8 0 in, .5 0 0, .8 0 0" },
    chest: { turn: "0 0, .22 5 out, .3 9 in, .5 0, .8 0", scale: "0 1 1, .22 1.03 .98, .3 .97 1.03 in, .5 1 1" },
    head: { turn: "0 0, .22 -5, .3 2, .8 0" },
    armFront: {
      turn: "0 0, .16 34 out, .28 37 line, .32 46 out, .5 32, .8 0",
      move: "0 0 0, .16 4 0 out, .28 5 0 line, .32 -5 0 out, .8 0 0",
    },
    Qx_j_wuqi: {
      turn: "0 0, .16 -34 out, .28 -37 line, .32 -46 out, .5 -32, .8 0",
      scale: "0 1 1, .28 1.16 .94 out, .31 .88 1.06 out, .4 1.04 .98, .5 1 1",
    },
    armBack: { turn: "0 0, .16 90 out, .28 62 line, .34 20 out, .8 0" },
    legFront: { turn: "0 0, .2 14, .5 14, .8 0" },
    legBack: { turn: "0 0, .2 -14, .5 -14, .8 0" },
    cape: { turn: "0 0, .28 -4, .36 14, .8 0" },
  },
  cast: {
    hip: { move: "0 0 0, .2 -2 5 out, .3 6 -4 in, .46 6 -3, .8 0 0" },
    chest: { turn: "0 0, .2 9 out, .3 -9 in, .46 -8, .8 0", scale: "0 1 1, .2 .94 1.07 out, .3 1.09 .92 in, .5 1 1" },
    head: { turn: "0 0, .2 10, .3 -4 in, .8 0" },
    armFront: { turn: "0 0, .2 64 out, .3 16 in, .46 14, .8 0" },
    Qx_j_wuqi: { turn: "0 0, .2 -50 out, .3 -58 in, .46 -52, .8 0" },
    armBack: { turn: "0 0, .2 -96 out, .3 -40 in, .46 -44, .8 0" },
    cape: { turn: "0 0, .2 16, .34 -20, .8 0" },
  },
  /** Turns around like a sheet of paper. */
  spin: {
    figure: {
      scale: "0 1 1, .18 1 1, .24 -1 1, .3 1 1, .36 -1 1, .42 1 1, .8 1 1",
      move: "0 0 0, .18 0 0, .3 10 16 out, .44 10 0 in, .8 0 0",
    },
    hip: { turn: "0 0, .18 10 out, .3 -8, .8 0" },
    chest: { scale: "0 1 1, .14 1.08 .88 out, .26 .96 1.06, .44 1.1 .88 in, .8 1 1" },
    armFront: { turn: "0 0, .18 20, .24 6, .42 6, .8 0" },
    Qx_j_wuqi: { turn: "0 0, .2 -52, .44 -52, .8 0" },
    armBack: { turn: "0 0, .2 -70, .44 -70, .8 0" },
    cape: { turn: "0 0, .2 -60, .44 -70, .62 10, .8 0" },
    swing: { fade: "0 0, .2 .85 step, .4 .7 line, .5 0", scale: "0 1.15, .5 1.3", turn: "0 -30, .5 -60" },
  },
  leap: {
    figure: { move: "0 0 0, .12 -8 0, .22 8 86 out, .3 34 0 in, .5 34 0, .8 0 0" },
    shadow: { move: "0 0 0, .12 -8 0, .3 34 0, .5 34 0, .8 0 0", scale: "0 1, .12 1, .22 .6, .3 1.1, .8 1" },
    hip: {
      move: "0 0 0, .1 0 -10 out, .16 0 0, .3 0 0, .34 0 -13 out, .56 0 0",
      turn: "0 0, .2 16, .3 -16 in, .5 -12, .8 0",
    },
    chest: { scale: "0 1 1, .1 1.14 .82 out, .18 .9 1.14, .3 1 1, .34 1.2 .78 out, .56 1 1" },
    armFront: { turn: "0 0, .12 20, .22 70 out, .3 -30 in, .5 -40, .8 0" },
    Qx_j_wuqi: { turn: "0 0, .22 -14, .3 -26 in, .5 -30, .8 0" },
    armBack: { turn: "0 0, .22 -120 out, .3 20 in, .8 0" },
    legFront: { turn: "0 0, .22 60 out, .3 34, .5 34, .8 0" },
    legBack: { turn: "0 0, .22 -50 out, .3 -30, .5 -30, .8 0" },
    head: { turn: "0 0, .1 -6, .22 10, .32 -12 in, .8 0" },
    cape: { turn: "0 0, .16 20, .26 -80, .4 -10, .8 0" },
    swing: {
      fade: "0 0, .26 .9 step, .36 .7 line, .48 0",
      scale: "0 1.1, .48 1.3",
      turn: "0 30, .26 30, .34 -10 out, .48 -24",
    },
  },
  shout: {
    hip: { move: "0 0 0, .18 0 -9 out, .3 0 4 in, .56 0 3, .8 0 0" },
    chest: { scale: "0 1 1, .18 1.1 .84 out, .3 .96 1.12 in, .38 1.03 1.04, .46 .97 1.08, .8 1 1" },
    head: { turn: "0 0, .18 -10 out, .3 16 in, .56 14, .8 0" },
    armFront: { turn: "0 0, .18 -34 out, .3 72 in, .56 66, .8 0" },
    Qx_j_wuqi: { turn: "0 0, .3 -52 in, .56 -48, .8 0" },
    armBack: { turn: "0 0, .18 30 out, .3 -104 in, .56 -96, .8 0" },
    cape: { turn: "0 0, .18 6, .34 -50, .56 -30, .8 0" },
  },
  toss: {
    hip: { turn: "0 0, .2 14 out, .3 -12 in, .8 0", move: "0 0 0, .2 -6 0 out, .3 8 0 in, .8 0 0" },
    chest: { turn: "0 0, .2 12 out, .3 -12 in, .46 -10, .8 0" },
    armBack: { turn: "0 0, .2 -120 out, .3 80 in, .46 90, .8 0" },
    armFront: { turn: "0 0, .2 24, .3 -16, .8 0" },
    head: { turn: "0 0, .2 -6, .3 8, .8 0" },
    legFront: { turn: "0 0, .2 -6, .3 24 in, .8 0" },
    legBack: { turn: "0 0, .3 -20 in, .8 0" },
    cape: { turn: "0 0, .34 -26, .8 0" },
  },
} satisfies Record<string, Motion>

/** Returns all animations by name. The first skill is the attack of the fighting style. */
function motionsOf(style: Style): Record<string, Motion> {
  // Every style needs a strike of the same name. In `shoot` the weapon turns against the arm, -34
  // with 34 and -46 with 46 at the same times, which keeps the bow's angle to the chest. Those
  // keys must be changed in pairs.
  const own = strikes[style]
  // The second skill is a thrust unless the first one already is, so the two differ in every
  // style. The big skills reuse strikes at a slower pace: with 0.7 and 1.4, the top of the leap
  // moves from 0.22 to 0.513 s, the strike from 0.3 to 0.7 and the key at 0.5 to 0.98. `retime`
  // expects motions that strike at 0.3 s, so a new strike has to keep to that time.
  return {
    idle,
    run,
    hit,
    born: unfold,
    dead: together(fall, pop(0.5, -64)),
    jifei: tossed,
    chuxian: land,
    stun: together(stunned, dizzy),
    win: cheer,
    // Couples kiss, hug and bump fists. The variants with 2 are for the partner who lifts the other one up.
    qin: together(embrace(72), { eyes: { scale: "0 1 1, .5 1 1, .7 1 .12, 2.5 1 .12, 2.7 1 1" } }),
    bao: embrace(78),
    bao2: embrace(78, 10),
    quan: together(embrace(56), bump),
    quan2: together(embrace(56, 10), bump),
    // Reactions of prisoners to being tickled and flicked.
    yumao: cheer,
    tan: together(stunned, dizzy),
    skill1: own,
    skill2: style === "thrust" ? strikes.slash : strikes.thrust,
    skill3: strikes.spin,
    skill4: strikes.leap,
    skill5: strikes.cast,
    skill6: strikes.shout,
    skill7: strikes.toss,
    bigskill1: retime(strikes.leap, 0.7, 1.4),
    bigskill2: retime(strikes.spin, 0.6, 1.3),
    bigskill3: retime(strikes.cast, 0.7, 1.4),
    bigskill4: retime(strikes.shout, 0.7, 1.4),
    bigskill5: retime(own, 0.7, 1.4),
    // Played for unknown names.
    "*": idle,
  }
}

/**
 * Being a constant at the end of the module, it exists only once the module has loaded, so
 * `personMotions` must not be called while that is still going on. It holds one entry per style at
 * most and is not emptied here.
 */
const cache = new Map<Style, Record<string, AnimationEntry>>()
