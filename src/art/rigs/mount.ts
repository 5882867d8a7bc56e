/*
 * Builds the figures that people ride on from the words in their names, and still pictures from
 * the same slots. Cloud, vehicle and rug words lead to a drawing in one piece that floats, other
 * names to an animal with moving legs, head and tail. Both kinds hang the riders' joints on the
 * bone "zong", so riders follow its bounce and tilt. Shapes are drawn with y pointing down, so
 * heights are negative there, while the motions count upwards.
 */
import { brown, dyes, papers, shade, tint } from "../colours"
import { colourByName, hash, pick, wordsOf } from "../names"
import { beastParts } from "./beast"
import { boxOf, mapPoints, mark, oval, type Piece, paper, pen, place, shift, turn } from "./cuts"
import type { Doll, DollSlot } from "./doll"
import { animationsOf, type Motion } from "./motion"

/**
 * Builds a mount. The game shows the figure twice, behind the riders and in front of them: "idle_2" and "run_2" show
 * the slots behind, "idle_1" and "run_1" the others. Animals have both, platforms only the back, vehicles with sides
 * only the front.
 */
export function mount(path: string): Doll {
  // Colours depend on the name, so figure and picture must use the same one.
  const name = path.replace(/^mount_/, "")
  const words = wordsOf(name)
  // The tests run in order and the first hit wins, so a name with both a cloud and a boat word
  // becomes a cloud. Cloud words match by their beginning, those of the two later lists only as a
  // whole.
  if (words.some(word => /^(cloud|fog|yun)/.test(word))) return onePiece(cloud, true, 30)
  if (words.some(word => /^(balloon|basket|ship|boat|car|cart|qiqiu)$/.test(word)))
    return onePiece(balloon(name), false, 20)
  if (words.some(word => /^(rug|carpet|board|sword|leaf|broom|disc|feijian|tan)$/.test(word)))
    return onePiece(rug(name), true, 26)
  return animal(name)
}

/** Returns a mount as a still picture. Without a rider, heads can be larger, ropes shorter and rugs raised. */
export function mountPortrait(name: string): Piece {
  const pieces = mount(name).slots.flatMap(({ name, piece = [] }) => {
    if (name === "shadow") return []
    return name === "head" ? place(piece, -46, 8, 1.45) : piece
  })
  const { width, height } = boxOf(pieces)
  // Shortens the ropes of the balloon. Points above y -130 move down by 88, so a rope end at -190
  // comes to -102, while the basket with its top at -50 stays. The limit has to lie in the gap
  // between envelope and basket, or one of them would be stretched.
  if (height > 200) return pieces.map(cut => ({ ...cut, d: mapPoints(cut.d, (x, y) => [x, y < -130 ? y + 88 : y]) }))
  return width > 3 * height ? turn(pieces, -24) : pieces
}

/** Joints for the riders' feet. Two riders stand `apart` from the middle. */
const seats = (x: number, y: number, apart: number): Doll["joints"] => ({
  juese1: ["zong", x, -y],
  juese2: ["zong", x - apart, 2 - y],
  juese3: ["zong", x + apart, 2 - y],
  juese4: ["zong", x, -y - 8],
})

const still: Motion = {
  zong: { move: "0 0 0, .8 0 -2, 1.6 0 0" },
  head: { turn: "0 0, .9 -3, 1.6 0" },
  tail: { turn: "0 -5, .4 8, .8 -5, 1.2 8, 1.6 -5" },
}

/**
 * One swing of the legs forth and back takes 0.52 s and holds two bounces of the body. The shadow
 * is smallest at 0.13 and 0.39 s, when the body is 12 up. First and last keys are equal, so the
 * cycle can repeat without a jump.
 */
const gallop: Motion = {
  zong: { move: "0 0 0, .13 0 12 out, .26 0 0 in, .39 0 12 out, .52 0 0 in", turn: "0 4, .13 0, .26 -4, .39 0, .52 4" },
  head: { turn: "0 -6, .15 5, .28 -6, .41 5, .52 -6" },
  tail: { turn: "0 -14, .13 -28, .26 -14, .39 -28, .52 -14" },
  frontLeg: { turn: "0 40, .26 -40, .52 40" },
  hindLeg: { turn: "0 -40, .26 40, .52 -40" },
  farFrontLeg: { turn: "0 -20, .26 44, .52 -20" },
  farHindLeg: { turn: "0 30, .26 -44, .52 30" },
  shadow: { scale: "0 1, .13 .88, .26 1, .39 .88, .52 1" },
}

