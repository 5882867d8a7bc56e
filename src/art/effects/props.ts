/*
 * Builds the effects that need a skeleton with named animations, where a single list of moving
 * parts is not enough. The table pairs patterns with builders, and its order matters to a search
 * from the top, since "golden_egg" also fits the chest's pattern for "egg". Most builders here
 * describe joints, slots and motions and hand them to one helper, which adds the root joint and
 * turns the motions into animations. Pictures and joints count y downwards, while moves count it
 * upwards. The motion "*" serves animation names that have no motion of their own.
 */
import { brown, hammers, papers, shade, tint } from "../colours"
import { pick } from "../names"
import { beast } from "../rigs/beast"
import { mark, mirror, oval, type Piece, paper, pen, shift } from "../rigs/cuts"
import type { Doll, DollSlot } from "../rigs/doll"
import { animationsOf, type Motion, type Move } from "../rigs/motion"
import { person } from "../rigs/person"
import { crop } from "./crops"
import { effectDoll, flash, fly, type Part, times } from "./Effect"
import { quake } from "./looks"
import { lamps } from "./screenLooks"
import { ring, star } from "./shapes"
import { slingBand, slingFork, slingPouch, slingshotThing } from "./slingshot"
import { house } from "./village"

/** Objects with animations of their own, by the names of their effects. */
export const props: { names: RegExp; build: (name: string) => Doll }[] = [
  { names: /shaizi|dice/, build: dice },
  { names: /golden_egg/, build: goldenEgg },
  { names: /(?<!kai)baoxiang$|chest|zadan$|egg/, build: chest },
  { names: /qizhi/, build: flag },
  { names: /^Qx_tx_polu$/, build: lostRoad },
  { names: /crop|zhongzi|nongzuowu/, build: crop },
  { names: /dangong|slingshot/, build: slingshot },
  { names: /^shot_/, build: slingshotThing },
  { names: /zhuangyuan_zimu$/, build: ribbon },
  { names: /chuizi|hammer/, build: hammer },
  { names: /^auto_battle$/, build: autoBattle },
  { names: /^village_/, build: house },
  { names: /wawaji|claw/, build: cable },
  { names: /shiguangzhuanpan|xingmengpaidui/, build: wheelLamps },
  // Screens can also show figures as effects.
  { names: /^(Qx_j_|person_)/, build: person },
  { names: /^(Qx_(boss|jy)|beast_|boss_)/, build: beast },
]

/**
 * A joint is given as its parent, x and y, and the positions are measured from the doll's origin,
 * not from the parent. A slot without a bone has the same name as its joint. Slots are listed from
 * back to front.
 */
interface Prop {
  joints?: Doll["joints"]
  slots: DollSlot[]
  motions: Record<string, Motion>
}

/**
 * Since root comes first in the spread, joints can hang on it without declaring it, and a joint
 * named root in the argument would replace it.
 */
function prop({ joints = {}, slots, motions }: Prop): Doll {
  return {
    size: 1,
    joints: { root: ["", 0, 0], ...joints },
    slots,
    animations: animationsOf(motions, 1),
  }
}

