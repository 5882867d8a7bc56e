import type { AnimationEntry, Key } from "../../engine/skeleton/SkeletonFile"

/**
 * Keyframes of a bone, separated by commas: the time in seconds, the values, and the easing (see `eases`). "0 0, .2 -30
 * out, .3 60 in" leans back slowly and strikes. Angles are in degrees counter-clockwise, y points up.
 */
export interface Move {
  turn?: string
  move?: string
  /** A single value scales both axes. */
  scale?: string
  /** Opacity of the slot with this name. */
  fade?: string
  /** Attachments of the slot with this name over time; "-" shows none. */
  show?: string
}

/** Keyframes by the name of the bone; `fade` and `show` by the name of the slot. */
export type Motion = Record<string, Move>

/** Control points of the Bézier curve between two keyframes, 0 to 1. */
const eases: Record<string, readonly [number, number, number, number]> = {
  smooth: [0.4, 0, 0.6, 1],
  out: [0.1, 0.7, 0.4, 1],
  in: [0.6, 0, 0.9, 0.5],
  /** Overshoots the target, then returns to it. */
  over: [0.2, 1.3, 0.5, 1.25],
}

/** Converts motions to the format of skeleton files. Each animation is built when it is first played. */
export function animationsOf(
  motions: Record<string, Motion | (() => Motion)>,
  size: number,
): Record<string, AnimationEntry> {
  const animations: Record<string, AnimationEntry> = {}
  for (const [name, motion] of Object.entries(motions)) {
    let made: AnimationEntry | null = null
    Object.defineProperty(animations, name, {
      enumerable: true,
      get() {
        made ??= timelines(typeof motion === "function" ? motion() : motion, size)
        return made
      },
    })
  }
  return animations
}

function timelines(motion: Motion, size: number): AnimationEntry {
  const bones: AnimationEntry["bones"] = {}
  const slots: AnimationEntry["slots"] = {}
  for (const [name, { turn, move, scale, fade, show }] of Object.entries(motion)) {
    const own: Record<string, Key[]> = {}
    if (turn) own.rotate = keysOf(turn, ([value]) => ({ value }))
    if (move) own.translate = keysOf(move, ([x = 0, y = 0]) => ({ x: x * size, y: y * size }))
    if (scale) own.scale = keysOf(scale, ([x = 1, y = x]) => ({ x, y }))
    if (turn || move || scale) bones[name] = own
    if (show)
      slots[name] = {
        attachment: show.split(",").map(key => {
          const [time, piece] = key.trim().split(" ")
          return { time: Number(time), name: piece === "-" ? null : piece }
        }),
      }
    if (fade) slots[name] = { ...slots[name], alpha: keysOf(fade, ([value]) => ({ value })) }
  }
  return { bones, slots }
}

function keysOf(text: string, read: (values: number[]) => Partial<Record<"value" | "x" | "y", number>>): Key[] {
  const parts = text.split(",").map(key => key.trim().split(/\s+/))
  const keys = parts.map(([time, ...values]) => ({
    time: Number(time),
    ...read(values.filter(value => !Number.isNaN(Number(value))).map(Number)),
  }))
  return keys.map((key, i) => {
    const next = keys[i + 1]
    const ease = next ? parts[i + 1]!.at(-1)! : "line"
    if (!next || ease === "line") return key
    if (ease === "step") return { ...key, curve: "stepped" }
    const [x1, y1, x2, y2] = eases[ease] ?? eases.smooth!
    const span = next.time - key.time
    const curve = (["value", "x", "y"] as const).flatMap(part => {
      const from = key[part]
      if (from === undefined) return []
      const difference = next[part]! - from
      return [key.time + x1 * span, from + y1 * difference, key.time + x2 * span, from + y2 * difference]
    })
    return { ...key, curve }
  })
}

/** Changes the timing of an attack that strikes at 0.3 s and ends at 0.8 s. */
export function retime(motion: Motion, strike: number, end: number): Motion {
  const at = (time: number) => (time < 0.3 ? (time / 0.3) * strike : strike + ((time - 0.3) / 0.5) * (end - strike))
  const change = (text: string) =>
    text.replace(/(^|,\s*)(\d*\.?\d+)/g, (_, comma, time) => comma + at(Number(time)).toFixed(3))
  return Object.fromEntries(
    Object.entries(motion).map(([bone, move]) => [
      bone,
      Object.fromEntries(Object.entries(move).map(([kind, text]) => [kind, change(text as string)])),
    ]),
  )
}

/** Circles once per second, seen from the side. `share` is the start position, 0 to 1. */
export function orbit(share: number, across: number, up: number): Move {
  const steps = Array.from(
    { length: 13 },
    (_, step) => [(step / 12).toFixed(3), (step / 12 + share) * Math.PI * 2] as const,
  )
  const line = (read: (angle: number) => string) =>
    steps.map(([time, angle]) => `${time} ${read(angle)} line`).join(", ")
  return {
    move: line(angle => `${(Math.cos(angle) * across).toFixed(1)} ${(Math.sin(angle) * up).toFixed(1)}`),
    scale: line(angle => (1 - Math.sin(angle) * 0.25).toFixed(2)),
  }
}
