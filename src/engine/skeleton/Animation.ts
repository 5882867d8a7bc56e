import type { AnimationEntry, EventValues, Key, SkeletonFile } from "./SkeletonFile"

/** Indices into the values of a pose: these for each bone, followed by red, green, blue and opacity of each slot. */
export enum Part {
  X = 0,
  Y = 1,
  Rotation = 2,
  ScaleX = 3,
  ScaleY = 4,
  ShearX = 5,
  ShearY = 6,
  Count = 7,
}

/** The keyframes of one of those values, interpolated linearly. `at` is its index. */
interface Channel {
  at: number
  times: Float32Array
  values: Float32Array
}

/** Keyframes without interpolation. */
interface Steps<T> {
  times: Float32Array
  values: T[]
}

interface TimedEvent extends EventValues {
  time: number
  name: string
}

/** An animation of a skeleton file. Its curves are converted to linear segments when it is loaded. */
export class Animation {
  /** Seconds. */
  duration = 0
  readonly events: TimedEvent[]
  readonly #channels: Channel[] = []
  readonly #attachments: (Steps<string | null> & { slot: number })[] = []
  readonly #orders: Steps<readonly number[]> | null

  constructor(
    readonly name: string,
    entry: AnimationEntry,
    file: SkeletonFile,
  ) {
    const { bones, slots = [] } = file
    for (const [name, timelines] of Object.entries(entry.bones ?? {})) {
      const bone = bones.findIndex(bone => bone.name === name)
      if (bone < 0) continue
      for (const [kind, keys] of Object.entries(timelines))
        for (const [at, read] of boneParts[kind] ?? []) this.#add(bone * Part.Count + at, keys, read, kind)
    }
    for (const [name, timelines] of Object.entries(entry.slots ?? {})) {
      const slot = slots.findIndex(slot => slot.name === name)
      if (slot < 0) continue
      for (const [kind, keys] of Object.entries(timelines)) {
        if (kind === "attachment") this.#attachments.push({ slot, ...this.#steps(keys, key => key.name ?? null) })
        for (const [at, read] of slotParts[kind] ?? []) this.#add(bones.length * Part.Count + slot * 4 + at, keys, read)
      }
    }
    this.#orders = entry.drawOrder
      ? this.#steps(entry.drawOrder, ({ offsets = [] }) =>
          orderOf(
            slots.map(slot => slot.name),
            offsets,
          ),
        )
      : null
    this.events = (entry.events ?? []).map(event => ({ ...file.events?.[event.name], ...event, time: event.time ?? 0 }))
    for (const { time } of this.events) this.duration = Math.max(this.duration, time)
  }

  /** Writes the animated values at `time`. */
  apply(values: Float32Array, time: number): void {
    for (let i = 0; i < this.#channels.length; i++) {
      const channel = this.#channels[i]!
      values[channel.at] = valueAt(channel, time)
    }
  }

  /** Writes the names of the slots' attachments at `time`. */
  applyAttachments(names: (string | null)[], time: number): void {
    for (const { slot, times, values } of this.#attachments) {
      const at = lastUpTo(times, time)
      if (at >= 0) names[slot] = values[at]!
    }
  }

  /** The indices of the slots from back to front, or null for the default order. */
  orderAt(time: number): readonly number[] | null {
    const at = this.#orders ? lastUpTo(this.#orders.times, time) : -1
    return at < 0 ? null : this.#orders!.values[at]!
  }

  #steps<K extends { time?: number }, T>(keys: K[], read: (key: K) => T): Steps<T> {
    const times = new Float32Array(keys.map(({ time = 0 }) => time))
    this.duration = Math.max(this.duration, times.at(-1) ?? 0)
    return { times, values: keys.map(read) }
  }

  #add(at: number, keys: Key[], { value, order }: Reader, kind?: string): void {
    const rest = kind?.startsWith("scale") ? 1 : 0
    const times: number[] = []
    const values: number[] = []
    for (const [i, key] of keys.entries()) {
      const { time = 0 } = key
      const own = value(key) ?? rest
      times.push(time)
      values.push(own)
      const next = keys[i + 1]
      if (next) addCurve(times, values, key, own, next.time ?? 0, value(next) ?? rest, order)
    }
    const channel = { at, times: new Float32Array(times), values: new Float32Array(values) }
    this.duration = Math.max(this.duration, channel.times.at(-1) ?? 0)
    this.#channels.push(channel)
  }
}