/** The lamps of a wheel. The animation "ren" shows a child instead, who looks over the prize in the middle. */
function wheelLamps(): Doll {
  // Takes the lamps from the screen look, so their places, pictures and keyframes are defined
  // once. Here each part becomes a joint and a slot of its own, so that single animations can hide
  // it.
  const { parts } = lamps(papers.gold)
  // A single key: at time 0 the scale is 0, and it stays so for the whole animation.
  const hidden = { scale: "0 0" }
  // Builds a motion with one entry per lamp, named as the joints are. In "ren" every lamp gets the
  // hidden pose; in "*" each keeps its own scale and fade. Its place is left out there because the
  // joint already holds it, with y negated.
  const each = (of: (part: Part) => Move): Motion => Object.fromEntries(parts.map((part, i) => [`lamp${i}`, of(part)]))
  // Drawn around the shoulder, which is the arm's joint. The arm hangs on the child and so follows
  // its slow sway, while it waves twice as fast itself: 0.3 seconds for each swing against 0.6.
  const arm = [paper("M-7 -4L-34 -34L-24 -42L7 -12Z", papers.coral), paper(oval(-30, -40, 9), "#F6CFA8")]
  return prop({
    joints: {
      child: ["root", 0, -205],
      arm: ["child", -16, -205],
      ...Object.fromEntries(parts.map(({ at: [x, y] = [0, 0] }, i) => [`lamp${i}`, ["root", x, -y] as const])),
    },
    slots: [
      ...parts.map(({ piece }, i) => ({ name: `lamp${i}`, piece, lean: 0 })),
      { name: "arm", piece: arm, lean: 0 },
      {
        name: "child",
        piece: [
          paper("M-22 80L-4 80L-4 120L-22 120ZM4 80L22 80L22 120L4 120Z", "#7A4B2E"),
          paper("M-22 -8L22 -8L36 92L-36 92Z", papers.coral),
          paper(oval(0, -28, 24), "#F6CFA8"),
          paper("M-25 -30C-24 -62 24 -62 25 -30C10 -42 -10 -42 -25 -30Z", "#7A4B2E"),
          mark(oval(-15, -17, 5, 4) + oval(15, -17, 5, 4), "#FF9C8A99"),
          mark(oval(-8, -26, 3.4, 5) + oval(8, -26, 3.4, 5), papers.ink),
          mark(oval(-7, -28, 1.3) + oval(9, -28, 1.3), papers.white),
          pen("M-4 -15Q0 -11 4 -15", papers.ink, 2.4),
        ],
        lean: 0,
      },
    ],
    motions: {
      ren: {
        ...each(() => hidden),
        child: { turn: "0 -2, 0.6 2, 1.2 -2" },
        arm: { turn: "0 -14, 0.3 14, 0.6 -14, 0.9 14, 1.2 -14" },
      },
      "*": { ...each(({ scale, fade }) => ({ scale, fade })), child: hidden, arm: hidden },
    },
  })
}

/** A ring around the button of automatic battle. It rotates in the animation "run", and is hidden in others. */
function autoBattle(): Doll {
  // The turn ends at -360, which is the same pose as 0, so the loop has no visible jump.
  return prop({
    joints: { ring: ["root", 0, 0] },
    slots: [
      {
        name: "ring",
        piece: [
          ...ring(57, 6, papers.gold),
          ...[0, 1, 2].map(i => {
            // The dots are a third of a turn apart, on the same 57 that the ring is given. For i =
            // 1 the angle is 120 degrees, which puts the dot at about (-28.5, 49.4).
            const angle = (i * 2 * Math.PI) / 3
            return mark(oval(Math.cos(angle) * 57, Math.sin(angle) * 57, 7), papers.white)
          }),
        ],
        lean: 0,
      },
    ],
    motions: { run: { ring: { turn: "0 0, 3 -360 line" } }, "*": { ring: { scale: "0 0" } } },
  })
}

/**
 * One slot holds six pictures, and the animations swap them. The keys "1" to "6" name both the
 * pictures and the animations that end on them, so the two sets can't drift apart.
 */
