import { papers } from "../colours"
import { oval, paper, shift } from "./cuts"
import type { Doll, DollSlot } from "./doll"
import { type Motion, orbit } from "./motion"

/** Slots that all figures have: the puff in which they vanish, and the stars around a stunned head. */
const puff = [
  [0, -26, 26],
  [-26, -16, 17],
  [26, -18, 18],
  [-16, -42, 16],
  [17, -44, 17],
] as const
const snips = [
  ["M-58 -40L-48 -48L-46 -36Z", papers.coral],
  ["M46 -66L58 -62L50 -52Z", papers.sky],
  ["M-34 -76L-24 -80L-24 -68Z", papers.gold],
  ["M56 -14L66 -20L66 -8Z", papers.gold],
  ["M4 -90L14 -86L4 -80Z", papers.violet],
  ["M-64 -8L-54 -12L-56 0Z", papers.go],
] as const

export const popJoints: Doll["joints"] = { pop: ["root", 0, -26], snips: ["root", 0, -30] }
export const popSlots: DollSlot[] = [
  { name: "pop", piece: puff.map(([x, y, size]) => paper(oval(x, y, size), papers.white)), hidden: true },
  { name: "snips", piece: snips.map(([d, colour]) => paper(d, colour)), hidden: true },
]

/** At `time` seconds the figure swells and vanishes in a puff of paper. `x` is its centre at that moment. */
export function pop(time: number, x = 0): Motion {
  const at = (after: number) => (time + after).toFixed(3)
  return {
    figure: {
      scale: `0 1 1, ${time} 1 1 line, ${at(0.05)} 1.12 1.12 out, ${at(0.14)} 0 0 in`,
      move: `0 0 0, ${at(0.05)} 0 0 line, ${at(0.14)} ${x} 20 in`,
    },
    shadow: { scale: `0 1 1, ${time} 1 1 line, ${at(0.14)} 0 0`, move: `0 0 0, ${time} ${x} 0` },
    pop: {
      move: `0 ${x} 0, 1 ${x} 0`,
      scale: `0 0 0, ${at(0.05)} 0.3 0.3 step, ${at(0.17)} 1.1 1.1 out, ${at(0.3)} 0.5 0.5 in`,
      fade: `0 0, ${at(0.05)} 1 step, ${at(0.2)} 1 line, ${at(0.3)} 0`,
    },
    snips: {
      move: `0 ${x} 0, ${at(0.17)} ${x} 6 line, ${at(0.3)} ${x} -12 in`,
      scale: `0 0 0, ${at(0.07)} 0.3 0.3 step, ${at(0.24)} 1.2 1.2 out, ${at(0.3)} 1.25 1.25`,
      turn: `0 0, ${at(0.07)} 0 step, ${at(0.3)} 40 out`,
      fade: `0 0, ${at(0.07)} 1 step, ${at(0.22)} 1 line, ${at(0.3)} 0`,
    },
  }
}

const star = "M0 -9L2.6 -3.2L8.8 -2.8L4 1.2L5.6 7.4L0 4L-5.6 7.4L-4 1.2L-8.8 -2.8L-2.6 -3.2Z"

/** Returns three stars over a head whose top is at x, y. */
export const dizzyJoints = (parent: string, x: number, y: number): Doll["joints"] =>
  Object.fromEntries([0, 1, 2].map(i => [`star${i}`, [parent, x, y]]))
export const dizzySlots = (x: number, y: number): DollSlot[] =>
  [0, 1, 2].map(i => ({
    name: `star${i}`,
    hidden: true,
    piece: [paper(shift(star, x, y), papers.gold)],
  }))

export const dizzy: Motion = Object.fromEntries(
  [0, 1, 2].map(i => [`star${i}`, { ...orbit(i / 3, 34, 9), fade: "0 1, 1 1" }]),
)

/** Merges motions. If several move the same bone, the last one applies. */
export function together(...motions: Motion[]): Motion {
  const all: Motion = {}
  for (const motion of motions) for (const [bone, move] of Object.entries(motion)) all[bone] = { ...all[bone], ...move }
  return all
}
