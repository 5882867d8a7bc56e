/*
 * Builds round cartoon beasts from a name, as an animated doll, a still picture or loose parts.
 * The name leads to a kind, whose features come from `marksOf` and whose body, eyes and mouth are
 * drawn here to match each other. `figureOf` puts these pieces in order from back to front;
 * `beast` adds joints, motions and effects to them, and `beastPortrait` flattens them into one
 * piece. `beastParts` skips `figureOf` and puts a head together itself.
 */
import { papers, shade, tint, toNumber } from "../colours"
import { type Kind, kindOf } from "./beastKinds"
import { marksOf, type Place } from "./beastMarks"
import { beastMotions } from "./beastMotions"
import { dizzyJoints, dizzySlots, popJoints, popSlots } from "./common"
import { type Cut, mark, mirror, oval, type Piece, paper, pen, place, shift } from "./cuts"
import type { Doll, DollSlot } from "./doll"

/** Builds a beast: a round body with the marks of its kind, facing right. */
export function beast(name: string): Doll {
  const kind = kindOf(name)
  const { gait = "hop" } = kind
  return {
    size: 0.75,
    joints: {
      root: ["", 0, 0],
      shadow: ["root", 0, 0],
      lift: ["root", 0, 0],
      figure: ["lift", 0, 0],
      body: ["figure", 0, 0],
      tail: ["body", -34, -26],
      top: ["body", 0, -74],
      face: ["body", 16, -44],
      eyes: ["face", 16, -50],
      mouth: ["face", 18, -24],
      wings: ["body", -10, -50],
      farWing: ["body", 14, -54],
      legs: ["body", 0, 0],
      ...dizzyJoints("body", 4, -100),
      ...popJoints,
    },
    slots: [
      { name: "shadow", piece: [mark(oval(0, 3, 44, 10), papers.ink)], alpha: 0.25 },
      ...figureOf(kind),
      ...dizzySlots(4, -100),
      ...popSlots,
    ]
      .filter(({ piece }) => piece?.length)
      .concat(kind.hats ? hatSlots : []),
    skins: kind.hats && hatSkins,
    animations: beastMotions(gait),
  }
}

/** Stacked paper hats. The first skin is the uppermost hat. */
const hatColours = [papers.gold, papers.coral, papers.sky, papers.white]
/**
 * These slots have no piece, as the skins supply it. `beast` therefore adds them after it has
 * filtered out slots without a piece. Hat 1 comes last and so is painted over the lower hats.
 */
const hatSlots: DollSlot[] = ["4", "3", "2", "1"].map(skin => ({ name: `hat${skin}`, bone: "top" }))
const hatSkins = Object.fromEntries(
  hatColours.map((colour, i) => {
    // Lower hats are wider: hat 1 has its foot at -122 and a half width of 20, hat 4 has -80 and
    // 29.
    const [foot, wide] = [-122 + 14 * i, 20 + 3 * i]
    const hat = paper(
      `M${-wide} ${foot}L0 ${foot - 36}L${wide} ${foot}C8 ${foot + 6} -8 ${foot + 6} ${-wide} ${foot}Z`,
      colour,
    )
    return [`${i + 1}`, { [`hat${i + 1}`]: [hat] }]
  }),
)

/** Returns the slots from back to front. */
function figureOf(kind: Kind): DollSlot[] {
  const at = marksOf(kind)
  // Gives no slot at all for a place without marks. The bone has the place's name unless another
  // is given: `back` and `front` have no joint and move with the body.
  const slot = (name: Place, bone: string = name): DollSlot[] =>
    at(name).length ? [{ name, bone, piece: at(name) }] : []
  const wing = at("wings")
  // The far wing is the near one mirrored, and comes first so that the whole figure covers it.
  // Flippers get no far copy.
  const slots = [
    ...(wing.length && !kind.marks.includes("flippers")
      ? [{ name: "farWing", piece: wing.map(cut => ({ ...cut, d: mirror(cut.d, 2) })) }]
      : []),
    ...slot("tail"),
    ...slot("back", "body"),
    ...slot("legs"),
    ...slot("top"),
    { name: "body", piece: bodyOf(kind) },
    ...slot("front", "body"),
    ...slot("face"),
    { name: "mouth", piece: mouthOf(kind) },
    { name: "eyes", piece: eyesOf(kind) },
    ...slot("wings"),
  ]
  if (!isDim(kind.colour)) return slots
  return slots.map(slot =>
    overlaySlots.includes(slot.name) ? slot : { ...slot, piece: withPaleEdge(slot.piece!, kind.colour) },
  )
}