function dice(): Doll {
  // Places on a grid from -1 to 1, with y downwards. The scale is applied when a side is drawn.
  const spots: Record<string, [number, number][]> = {
    "1": [[0, 0]],
    "2": [
      [-1, -1],
      [1, 1],
    ],
    "3": [
      [-1, -1],
      [0, 0],
      [1, 1],
    ],
    "4": [
      [-1, -1],
      [1, -1],
      [-1, 1],
      [1, 1],
    ],
    "5": [
      [-1, -1],
      [1, -1],
      [0, 0],
      [-1, 1],
      [1, 1],
    ],
    "6": [
      [-1, -1],
      [1, -1],
      [-1, 0],
      [1, 0],
      [-1, 1],
      [1, 1],
    ],
  }
  // The first shape reaches 8 lower than the white one over it, which leaves a visible lower edge.
  // A spot at [1, -1] lands at (24, -26), raised by 2. A lone spot is larger and in the danger
  // colour.
  const side = (spots: [number, number][]): Piece => [
    paper(
      "M-36 -50L36 -50C46 -50 50 -46 50 -36L50 40C50 50 46 54 36 54L-36 54C-46 54 -50 50 -50 40L-50 -36C-50 -46 -46 -50 -36 -50Z",
      "#D9CFC0",
    ),
    mark(
      "M-36 -50L36 -50C46 -50 50 -46 50 -36L50 32C50 42 46 46 36 46L-36 46C-46 46 -50 42 -50 32L-50 -36C-50 -46 -46 -50 -36 -50Z",
      papers.white,
    ),
    ...spots.map(([x, y]) =>
      mark(oval(x * 24, y * 24 - 2, spots.length === 1 ? 15 : 9), spots.length === 1 ? papers.danger : papers.ink),
    ),
  ]
  const faces = Object.fromEntries(Object.entries(spots).map(([name, places]) => [name, side(places)]))
  // Lands on one face: squashed at first, settled after 0.3 seconds, then still.
  const shown = (name: string): Motion => ({
    cube: {
      show: `0 ${name}`,
      // The animation may be looped, so it lasts as long as the die is shown.
      scale: "0 1.3 0.7, 0.1 0.86 1.16 out, 0.2 1.05 0.96, 0.3 1 1, 3 1 1",
      turn: "0 -12, 0.12 5 out, 0.25 0",
    },
  })
  // In the rolling animation "chixu" the faces change every 0.1 seconds in the order 1, 6, 5, 4,
  // 3, 2, so each comes once before the loop starts again at 1. The die bounces to 130 and then to
  // 50, and the shadow is smallest at the same times, 0.15 and 0.4. The turn ends at -720, two
  // whole turns, so the loop closes.
  return prop({
    joints: { shadow: ["root", 0, 52], cube: ["root", 0, 0] },
    slots: [
      { name: "shadow", piece: [mark(oval(0, 54, 48, 10), papers.ink)], alpha: 0.25 },
      { name: "cube", piece: faces["1"], others: faces },
    ],
    motions: {
      ...Object.fromEntries(Object.keys(faces).map(name => [name, shown(name)])),
      chixu: {
        shadow: { scale: "0 1, 0.15 0.5 out, 0.3 1 in, 0.4 0.7 out, 0.5 1 in, 0.6 1" },
        cube: {
          show: times(6, i => `${i / 10} ${((i * 5) % 6) + 1}`).join(", "),
          move: "0 0 0, 0.15 0 130 out, 0.3 0 0 in, 0.4 0 50 out, 0.5 0 0 in, 0.6 0 0",
          turn: "0 0, 0.3 -360 line, 0.5 -540 line, 0.6 -720 out",
          scale: "0 1 1, 0.27 1 1, 0.3 1.15 0.85 in, 0.35 1 1, 0.48 1 1, 0.5 1.1 0.9 in, 0.56 1 1",
        },
      },
      "*": shown("1"),
    },
  })
}

/** Colours of chests. The number at the end of the name is the index: the level of the treasure box. */
const chestPapers = ["#B5794E", "#3FA796", papers.blue, "#8B63D9", "#D9435B"]

/**
 * All chests share one drawing, and only the main colour depends on the name; the body and its rim
 * are darker shades of it.
 */
