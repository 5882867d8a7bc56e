import { registerComponent, withValues } from "../Component"
import type { Node } from "../Node"

interface ClipValues {
  /** The motion it plays when none is named. */
  clip: string
  playOnLoad: boolean
  /** The path below its node of what moves; "" the node itself. */
  target: string
}

/** How a node differs from its rest. */
interface Pose {
  x: number
  y: number
  scale: number
  angle: number
  opacity: number
}

interface Motion {
  seconds: number
  /** It goes on until it is stopped. */
  loops?: boolean
  /** What differs at a moment, 0 to 1. At 1 nothing does. */
  pose(at: number): Partial<Pose>
}

/** Moves a node by a named motion. Whatever else moves the node meanwhile keeps its effect. */
export class Clip extends withValues<ClipValues>({ clip: "drop", playOnLoad: false, target: "" }) {
  #motion: Motion | null = null
  #time = 0
  #node: Node | null = null
  #pose = rest

  /** With `sample` its first moment shows at once, not with the next frame. A name without a motion pops. */
  play(clip = this.clip, sample = false): void {
    this.stop()
    this.#motion = motions[clip] ?? motions.pop!
    this.#node = this.node.find(this.target)
    this.#time = 0
    if (sample) this.#apply({ ...rest, ...this.#motion.pose(0) })
  }

  /** Ends at rest. */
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
    // After all the steps forth and back it stands exactly where it stood.
    const exact = pose === rest ? (value: number) => Math.round(value * 1e6) / 1e6 : (value: number) => value
    node.setPosition(exact(node.x + pose.x - last.x), exact(node.y + pose.y - last.y))
    node.setScale(exact(node.scaleX * scale), exact(node.scaleY * scale))
    node.angle = exact(node.angle + pose.angle - last.angle)
    node.opacity = exact((node.opacity * pose.opacity) / last.opacity)
  }
}

/** Teaches clips a motion under a further name. */
export function addMotion(name: string, motion: Motion): void {
  motions[name] = motion
}

const rest: Pose = { x: 0, y: 0, scale: 1, angle: 0, opacity: 1 }

/** Comes in fast, goes a little too far and settles. */
function land(at: number): number {
  const left = at - 1
  return 1 + 2.70158 * left * left * left + 1.70158 * left * left
}

const motions: Record<string, Motion> = {
  /** A window laid on the table. */
  drop: { seconds: 0.2, pose: at => ({ y: 70 * (1 - land(at)), scale: 1.06 - 0.06 * land(at) }) },
  pop: { seconds: 0.25, pose: at => ({ scale: 0.6 + 0.4 * land(at) }) },
  /** Out of a box, up into the light. */
  emerge: { seconds: 0.35, pose: at => ({ y: -50 * (1 - land(at)), scale: 0.25 + 0.75 * land(at) }) },
  /** Like `emerge`, for what is rare: it grows beyond its size, and takes its time to settle. */
  triumph: {
    seconds: 0.5,
    pose: at => ({
      y: -50 * (1 - land(Math.min(1, at * 1.6))),
      scale: 0.25 + 0.75 * land(Math.min(1, at * 1.6)) + 0.3 * Math.sin(at * Math.PI) ** 2,
      angle: Math.sin(at * 19) * 9 * (1 - at),
    }),
  },
  shake: {
    seconds: 0.4,
    pose: at => ({ x: Math.sin(at * 38) * 10 * (1 - at), y: Math.cos(at * 31) * 6 * (1 - at) }),
  },
  /** A lid that jumps open. */
  open: {
    seconds: 0.5,
    pose: at => ({ angle: Math.sin(at * 25) * 8 * (1 - at), scale: 1 + 0.15 * Math.sin(at * Math.PI) }),
  },
  /** A number that rises, stays to be read and is gone. */
  float: {
    seconds: 1.2,
    pose: at => ({ y: 46 * land(Math.min(1, at * 3)) + 30 * at, opacity: Math.min(1, (1 - at) * 4) }),
  },
  /** A wheel that runs until its node is put away. */
  turn: { seconds: 2.4, loops: true, pose: at => ({ angle: -360 * at }) },
  /** A line that slides in from the side. */
  slide: { seconds: 0.25, pose: at => ({ x: -120 * (1 - land(at)), opacity: 0.1 + 0.9 * at }) },
}

declare module "../Component" {
  interface ComponentNames {
    Clip: Clip
  }
}
registerComponent("Clip", Clip)
