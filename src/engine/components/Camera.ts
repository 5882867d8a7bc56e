import type { Point } from "../../base/V2"
import { registerComponent, withValues } from "../Component"
import { Change, markChanged } from "../changes"
import type { Node } from "../Node"
import { stage } from "../stage"

interface CameraValues {
  /** Half of the height it sees. */
  orthoHeight: number
  /** The layers whose nodes it draws. */
  layers: readonly string[]
  /** Higher ones are drawn later, over the others. */
  priority: number
}

/** A picture as it was taken: RGBA, row by row from the upper left corner. */
export interface Photo {
  readonly width: number
  readonly height: number
  readonly pixels: Uint8Array<ArrayBuffer>
}

/** What a picture is taken of: a part of a tree, around a point of it, and how high it is there. */
export interface Motif {
  readonly root: Node
  readonly center: Readonly<Point>
  readonly seen: number
}

/** Draws what lies around its node. */
export class Camera extends withValues<CameraValues>({ orthoHeight: 640, layers: ["default"], priority: 0 }) {
  /** Takes pictures where there is a screen; elsewhere they stay white. */
  static film: (motif: Motif, width: number, height: number) => Photo = (_, width, height) => ({
    ...{ width, height },
    pixels: new Uint8Array(width * height * 4).fill(255),
  })

  /** A point of the stage, such as a touch, as a point of the scene. */
  toWorld(point: Readonly<Point>): Point {
    const scale = (this.orthoHeight * 2) / stage.height
    const center = this.node.toWorld({ x: 0, y: 0 })
    return { x: center.x + point.x * scale, y: center.y + point.y * scale }
  }

  /** A point of the scene as a point of the stage. */
  toStage(point: Readonly<Point>): Point {
    const scale = stage.height / (this.orthoHeight * 2)
    const center = this.node.toWorld({ x: 0, y: 0 })
    return { x: (point.x - center.x) * scale, y: (point.y - center.y) * scale }
  }

  override onEnable(): void {
    cameras.push(this)
    cameras.sort((a, b) => a.priority - b.priority)
    this.#tellScene()
  }

  override onDisable(): void {
    cameras.splice(cameras.indexOf(this), 1)
    this.#tellScene()
  }

  /** Tells the scene that the camera sees other trees now. */
  #tellScene(): void {
    const scene = rootOf(this.node).parent
    if (scene) markChanged(scene, Change.Children)
  }
}

/** The ones that draw at present, the first at the bottom. */
const cameras: Camera[] = []

/**
 * Who sees a tree right below the scene's root: the camera in it, nobody while that is switched off, else the nearest one
 * that sees its layer.
 */
export function cameraOf(root: Node): Camera | null {
  let nearest: Camera | null = null
  let least = Number.POSITIVE_INFINITY
  for (const camera of cameras) if (rootOf(camera.node) === root) return camera
  if (root.children.some(child => child.get(Camera))) return null
  for (const camera of cameras) {
    if (!camera.layers.includes(root.layer)) continue
    const eye = camera.node.toWorld({ x: 0, y: 0 })
    const distance = Math.hypot(eye.x - root.x, eye.y - root.y)
    if (distance >= least) continue
    least = distance
    nearest = camera
  }
  return nearest
}

/** The node right below the scene's root that it hangs in. */
export function rootOf(node: Node): Node {
  let root = node
  while (root.parent?.parent) root = root.parent
  return root
}

declare module "../Component" {
  interface ComponentNames {
    Camera: Camera
  }
}
registerComponent("Camera", Camera)