function chest(name: string): Doll {
  // Without an underscore and digits at the end of the name, exec returns null, the empty list
  // takes its place and the skin becomes "1".
  const [, skin = "1"] = /_(\d+)$/.exec(name) ?? []
  // The words for eggs win over a number. Otherwise the number counts from 1 and the list from 0,
  // so "chest_3" asks for index 2.
  const colour = /zadan|egg/.test(name) ? papers.pink : pick(chestPapers, Number(skin) - 1)
  const band = (d: string) => mark(d, papers.gold)
  // The lid stays at 62 degrees. The second key adds no movement but gives the track a length of
  // one second. The opening in skill2 ends at the same angle, so idle2 can follow it without a
  // jump.
  const open = "0 62, 1 62"
  // Serves both as skill1 and for unknown names. Body, lid and light end with the values they
  // start with, so it can repeat.
  const shake: Motion = {
    body: {
      turn: "0 0, 0.06 -4, 0.14 4, 0.22 -4, 0.3 3, 0.4 0, 0.8 0",
      scale: "0 1 1, 0.2 1.04 0.96, 0.4 1 1, 0.8 1 1",
    },
    lid: { turn: "0 0, 0.1 9, 0.2 2, 0.3 12, 0.4 0, 0.8 0" },
    light: { fade: "0 0.3, 0.3 0.9, 0.8 0.3" },
  }
  // The lid's joint is at its left end, so it opens like a hinge. The light stands behind the
  // inside, lid and body, and so shows only where it reaches past them. In skill2 the lid flies up
  // between 0.52 and 0.62 seconds, and the stars start at 0.56; these times belong together. The
  // stars' directions run from 0.08 to 0.42 of a turn, a fan around 0.25, which is straight up.
  return prop({
    joints: {
      body: ["root", 0, 44],
      light: ["body", 0, 0],
      lid: ["body", -46, -4],
      ...Object.fromEntries(times(6, i => [`bit${i}`, ["root", 0, -6]])),
    },
    slots: [
      { name: "shadow", bone: "root", piece: [mark(oval(0, 46, 58, 10), papers.ink)], alpha: 0.25 },
      {
        name: "light",
        piece: [mark("M-40 0L-86 -84L-58 -112L-34 -92L0 -126L34 -92L58 -112L86 -84L40 0Z", "#FFE9A8")],
        hidden: true,
      },
      { name: "inside", bone: "body", piece: [paper("M-46 -10L46 -10L44 6L-44 6Z", "#5B3A2C")] },
      {
        name: "lid",
        piece: [
          paper("M-50 -2C-50 -46 50 -46 50 -2Z", colour),
          band(
            "M-34 -2C-34 -20 -32 -30 -26 -33L-16 -35C-22 -28 -24 -16 -24 -2ZM34 -2C34 -20 32 -30 26 -33L16 -35C22 -28 24 -16 24 -2Z",
          ),
          paper(oval(0, -2, 11, 13), papers.gold),
          mark(oval(0, -1, 4, 5), brown),
        ],
      },
      {
        name: "body",
        piece: [
          paper("M-48 -2L48 -2L44 44L-44 44Z", shade(colour, 0.88)),
          band("M-33 -2L-23 -2L-21 44L-31 44ZM33 -2L23 -2L21 44L31 44Z"),
          mark("M-48 -2L48 -2L47 6L-47 6Z", shade(colour, 0.7)),
        ],
      },
      ...times(6, i => ({
        name: `bit${i}`,
        hidden: true,
        lean: 0,
        piece: [paper(star(4, 13, 5), i % 2 ? papers.gold : papers.white)],
      })),
    ],
    motions: {
      idle: { body: { scale: "0 1 1, 0.7 1.03 0.97, 1.4 1 1" } },
      idle1: { lid: { turn: "0 40, 1 40" }, light: { fade: "0 0.6, 0.5 0.85, 1 0.6" } },
      idle2: { lid: { turn: open }, light: { fade: "0 0.6, 0.5 0.85, 1 0.6" } },
      skill1: shake,
      // The chest shakes, light shines out, then it jumps and the lid flies off.
      skill2: {
        body: {
          turn: "0 0, 0.07 -3, 0.15 3, 0.22 -4, 0.3 4, 0.37 -5, 0.45 5, 0.52 0",
          scale:
            "0 1 1, 0.12 1.05 0.95, 0.22 0.98 1.03, 0.32 1.07 0.93, 0.42 0.97 1.05, 0.52 1.16 0.76 out, 0.61 0.9 1.16 out, 0.74 1.04 0.96, 0.84 1 1",
          move: "0 0 0, 0.52 0 0, 0.62 0 16 out, 0.74 0 0 in",
        },
        lid: { turn: "0 0, 0.12 7, 0.2 1, 0.28 11, 0.36 2, 0.44 15, 0.52 -3 in, 0.62 88 out, 0.74 54, 0.86 62" },
        light: {
          fade: "0 0, 0.12 0.3, 0.2 0.05, 0.28 0.45, 0.36 0.1, 0.44 0.6, 0.52 0.1, 0.6 1, 1 0.6",
          scale: "0 0.5, 0.5 0.6, 0.64 1.2 out, 0.9 1",
        },
        ...Object.fromEntries(times(6, i => [`bit${i}`, fly(0.08 + i * 0.068, 96, { from: 0.56, to: 1.1, fall: 60 })])),
      },
      "*": shake,
    },
  })
}

