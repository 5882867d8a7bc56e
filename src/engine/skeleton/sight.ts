import type { Point } from "../../base/V2"
import { cameraOf, rootOf } from "../components/Camera"
import type { Node } from "../Node"
import { stage } from "../stage"

// Reused, because these functions run for every skeleton in every frame.
const place = { x: 0, y: 0 }
const eye = { x: 0, y: 0 }
const right = { x: 0, y: 0 }
const above = { x: 0, y: 0 }

/** Whether a circle of this radius around the node's origin may be visible to its camera. */
export function isInSight(node: Node, reach: number): boolean {
  const camera = cameraOf(rootOf(node))
  if (!camera) return false
  for (let at: Node | null = node; at; at = at.parent) reach *= Math.max(Math.abs(at.scaleX), Math.abs(at.scaleY))
  node.toWorld(put(place, 0, 0))
  camera.node.toWorld(put(eye, 0, 0))
  const { orthoHeight } = camera
  return (
    Math.abs(place.y - eye.y) < orthoHeight + reach &&
    Math.abs(place.x - eye.x) < (orthoHeight * stage.width) / stage.height + reach
  )
}

/** Gives `rider` the position, rotation and scale of a bone. The skeleton on `node` can be anywhere in the scene. */
export function placeOnBone(rider: Node, node: Node, matrices: Float32Array, bone: number): void {
  const { parent } = rider
  if (!parent) return
  const at = bone * 6
  const x = matrices[at + 4]!
  const y = matrices[at + 5]!
  put(place, x, y)
  put(right, x + matrices[at]!, y + matrices[at + 2]!)
  put(above, x + matrices[at + 1]!, y + matrices[at + 3]!)
  for (const point of [place, right, above]) parent.toLocal(node.toWorld(point))
  const rightX = right.x - place.x
  const rightY = right.y - place.y
  const aboveX = above.x - place.x
  const aboveY = above.y - place.y
  const side = rightX * aboveY < rightY * aboveX ? -1 : 1
  rider.setPosition(place.x, place.y)
  rider.angle = (Math.atan2(rightY, rightX) * 180) / Math.PI
  rider.setScale(Math.hypot(rightX, rightY), Math.hypot(aboveX, aboveY) * side)
}

function put(point: Point, x: number, y: number): Point {
  point.x = x
  point.y = y
  return point
}