/** Slots on top of the body. An edge of their own would cut through the figure. */
const overlaySlots = ["front", "face", "mouth", "eyes"]

/** Whether a colour is hard to see in front of a dark landscape, as dim blues and violets are. */
function isDim(colour: string): boolean {
  // Reads the colour as 0xRRGGBB and weighs its brightness. The bat's #7A5AA0 gives 36.6 + 53.1 +
  // 17.6 = 107.3, below 110, so it is dim; the spiderling's #8F74AC gives about 130 and is not.
  // Colours with at least as much red as blue never count as dim.
  const value = toNumber(colour)
  const [red, green, blue] = [value >> 16, (value >> 8) & 255, value & 255]
  return blue > red && 0.3 * red + 0.59 * green + 0.11 * blue < 110
}

/** Adds a pale edge around a piece. */
function withPaleEdge(piece: Piece, colour: string): Piece {
  const pale = tint(colour, 0.72)
  // Strokes 8 wider than the line leave 4 visible on either side. All of them lie under the whole
  // piece, so no edge crosses a neighbouring cut. Flat marks get none.
  return [
    ...piece.filter(({ lifted, line }) => lifted || line).map(({ d, thick = 0 }) => pen(d, pale, thick + 8)),
    ...piece,
  ]
}

/** Returns a beast as a still picture; the origin is the middle of its foot. `wings` scales the wings, 0 to 1. */
export function beastPortrait(name: string, wings = 1): Piece {
  return figureOf(kindOf(name)).flatMap(({ name, piece = [] }) => {
    if (!/wing/i.test(name)) return piece
    // These are the joints `wings` and `farWing` of `beast` and must change with them. The offset
    // keeps the joint still while the wing shrinks: at 0.5, x = -10 becomes -5 and the offset adds
    // -5, which is -10 again.
    const [x, y] = name === "wings" ? [-10, -50] : [14, -54]
    return place(piece, x * (1 - wings), y * (1 - wings), wings)
  })
}

/** Returns the head, tail and wing of a beast in the style of `beast`, for figures with another body. */
export function beastParts(name: string): { colour: string; head: Piece; tail: Piece; wing: Piece } {
  // The copy forces a round body, so that eyes and mouth sit at the heights for a round head and
  // the kind itself stays unchanged.
  const kind = { ...kindOf(name), body: "round" as const }
  const at = marksOf(kind)
  return {
    colour: kind.colour,
    tail: at("tail"),
    wing: at("wings"),
    head: [
      ...at("back"),
      ...at("top"),
      ...bodyOf(kind),
      ...at("front"),
      ...at("face"),
      ...mouthOf(kind),
      ...eyesOf(kind),
    ],
  }
}

const bodies = {
  round: "M-46 -34C-52 -100 52 -100 46 -34C46 5 -46 5 -46 -34Z",
  tall: "M-38 -36C-40 -108 40 -108 38 -36C40 5 -40 5 -38 -36Z",
  flat: "M-54 -26C-56 -78 56 -78 54 -26C54 6 -54 6 -54 -26Z",
  rock: "M-46 -8L-52 -44L-34 -78L4 -88L40 -74L52 -38L44 -6L10 2L-24 2Z",
  ghost: "M-40 -40C-42 -108 44 -108 42 -40L46 2L30 -8L16 4L2 -8L-12 4L-28 -8L-46 0Z",
  drop: "M-50 -20C-48 -50 -28 -58 -12 -84C-6 -94 6 -94 12 -84C26 -58 48 -50 50 -20C50 6 -50 6 -50 -20Z",
}

function eyesOf({ eyes = "angry", body, marks, colour }: Kind): Piece {
  // Frog eyes are tested first, because they sit above the head on any body: the flat frog gets
  // -64, not -44.
  const y = marks.includes("frogEyes") ? -64 : body === "flat" ? -44 : body === "ghost" || body === "tall" ? -60 : -50
  if (eyes === "one")
    return [
      mark(oval(16, y - 4, 14, 13), "#FFE08A"),
      mark(oval(20, y - 4, 6, 8), papers.ink),
      pen(`M0 ${y - 18}L30 ${y - 14}`, papers.ink, 5),
    ]
  const ball = (x: number, width: number): Cut[] => [
    mark(oval(x, y, width, eyes === "round" ? 11 : 10), papers.white),
    mark(oval(x + 2.5, y + 1, 4.6, eyes === "round" ? 7 : 5.6), papers.ink),
    mark(oval(x + 4, y - 2, 1.6), papers.white),
  ]
  const both = [...ball(2, 8), ...ball(29, 7.5)]
  if (eyes === "angry") return [...both, pen(`M-10 ${y - 17}L8 ${y - 10}M38 ${y - 16}L23 ${y - 10}`, papers.ink, 5)]
  if (eyes === "sleepy") {
    // The curve's peak is 12 above y, while the eye reaches only 10, and the lid is 1 wider on
    // either side. It thus hides the upper half of the eye completely.
    const lid = (x: number, width: number) =>
      `M${x - width} ${y}C${x - width} ${y - 16} ${x + width} ${y - 16} ${x + width} ${y}Z`
    return [...both, mark(lid(2, 9) + lid(29, 8.5), shade(colour, 0.86))]
  }
  return both
}