/** Breaks in two after half a second of blows. */
function goldenEgg(): Doll {
  // Shown until the break. The shell and the cap together have to cover about the same outline, or
  // the egg would seem to change shape when they replace it.
  const whole: Piece = [
    paper("M0 -60C30 -60 46 -16 46 10C46 42 26 56 0 56C-26 56 -46 42 -46 10C-46 -16 -30 -60 0 -60Z", papers.gold),
    mark(oval(-16, -16, 9, 20), "#FFF0B8"),
    mark(
      "M-45 14L-30 26L-14 12L2 26L18 12L32 26L45 14C46 22 44 30 41 36L30 38L18 26L2 40L-14 26L-30 40L-41 36C-44 30 -46 22 -45 14Z",
      "#E39B2E",
    ),
  ]
  // The dark shape comes first, so it shows as the inside of the egg behind the jagged edge.
  const shell: Piece = [
    mark("M-45 4C-30 -8 30 -8 45 4L40 18L-40 18Z", "#8A5A2C"),
    paper("M-46 2L-32 16L-18 2L-4 16L12 2L28 16L46 2C50 38 28 56 0 56C-28 56 -50 38 -46 2Z", papers.gold),
  ]
  // The lower edge runs through the same points as the upper edge of the shell, in reverse, from
  // (46, 2) to (-46, 2). Change both together, or the halves no longer fit.
  const cap: Piece = [
    paper("M0 -60C30 -60 46 -16 46 2L28 16L12 2L-4 16L-18 2L-32 16L-46 2C-46 -16 -30 -60 0 -60Z", papers.gold),
    mark(oval(-16, -22, 9, 18), "#FFF0B8"),
  ]
  // At 0.5 seconds the whole egg becomes the shell, and the cap goes from invisible to full within
  // 0.01 seconds, so the swap can't be seen. The cap then flies off to the right and fades by 1.1.
  // In idle the egg rests for 1.6 seconds before it wobbles, and idle2 keeps the open shell.
  return prop({
    joints: { egg: ["root", 0, 0], cap: ["root", 0, 0] },
    slots: [
      { name: "shadow", bone: "root", piece: [mark(oval(0, 54, 44, 9), papers.ink)], alpha: 0.25 },
      { name: "egg", piece: whole, others: { whole, shell } },
      { name: "cap", piece: cap, hidden: true },
    ],
    motions: {
      idle: { egg: { show: "0 whole", turn: "0 0, 1.6 0, 1.7 -5, 1.85 5, 2 -3, 2.15 0, 2.8 0" } },
      idle2: { egg: { show: "0 shell" } },
      skill1: {
        egg: {
          show: "0 whole, 0.5 shell",
          turn: "0 0, 0.08 -9, 0.18 9, 0.28 -10, 0.38 10, 0.46 -6, 0.5 0",
          scale: "0 1 1, 0.46 1.08 0.92, 0.54 0.96 1.06 out, 0.7 1 1",
        },
        cap: {
          fade: "0 0, 0.49 0, 0.5 1, 0.9 1, 1.1 0",
          move: "0 0 0, 0.5 0 0, 0.8 50 70 out, 1.1 80 10 in",
          turn: "0 0, 0.5 0, 1.1 -160 line",
        },
      },
    },
  })
}

