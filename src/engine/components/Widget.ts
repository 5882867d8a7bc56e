import { registerComponent, withValues } from "../Component"
import { type Node, NodeEvent } from "../Node"
import { stage } from "../stage"

interface WidgetValues {
  /** Distance to this edge of the parent. Null: not attached. Two opposite edges stretch the node. */
  left: number | null
  right: number | null
  top: number | null
  bottom: number | null
  /** Distance between the centres. Ignored if the node is attached to an edge in this direction. */
  centerX: number | null
  centerY: number | null
  /** Set this if the parent reaches to the top of the screen. `top` is then measured from below the notch. */
  belowNotch: boolean
}

/** Attaches its node to the edges or the centre of the parent, also when the parent's size changes. */
export class Widget extends withValues<WidgetValues>({
  left: null,
  right: null,
  top: null,
  bottom: null,
  centerX: null,
  centerY: null,
  belowNotch: false,
}) {
  #parent: Node | null = null

  /** Places the node immediately. */
  updateAlignment(): void {
    const { node, left, right, bottom, centerX, centerY } = this
    const top = this.top !== null && this.belowNotch ? this.top + stage.topInset : this.top
    const { parent } = node
    if (!parent) return
    const width = left !== null && right !== null ? parent.width - left - right : node.width
    const height = top !== null && bottom !== null ? parent.height - top - bottom : node.height
    node.setSize(width, height)
    const fromLeft = near(left, right, centerX, parent.width, width)
    const fromBottom = near(bottom, top, centerY, parent.height, height)
    // Mirrored nodes, such as texts in right-to-left languages, extend to the other side of their anchor.
    const anchorX = node.shownScaleX < 0 ? 1 - node.anchorX : node.anchorX
    node.setPosition(
      fromLeft === null ? node.x : fromLeft - parent.width * parent.anchorX + width * anchorX,
      fromBottom === null ? node.y : fromBottom - parent.height * parent.anchorY + height * node.anchorY,
    )
  }

  override changed(): void {
    super.changed()
    if (this.running) this.updateAlignment()
  }

  override onResize(): void {
    if (this.running) this.updateAlignment()
  }

  override onEnable(): void {
    this.#parent = this.node.parent
    this.#parent?.on(NodeEvent.SizeChanged, this.updateAlignment, this)
    this.updateAlignment()
  }

  override onDisable(): void {
    this.#parent?.off(NodeEvent.SizeChanged, this.updateAlignment, this)
    this.#parent = null
  }
}

/** Returns the distance from the parent's left or bottom edge, or null if the node isn't attached. */
function near(start: number | null, end: number | null, center: number | null, room: number, own: number) {
  if (start !== null) return start
  if (end !== null) return room - end - own
  return center === null ? null : (room - own) / 2 + center
}

declare module "../Component" {
  interface ComponentNames {
    Widget: Widget
  }
}
registerComponent("Widget", Widget)