/** Reads one value of a key. `order` is its position among the key's values. */
interface Reader {
  value: (key: Key) => number | undefined
  order: number
}

const only: Reader = { value: key => key.value ?? key.angle, order: 0 }
const x: Reader = { value: key => key.x, order: 0 }
const y: Reader = { value: key => key.y, order: 1 }
const shade = (order: number): Reader => ({
  value: ({ color = "ffffffff" }) => Number.parseInt(color.slice(order * 2, order * 2 + 2) || "ff", 16) / 255,
  order,
})

const boneParts: Record<string, [Part, Reader][]> = {
  rotate: [[Part.Rotation, only]],
  translate: [
    [Part.X, x],
    [Part.Y, y],
  ],
  translatex: [[Part.X, only]],
  translatey: [[Part.Y, only]],
  scale: [
    [Part.ScaleX, x],
    [Part.ScaleY, y],
  ],
  scalex: [[Part.ScaleX, only]],
  scaley: [[Part.ScaleY, only]],
  shear: [
    [Part.ShearX, x],
    [Part.ShearY, y],
  ],
  shearx: [[Part.ShearX, only]],
  sheary: [[Part.ShearY, only]],
}

const shades = (...parts: number[]): [number, Reader][] => parts.map(part => [part, shade(part)])
const slotParts: Record<string, [number, Reader][]> = {
  color: shades(0, 1, 2, 3),
  rgba: shades(0, 1, 2, 3),
  rgb: shades(0, 1, 2),
  alpha: [[3, only]],
}

/** The number of linear segments per curve. */
const segments = 8

/** Adds the points between two keys. */
function addCurve(
  times: number[],
  values: number[],
  { time = 0, curve, c2 = 0, c3 = 1, c4 = 1 }: Key,
  value: number,
  end: number,
  goal: number,
  order: number,
): void {
  if (curve === undefined) return
  if (curve === "stepped") {
    times.push(end)
    values.push(value)
    return
  }
  const span = end - time
  const way = goal - value
  const [time1, value1, time2, value2] =
    typeof curve === "number"
      ? [time + curve * span, value + c2 * way, time + c3 * span, value + c4 * way]
      : (curve.slice(order * 4, order * 4 + 4) as [number, number, number, number])
  for (let i = 1; i < segments; i++) {
    const at = i / segments
    const left = 1 - at
    const along = (from: number, first: number, second: number, to: number) =>
      left * left * left * from + 3 * left * left * at * first + 3 * left * at * at * second + at * at * at * to
    times.push(along(time, time1, time2, end))
    values.push(along(value, value1, value2, goal))
  }
}

function valueAt({ times, values }: Channel, time: number): number {
  const at = lastUpTo(times, time)
  if (at < 0) return values[0]!
  if (at === times.length - 1) return values[at]!
  const from = times[at]!
  return values[at]! + ((values[at + 1]! - values[at]!) * (time - from)) / (times[at + 1]! - from)
}

/** The index of the last key that isn't after `time`, or -1. */
function lastUpTo(times: Float32Array, time: number): number {
  let low = 0
  let high = times.length
  while (low < high) {
    const middle = (low + high) >> 1
    if (times[middle]! <= time) low = middle + 1
    else high = middle
  }
  return low - 1
}

/** Returns a draw order: the slots in `offsets` move forwards by their offset, the others fill the remaining places. */
function orderOf(names: string[], offsets: { slot: string; offset: number }[]): number[] {
  const order: number[] = new Array(names.length).fill(-1)
  const moved = new Set<number>()
  for (const { slot, offset } of offsets) {
    const index = names.indexOf(slot)
    if (index < 0) continue
    moved.add(index)
    order[index + offset] = index
  }
  let next = 0
  for (let i = 0; i < order.length; i++) {
    if (order[i]! >= 0) continue
    while (moved.has(next)) next++
    order[i] = next++
  }
  return order
}