/** The flag over a lost place on the map of the guild war. */
function flag(): Doll {
  // The cloth's joint is beside the pole, so the stretching and turning happen away from the pole
  // and the cloth stays attached.
  const wave: Motion = { cloth: { scale: "0 1 1, 0.4 0.93 1.05, 0.8 1 1", turn: "0 -3, 0.4 4, 0.8 -3" } }
  // The animation "empty" takes the picture out of each of these slots. A slot added below has to
  // be added here as well, or it would stay visible there.
  const names = ["shadow", "pole", "cloth"]
  // The pole falls from 60 above and grows from its foot, touching down at 0.16 seconds. The cloth
  // keeps a width of 0 until 0.2 and unrolls only then, from the pole outwards.
  return prop({
    joints: { pole: ["root", 0, 0], cloth: ["pole", 3, -88] },
    slots: [
      { name: "shadow", bone: "root", piece: [mark(oval(0, 0, 16, 5), papers.ink)], alpha: 0.25 },
      { name: "pole", piece: [paper("M-3 0L-3 -108L3 -108L3 0Z", brown), paper(oval(0, -111, 6), papers.gold)] },
      {
        name: "cloth",
        piece: [
          paper("M3 -106C22 -114 40 -98 62 -106L54 -92L64 -78L50 -74L56 -60C38 -52 20 -68 3 -60Z", papers.white),
          pen("M20 -94L34 -76M34 -94L20 -76", papers.danger, 5),
        ],
      },
    ],
    motions: {
      empty: Object.fromEntries(names.map(name => [name, { show: "0 -" }])),
      qizhi_chuxian: {
        pole: { scale: "0 1 0, 0.16 1 1.14 out, 0.28 1 1", move: "0 0 60, 0.16 0 0 in, 0.28 0 0" },
        cloth: { scale: "0 0 1, 0.2 0 1, 0.4 1.12 1 out, 0.55 1 1" },
      },
      qizhi_chixu: wave,
      "*": wave,
    },
  })
}

/**
 * Stones fly up at one end of a road on the map of the guild war: "a" is the player's end, "b" the enemy's. The numbers
 * are the roads at the bottom, at the top and in the middle.
 */
function lostRoad(): Doll {
  // The stones come from a ready look, and the doll is only extended, so this builder doesn't use
  // the common helper.
  const stones = effectDoll(quake("#B08D6A"))
  const { "*": motion } = stones.animations
  // Copies the motion and gives root the same position at times 0 and 1, which makes a constant
  // offset. It replaces any movement root had, but leaves the other bones alone. The copies keep
  // the original "*" unchanged.
  const shifted = (x: number, y: number) => ({
    ...motion,
    bones: { ...motion!.bones, root: { translate: [0, 1].map(time => ({ time, x, y })) } },
  })
  // In order of the road numbers, with y upwards: bottom, top, then the middle, halfway between
  // them.
  const heights = [-345, -15, -180]
  // Each height gives a pair of animations 400 apart: "a1" plays at (-200, -345) and "b1" at (200,
  // -345).
  const animations = heights.flatMap((y, i) => [
    [`a${i + 1}`, shifted(-200, y)] as const,
    [`b${i + 1}`, shifted(200, y)] as const,
  ])
  // The original animations stay, so other names still play the stones at the origin.
  return { ...stones, animations: { ...stones.animations, ...Object.fromEntries(animations) } }
}

