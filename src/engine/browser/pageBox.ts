import { cameraOf, rootOf } from "../components/Camera"
import type { Node } from "../Node"
import { stage } from "../stage"

/** Returns the CSS position and size of a node's box, and the number of CSS pixels per unit. */
export function pageBox(canvas: HTMLCanvasElement, node: Node) {
  const scale = canvas.clientWidth / stage.width
  const corner = node.toWorld({ x: -node.width * node.anchorX, y: node.height * (1 - node.anchorY) })
  const { x, y } = cameraOf(rootOf(node))?.toStage(corner) ?? corner
  const { left, top } = canvas.getBoundingClientRect()
  return {
    scale,
    left: `${left + (x + stage.width / 2) * scale}px`,
    top: `${top + (stage.height / 2 - y) * scale}px`,
    width: `${node.width * scale}px`,
    height: `${node.height * scale}px`,
  }
}