function mouthOf({ mouth = "grin", colour, belly = tint(colour, 0.45), body }: Kind): Piece {
  // Only the small, grin and fangs mouths follow this shift. The others have fixed places, which
  // fit the round and rock bodies of the kinds that use them.
  const low = body === "flat" ? 6 : body === "ghost" || body === "tall" ? -12 : 0
  const at = (d: string) => shift(d, 0, low)
  if (mouth === "none") return []
  if (mouth === "beak")
    return [
      paper("M12 -40C22 -48 40 -42 52 -30C40 -28 32 -22 22 -20C14 -24 10 -32 12 -40Z", "#FFB02E"),
      mark("M13 -31C28 -34 40 -32 52 -30C40 -28 32 -22 22 -20C16 -23 13 -27 13 -31Z", "#E58E1F"),
    ]
  if (mouth === "bill")
    return [
      paper("M12 -40C24 -48 40 -42 78 -24C46 -24 32 -20 20 -20C13 -24 10 -32 12 -40Z", "#FFB02E"),
      mark("M13 -31C32 -33 50 -29 78 -24C46 -24 32 -20 20 -20C15 -23 13 -27 13 -31Z", "#E58E1F"),
    ]
  if (mouth === "small") return [pen(at("M10 -26C14 -20 22 -20 26 -26"), papers.ink, 4)]
  if (mouth === "muzzle")
    return [
      paper("M6 -38C18 -48 50 -44 62 -30C70 -14 56 -4 38 -4C18 -4 -2 -20 6 -38Z", belly),
      mark(`${oval(52, -28, 3, 4)}${oval(40, -32, 2.6, 3.6)}`, papers.ink),
      pen("M24 -14C34 -8 46 -9 54 -16", papers.ink, 3),
    ]
  if (mouth === "snout")
    return [
      mark(oval(20, -26, 20, 14), belly),
      paper("M12 -38C18 -42 26 -42 31 -38C30 -32 25 -30 21 -30C17 -30 13 -33 12 -38Z", papers.ink),
      pen("M21 -30L21 -24M10 -22C14 -17 19 -18 21 -24C23 -18 29 -17 32 -22", papers.ink, 3),
    ]
  const open = at("M-10 -26C-6 -4 42 -4 44 -26C30 -33 4 -33 -10 -26Z")
  if (mouth === "grin")
    return [paper(open, belly), mark(at("M-4 -16C2 -8 34 -8 39 -16C28 -12 8 -12 -4 -16Z"), shade(belly, 0.82))]
  return [
    paper(open, shade(colour, 0.42)),
    mark(at("M-6 -28L0 -18L6 -30ZM30 -30L36 -18L41 -27Z"), papers.white),
    mark(at("M8 -12C14 -18 26 -18 30 -12C24 -8 14 -8 8 -12Z"), papers.harm),
  ]
}

function bodyOf({ colour, belly = tint(colour, 0.4), body = "round", mouth = "grin" }: Kind): Piece {
  const light =
    body === "rock"
      ? "M-52 -44L-34 -78L4 -88L-8 -60L-30 -40Z"
      : body === "flat"
        ? "M-46 -28C-46 -46 -32 -56 -12 -58C-26 -52 -38 -42 -38 -26C-38 -20 -46 -20 -46 -28Z"
        : "M-38 -40C-40 -66 -22 -80 -2 -80C-20 -72 -30 -58 -30 -38C-30 -32 -38 -32 -38 -40Z"
  // The belly patch appears only with mouths that leave the belly's colour out; grin, snout and
  // muzzle show that colour themselves.
  return [
    paper(bodies[body], colour),
    ...(body === "drop" ? [] : [mark(light, tint(colour, 0.22))]),
    ...(["beak", "bill", "small", "fangs"].includes(mouth)
      ? [mark(body === "tall" ? oval(12, -20, 24, 16) : oval(14, -20, 28, 18), belly)]
      : []),
  ]
}
