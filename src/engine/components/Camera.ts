import type { Point } from "../../base/V2"
import { registerComponent, withValues } from "../Component"
import { Change, markChanged } from "../changes"
import type { Node } from "../Node"
import { stage } from "../stage"

interface CameraValues {
  /** Half of the visible height. */
  orthoHeight: number
  /** The layers that the camera draws. */
  layers: readonly string[]
  /** Cameras with a higher priority draw later, over the others. */
  priority: number
}

/** The pixels of a screenshot: RGBA, in rows from the top left corner. */
export interface Photo {
  readonly width: number
  readonly height: number
  readonly pixels: Uint8Array<ArrayBuffer>
}

/** What a screenshot shows: a subtree, the point of it in the centre, and the visible height. */
export interface PictureArea {
  readonly root: Node
  readonly center: Readonly<Point>
  readonly seen: number
}

/** Draws the area around its node. */
export class Camera extends withValues<CameraValues>({ orthoHeight: 640, layers: ["default"], priority: 0 }) {
  /** Takes a screenshot. When headless, the picture is white. */
  static takePicture: (motif: PictureArea, width: number, height: number) => Photo = (_, width, height) => ({
    width,
    height,
    pixels: new Uint8Array(width * height * 4).fill(255),
  })

  /** Converts a point of the stage, such as a touch, to the scene's space. */
  toWorld(point: Readonly<Point>): Point {
    const scale = (this.orthoHeight * 2) / stage.height
    const center = this.node.toWorld({ x: 0, y: 0 })
    return { x: center.x + point.x * scale, y: center.y + point.y * scale }
  }

  /** Converts a point of the scene's space to the stage. */
  toStage(point: Readonly<Point>): Point {
    const scale = stage.height / (this.orthoHeight * 2)
    const center = this.node.toWorld({ x: 0, y: 0 })
    return { x: (point.x - center.x) * scale, y: (point.y - center.y) * scale }
  }

  override onEnable(): void {
    cameras.push(this)
    cameras.sort((a, b) => a.priority - b.priority)
    this.#markScene()
  }

  override onDisable(): void {
    cameras.splice(cameras.indexOf(this), 1)
    this.#markScene()
  }

  /** Marks the scene as changed, because the camera may draw other subtrees now. */
  #markScene(): void {
    const scene = rootOf(this.node).parent
    if (scene) markChanged(scene, Change.Children)
  }
}

/** The enabled cameras by priority, lowest first. */
const cameras: Camera[] = []

/**
 * Returns the camera that draws a child of the scene root: the one inside that subtree (null while it is disabled),
 * else the nearest camera that draws its layer.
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

/** Returns the ancestor of a node (or the node itself) that is a child of the scene root. */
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