/** Games pull the pouch by the bone "a". */
function slingshot(): Doll {
  // One strip serves both sides. Each slot stretches it between two joints, so its length follows
  // the pouch.
  const band = [mark("M-30 -4L30 -4L30 4L-30 4Z", slingBand)]
  const tight: Motion = { root: { turn: "0 0, 0.05 -0.6, 0.1 0.6, 0.15 0" } }
  // The joints "l" and "r" hang on "a" and move with the pouch, while "left" and "right" stay at
  // the tips of the fork. That is what stretches the bands. One band is drawn behind the fork and
  // the other in front of the pouch. In "jieshu" the pouch shoots 40 past its rest and swings back
  // in smaller and smaller steps.
  return prop({
    joints: {
      left: ["root", -52, -96],
      right: ["root", 52, -96],
      a: ["root", 0, -84],
      l: ["a", -16, -84],
      r: ["a", 16, -84],
    },
    slots: [
      { name: "behind", bone: "right", piece: band, between: ["r", "right"], slant: -45 },
      {
        name: "fork",
        bone: "root",
        piece: slingFork,
      },
      {
        name: "pouch",
        bone: "a",
        piece: slingPouch,
      },
      { name: "before", bone: "left", piece: band, between: ["left", "l"], slant: 45 },
    ],
    motions: {
      idle: {},
      skill: tight,
      jieshu: { a: { move: "0 0 0, 0.06 0 40 out, 0.14 0 -24, 0.24 0 12, 0.36 0 0" } },
      "*": {},
    },
  })
}

/** A ribbon that drops in and carries a text. */
function ribbon(): Doll {
  // Only the left tail is written out; the right one is its mirror image.
  const end = "M-200 -22L-262 -22L-244 10L-262 42L-200 42Z"
  // The stars start 44 apart and evenly about the middle, from -198 to 198. They stand behind the
  // band and fly out from under it. The band has settled at 0.32 seconds, holds until 1.3 and has
  // folded to no height at 1.45, so a text on it has about a second to be read.
  return prop({
    joints: { band: ["root", 0, 0], ...Object.fromEntries(times(10, i => [`bit${i}`, ["root", (i - 4.5) * 44, 0]])) },
    slots: [
      ...times(10, i => ({
        name: `bit${i}`,
        hidden: true,
        lean: 0,
        piece: [paper(star(4, 14, 5), i % 2 ? papers.gold : papers.coral)],
      })),
      {
        name: "band",
        piece: [
          paper(`${end}${mirror(end)}`, shade(papers.coral, 0.76)),
          paper("M-214 -46C-80 -56 80 -56 214 -46L214 38C80 48 -80 48 -214 38Z", papers.coral),
          pen("M-204 -37C-80 -46 80 -46 204 -37M-204 29C-80 38 80 38 204 29", tint(papers.coral, 0.5), 3),
        ],
      },
    ],
    motions: {
      "*": {
        band: { scale: "0 0.2 1.3, 0.14 1.08 0.9 out, 0.24 0.98 1.03, 0.32 1 1, 1.3 1 1, 1.45 1 0 in" },
        ...Object.fromEntries(
          times(10, i => [`bit${i}`, fly(0.1 + i * 0.033, 120, { from: 0.08, to: 0.8, fall: 50 })]),
        ),
      },
    },
  })
}