/** Creates each animation twice, once for the slots behind the rider and once for those in front. */
function forBothSides(slots: DollSlot[], behind: string[], idle: Motion, run: Motion): Doll["animations"] {
  // Hides the slots of the other side with a key at time 0 that shows no attachment. Side 2 keeps
  // the slots listed in `behind`, side 1 the rest. An entry can serve a bone and a slot of the
  // same name, so its other keys are kept: a hidden head still turns.
  const only = (motion: Motion, side: 1 | 2): Motion => {
    // The copy is needed because the same idle motion also goes to the other side and to "*",
    // where these slots must stay visible.
    const shown = { ...motion }
    for (const { name } of slots)
      if (behind.includes(name) !== (side === 2)) shown[name] = { ...shown[name], show: "0 -" }
    return shown
  }
  return animationsOf(
    { idle_1: only(idle, 1), idle_2: only(idle, 2), run_1: only(run, 1), run_2: only(run, 2), "*": idle },
    1,
  )
}

/**
 * Draws a leg around the middle `x`, from the ground up to y -34. The joint of the leg must use
 * the same x, or the leg would swing around a point beside it.
 */
function leg(x: number, colour: string): Piece {
  return [
    paper(`M${x - 8} -34L${x + 8} -34L${x + 7} -2L${x - 7} -2Z`, colour),
    paper(`M${x - 8} -9L${x + 8} -9L${x + 11} 0L${x - 9} 0Z`, shade(colour, 0.55)),
  ]
}

/**
 * Arranges the parts of a beast around a common body. The far legs are darker and listed before
 * the body, so they appear behind it. A beast without a tail gets a round stub, and one without
 * wings has no wing slot, though the joint remains.
 */
function animal(name: string): Doll {
  const { colour, head, tail, wing } = beastParts(name)
  const cloth = pick([papers.danger, papers.blue, papers.violet, papers.coral], hash(name))
  const far = shade(colour, 0.78)
  const slots: DollSlot[] = [
    { name: "shadow", piece: [mark(oval(4, 2, 70, 11), papers.ink)], alpha: 0.25 },
    ...(wing.length ? [{ name: "wing", piece: place(wing, -14, -14, 0.9) }] : []),
    { name: "tail", piece: tail.length ? place(tail, -18, -22, 0.8) : [paper(oval(-58, -48, 9), colour)] },
    { name: "farHindLeg", piece: leg(-30, far) },
    { name: "farFrontLeg", piece: leg(36, far) },
    {
      name: "body",
      bone: "zong",
      piece: [
        paper(
          "M-54 -44C-56 -76 -28 -72 0 -68C28 -72 58 -78 58 -46C58 -20 34 -18 2 -18C-32 -18 -54 -20 -54 -44Z",
          colour,
        ),
        mark("M-46 -46C-46 -62 -30 -66 -16 -64C-30 -60 -38 -52 -38 -40Z", tint(colour, 0.22)),
        paper("M-22 -72C-8 -66 12 -66 24 -72L28 -34C12 -28 -12 -28 -26 -34Z", cloth),
        mark("M-26 -40C-12 -34 12 -34 27.5 -40L28 -34C12 -28 -12 -28 -26 -34Z", papers.gold),
      ],
    },
    { name: "hindLeg", piece: leg(-40, colour) },
    { name: "frontLeg", piece: leg(26, colour) },
    { name: "head", piece: [...place(head, 62, -48, 0.62), pen("M42 -62C52 -56 70 -54 86 -60", cloth, 4)] },
  ]
  return {
    size: 1,
    joints: {
      root: ["", 0, 0],
      shadow: ["root", 0, 0],
      zong: ["root", 0, 0],
      ...seats(0, 50, 18),
      tail: ["zong", -50, -50],
      wing: ["zong", -20, -60],
      head: ["zong", 48, -58],
      hindLeg: ["zong", -40, -32],
      frontLeg: ["zong", 26, -32],
      farHindLeg: ["zong", -30, -32],
      farFrontLeg: ["zong", 36, -32],
    },
    slots,
    animations: forBothSides(slots, ["shadow", "wing", "tail", "farHindLeg", "farFrontLeg"], still, gallop),
  }
}

