import type { Piece } from "../rigs/cuts"
import type { Doll } from "../rigs/doll"
import { animationsOf, type Motion, type Move } from "../rigs/motion"

/** An animated piece. It is drawn around its own origin and placed at `at`; y points up. */
export interface Part extends Move {
  piece: Piece
  at?: readonly [x: number, y: number]
  /** Additive blending. */
  glow?: boolean
  alpha?: number
}

export interface Effect {
  parts: Part[]
  /** Repeats until it is removed. Other effects end by themselves and are invisible afterwards. */
  loops?: boolean
}

/** Converts an effect to a figure. `colours` are recoloured copies, by the animation that shows each. */
export function effectDoll({ parts }: Effect, size = 1, colours: Record<string, Effect> = {}): Doll {
  const motion = (show?: string): Motion =>
    Object.fromEntries(
      parts.map(({ piece: _, at, glow, alpha, ...move }, i) => [
        `p${i}`,
        { ...move, ...(show && { show: `0 ${show}` }) },
      ]),
    )
  const names = Object.keys(colours)
  const motions = { "*": motion(), ...Object.fromEntries(names.map(name => [name, motion(name)])) }
  return {
    size,
    detail: 1,
    joints: {
      root: ["", 0, 0],
      ...Object.fromEntries(parts.map(({ at: [x, y] = [0, 0] }, i) => [`p${i}`, ["root", x, -y] as const])),
    },
    slots: parts.map(({ piece, glow, alpha }, i) => ({
      name: `p${i}`,
      piece,
      glow,
      alpha,
      lean: 0,
      others: Object.fromEntries(Object.entries(colours).map(([name, effect]) => [name, effect.parts[i]!.piece])),
    })),
    animations: animationsOf(motions, size),
  }
}

export const times = <T>(count: number, make: (i: number) => T): T[] => Array.from({ length: count }, (_, i) => make(i))

const round = (value: number) => +value.toFixed(3)

/** Moves a piece outwards. `turn` is the direction in turns from the right, `fall` how far it drops. */
export function fly(turn: number, far: number, { from = 0, to = 0.5, fall = 0, spin = 200, grow = 1 } = {}): Move {
  const x = round(Math.cos(turn * Math.PI * 2) * far)
  const y = round(Math.sin(turn * Math.PI * 2) * far)
  const half = round(from + (to - from) * 0.5)
  return {
    move: `0 0 0, ${from} 0 0 line, ${half} ${x * 0.8} ${y * 0.85} out, ${to} ${x} ${y - fall} in`,
    turn: `0 0, ${from} 0 line, ${to} ${spin} out`,
    scale: `0 0, ${from} 0.2 step, ${round(from + 0.08)} ${grow} out, ${half} ${grow}, ${to} ${grow * 0.3} in`,
    fade: `0 0, ${from} 1 step, ${to} 1 line, ${round(to + 0.01)} 0 step`,
  }
}

/** Grows from nothing to full size, stays for a moment and disappears. */
export function flash(grown: number, { from = 0, to = 0.35, turn = 0 } = {}): Move {
  const top = round(from + (to - from) * 0.4)
  return {
    scale: `0 0, ${from} ${grown * 0.2} step, ${top} ${grown} out, ${to} ${grown * 1.15} line`,
    turn: `0 0, ${from} 0 step, ${to} ${turn} out`,
    fade: `0 0, ${from} 1 step, ${top} 1 line, ${to} 0`,
  }
}

/** Rises repeatedly while fading in and out. `phase` (0 to 1) offsets the start within the cycle. */
export function rise(height: number, phase: number, { seconds = 1, sway = 8, grow = 1 } = {}): Move {
  // Jumps back to the start while invisible.
  const turn = 1 - phase
  const keys = [0, 0.2, 0.4, 0.6, 0.8, 1]
    .filter(time => Math.abs(time - turn) > 0.01)
    .map(time => [time, (time + phase) % 1] as const)
  keys.push([turn - 0.001, 1], [turn, 0])
  keys.sort(([a], [b]) => a - b)
  const line = (read: (progress: number) => string | number) =>
    keys.map(([time, progress]) => `${round(time * seconds)} ${read(progress)} line`).join(", ")
  return {
    move: line(progress => `${round(Math.sin(progress * 6.28) * sway)} ${round(progress * height)}`),
    scale: line(progress => round(grow * (1 - progress * 0.4))),
    fade: line(progress => round(Math.min(1, progress * 5, (1 - progress) * 3))),
  }
}