/** The hammer of the frog festival's game. Its skins are the kinds of `Mole_hammer`. */
function hammer(): Doll {
  // The blow lands at 0.18 seconds, where the turn reaches -62, and the stars start just before,
  // at 0.17. In the great blow these times are 1.1 and 1.09. Shift both tracks together, or the
  // stars come apart from the hit.
  const strike: Motion = {
    grip: { turn: "0 0, 0.1 34 out, 0.18 -62 in, 0.26 -50 out, 0.4 0", scale: "0 1 1, 0.18 1.1 0.95, 0.22 1 1" },
    stars: flash(1, { from: 0.17, to: 0.42, turn: 30 }),
  }
  /** Rises slowly and strikes fast. */
  const greatBlow: Motion = {
    grip: {
      turn: "0 0, 0.5 76 out, 0.95 84, 1.1 -62 in, 1.2 -50 out, 1.5 0",
      scale: "0 1 1, 0.95 1.25 1.25 out, 1.1 1.4 1.25, 1.5 1 1",
    },
    stars: flash(1.6, { from: 1.09, to: 1.4, turn: 30 }),
  }
  // Draws the complete hammer, since a skin replaces the whole picture of the slot. Only the head
  // depends on the colour.
  const withHead = (colour: string): Piece => [
    paper("M34 36L42 36L32 -60L24 -60Z", "#A9744F"),
    paper("M-14 -92L62 -92L62 -54L-14 -54Z", colour),
    mark("M-14 -92L0 -92L0 -54L-14 -54ZM48 -92L62 -92L62 -54L48 -54Z", tint(colour, 0.4)),
  ]
  // The joint of the grip is near the lower end of the handle, so the head travels in a wide arc.
  // The stars are shifted by the same -20 as their joint, which keeps them centred on it when they
  // turn.
  const doll = prop({
    joints: { grip: ["root", 40, 30], stars: ["root", -20, 0] },
    slots: [
      {
        name: "stars",
        piece: [paper(shift(star(8, 46, 20), -20, 0), papers.gold)],
        hidden: true,
      },
      { name: "grip", piece: withHead(hammers.wood!) },
    ],
    motions: { idle: { grip: { turn: "0 0, 0.5 4, 1 0" } }, skill1: strike, skill2: greatBlow, "*": {} },
  })
  // Each entry of hammers gives a skin, so "wood" becomes "hammer_wood". The skins change only the
  // grip and share the stars.
  const skins = Object.entries(hammers).map(([kind, colour]) => [`hammer_${kind}`, { grip: withHead(colour) }])
  return { ...doll, skins: Object.fromEntries(skins) }
}

/** The rope of a claw machine. The claw hangs on the bone of that name. */
function cable(): Doll {
  // Rope and claw turn in opposite directions, and both return to their first angle after 2.4
  // seconds.
  const sway: Motion = { claw: { turn: "0 -5, 1.2 5, 2.4 -5" }, rope: { turn: "0 2, 1.2 -2, 2.4 2" } }
  // The side is 1 or -1 and mirrors the whole path. For 1 the rope moves to x = 120 by 0.35
  // seconds, goes down 110 by 0.75, waits until 0.95, is up again at 1.4 and back at 0 by 1.9. The
  // turn runs on until 2.1, so the rope still swings out after it has stopped.
  const dive = (side: number): Motion => ({
    rope: {
      move: `0 0 0, 0.35 ${side * 120} 0 smooth, 0.75 ${side * 120} -110 in, 0.95 ${side * 120} -110, 1.4 ${side * 120} 0 out, 1.9 0 0 smooth`,
      turn: `0 0, 0.3 ${side * 8}, 0.6 0, 1.6 ${-side * 8}, 2.1 0`,
    },
    claw: { scale: "0 1 1, 0.75 1.12 0.92, 0.95 0.86 1.06 out, 1.9 1 1" },
  })
  // The claw has a joint but no picture here. The rope reaches 420 up, so at the lowest point of a
  // dive its upper end is still 310 above the origin.
  return prop({
    joints: { rope: ["root", 0, 0], claw: ["rope", 0, 0] },
    slots: [{ name: "rope", piece: [mark("M-4 -420L4 -420L4 0L-4 0Z", "#8F8098")] }],
    motions: { idle_1_1: sway, idle_2_1: sway, idle_1: dive(1), idle_2: dive(-1), "*": sway },
  })
}