const cloud: Piece = [
  paper(`${oval(-30, -38, 25)}${oval(12, -46, 31)}${oval(46, -32, 21)}`, "#DCE7F8"),
  mark("M-6 -58C0 -70 18 -74 30 -64C18 -66 6 -62 0 -52Z", papers.white),
  paper(
    "M-66 -8C-84 -10 -82 -34 -60 -32C-56 -50 -28 -50 -20 -38C-8 -50 20 -50 28 -36C48 -46 70 -34 64 -22C78 -16 72 -4 60 -6C40 4 -46 4 -66 -8Z",
    papers.white,
  ),
  mark("M-60 -14C-40 -4 40 -4 62 -14C62 -8 60 -6 58 -6C40 3 -46 3 -64 -8Z", "#BFD3F0"),
  pen("M-46 -22C-40 -30 -28 -28 -28 -20M14 -22C20 -30 34 -28 34 -19", "#BFD3F0", 4),
]

const rug = (name: string): Piece => {
  const colour = colourByName(name)
  const cloth = "M-66 -36C-44 -46 -24 -26 2 -34C26 -42 46 -42 66 -34L76 -6C54 -14 32 -14 6 -4C-20 6 -44 -12 -74 -4Z"
  return [
    pen(
      "M-68 -33L-78 -35M-70 -24L-81 -24M-73 -14L-84 -12M-75 -5L-86 -1M67 -33L77 -35M71 -24L81 -25M74 -15L85 -14M76 -7L88 -4",
      papers.gold,
      4,
    ),
    paper(shift(cloth, 0, 5), shade(colour, 0.7)),
    paper(cloth, colour),
    mark(
      "M-60 -30C-42 -38 -22 -20 3 -28C26 -36 44 -36 61 -29L67 -13C50 -19 30 -19 5 -10C-18 -2 -44 -17 -65 -11Z",
      papers.gold,
    ),
    mark(
      "M-55 -26C-40 -32 -22 -15 4 -23C26 -30 44 -30 57 -25L61 -17C48 -22 30 -23 5 -15C-18 -8 -44 -21 -59 -16Z",
      shade(colour, 0.86),
    ),
    mark("M-8 -19L4 -26L18 -20L6 -12ZM-40 -22L-32 -25L-24 -20L-34 -16ZM34 -26L42 -29L50 -24L42 -20Z", papers.white),
  ]
}

const balloon = (name: string): Piece => {
  // The hash gives a name the same colour each time. The first four dyes are left out, so the list
  // must be longer than that.
  const colour = pick(dyes.slice(4), hash(name))
  return [
    pen("M-30 -44L-50 -190M30 -44L50 -190", brown, 3),
    paper("M-67 -225C-67 -292 67 -292 67 -225C67 -197 36 -181 27 -169L-27 -169C-36 -181 -67 -197 -67 -225Z", colour),
    mark(
      "M-27 -271C-41 -241 -36 -199 -14 -169L14 -169C36 -199 41 -241 27 -271C9 -277 -9 -277 -27 -271Z",
      tint(colour, 0.55),
    ),
    mark("M-56 -228C-54 -250 -43 -261 -32 -266C-41 -252 -45 -239 -45 -225Z", "#FFFFFF55"),
    paper("M-34 -44L34 -44L28 0L-28 0Z", "#C79A6B"),
    mark("M-33 -32L33 -32L32 -26L-32 -26ZM-31 -16L31 -16L30 -10L-30 -10Z", "#A9774C"),
    paper("M-38 -50L38 -50L38 -40L-38 -40Z", brown),
  ]
}

/**
 * The height stays between 8 and 16, so the piece does not touch the ground, and the shadow
 * shrinks as the piece rises.
 */
const floating: Motion = {
  zong: { move: "0 0 8, .9 0 16, 1.8 0 8", turn: "0 -1, .9 1, 1.8 -1" },
  shadow: { scale: "0 .95, .9 .85, 1.8 .95" },
}
const gliding: Motion = {
  zong: { move: "0 0 12, .3 0 18, .6 0 12", turn: "0 -7, .3 -9, .6 -7" },
  shadow: { scale: "0 .9, .3 .84, .6 .9" },
}

/** Builds a mount in one piece, to stand on or in. */
function onePiece(piece: Piece, isBelow: boolean, height: number): Doll {
  // A piece below the riders belongs to the slots behind them, together with its shadow. Otherwise
  // the list of slots behind is empty, and "idle_2" and "run_2" show nothing.
  const slots: DollSlot[] = [
    { name: "shadow", piece: [mark(oval(0, 2, 54, 9), papers.ink)], alpha: 0.22 },
    { name: "zong", piece },
  ]
  return {
    size: 1,
    joints: { root: ["", 0, 0], shadow: ["root", 0, 0], zong: ["root", 0, 0], ...seats(0, height, 22) },
    slots,
    animations: forBothSides(slots, isBelow ? ["shadow", "zong"] : [], floating, gliding),
  }
}
