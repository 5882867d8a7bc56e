import { registerComponent, withValues } from "../Component"
import type { Node } from "../Node"

interface ClipValues {
  /** The motion that `play` uses by default. */
  clip: string
  playOnLoad: boolean
  /** Path of the node that moves; "" for the component's own node. */
  target: string
}

/** Offsets and factors relative to the node's normal state. */
interface Pose {
  x: number
  y: number
  scale: number
  angle: number
  opacity: number
}

interface Motion {
  seconds: number
  /** Repeats until it is stopped. */
  loops?: boolean
  /** Returns the pose at a point of the motion, from 0 to 1. At 1 the node must be in its normal state. */
  pose(at: number): Partial<Pose>
}

/** Animates a node with a named motion. Changes that other code makes to the node meanwhile are kept. */
export class Clip extends withValues<ClipValues>({ clip: "drop", playOnLoad: false, target: "" }) {
  #motion: Motion | null = null
  #time = 0
  #node: Node | null = null
  #pose = rest

  /**
   * Starts a motion. `sample` applies the first pose at once instead of in the next frame. Unknown names play "pop".
   */
  play(clip = this.clip, sample = false): void {
    this.stop()
    this.#motion = motions[clip] ?? motions.pop!
    this.#node = this.node.find(this.target)
    this.#time = 0
    if (sample) this.#apply({ ...rest, ...this.#motion.pose(0) })
  }

  /** Stops the motion and returns the node to its normal state. */
  stop(): void {
    this.#motion = null
    this.#apply(rest)
  }

  override onEnable(): void {
    if (this.playOnLoad) this.play()
  }

  override onDisable(): void {
    this.stop()
  }

  override update(dt: number): void {
    const motion = this.#motion
    if (!motion) return
    const at = this.#time / motion.seconds
    this.#time += dt
    if (at >= 1 && !motion.loops) this.stop()
    else this.#apply({ ...rest, ...motion.pose(at % 1) })
  }

  #apply(pose: Pose): void {
    const node = this.#node
    const last = this.#pose
    this.#pose = pose
    if (!node?.isValid || pose === last) return
    const scale = pose.scale / last.scale
    // Rounding removes the errors that add up over many steps.
    const exact = pose === rest ? (value: number) => Math.round(value * 1e6) / 1e6 : (value: number) => value
    node.setPosition(exact(node.x + pose.x - last.x), exact(node.y + pose.y - last.y))
    node.setScale(exact(node.scaleX * scale), exact(node.scaleY * scale))
    node.angle = exact(node.angle + pose.angle - last.angle)
    node.opacity = exact((node.opacity * pose.opacity) / last.opacity)
  }
}

/** Registers a motion under a name. */
export function addMotion(name: string, motion: Motion): void {
  motions[name] = motion
}

const rest: Pose = { x: 0, y: 0, scale: 1, angle: 0, opacity: 1 }

/** Easing that overshoots a little and settles at 1. */
function overshoot(at: number): number {
  const left = at - 1
  return 1 + 2.70158 * left * left * left + 1.70158 * left * left
}

const motions: Record<string, Motion> = {
  /** For windows that open. */
  drop: { seconds: 0.2, pose: at => ({ y: 70 * (1 - overshoot(at)), scale: 1.06 - 0.06 * overshoot(at) }) },
  pop: { seconds: 0.25, pose: at => ({ scale: 0.6 + 0.4 * overshoot(at) }) },
  /** For objects that come out of a box. */
  emerge: { seconds: 0.35, pose: at => ({ y: -50 * (1 - overshoot(at)), scale: 0.25 + 0.75 * overshoot(at) }) },
  /** Like `emerge`, for rare objects: larger and slower. */
  triumph: {
    seconds: 0.5,
    pose: at => ({
      y: -50 * (1 - overshoot(Math.min(1, at * 1.6))),
      scale: 0.25 + 0.75 * overshoot(Math.min(1, at * 1.6)) + 0.3 * Math.sin(at * Math.PI) ** 2,
      angle: Math.sin(at * 19) * 9 * (1 - at),
    }),
  },
  shake: {
    seconds: 0.4,
    pose: at => ({ x: Math.sin(at * 38) * 10 * (1 - at), y: Math.cos(at * 31) * 6 * (1 - at) }),
  },
  /** For lids that spring open. */
  open: {
    seconds: 0.5,
    pose: at => ({ angle: Math.sin(at * 25) * 8 * (1 - at), scale: 1 + 0.15 * Math.sin(at * Math.PI) }),
  },
  /** For numbers that rise, stay for a moment and fade out. */
  float: {
    seconds: 1.2,
    pose: at => ({ y: 46 * overshoot(Math.min(1, at * 3)) + 30 * at, opacity: Math.min(1, (1 - at) * 4) }),
  },
  /** For wheels that turn until the node is disabled. */
  turn: { seconds: 2.4, loops: true, pose: at => ({ angle: -360 * at }) },
  /** For lines that slide in from the side. */
  slide: { seconds: 0.25, pose: at => ({ x: -120 * (1 - overshoot(at)), opacity: 0.1 + 0.9 * at }) },
}

declare module "../Component" {
  interface ComponentNames {
    Clip: Clip
  }
}
registerComponent("Clip", Clip)
