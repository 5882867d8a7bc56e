import type { Point } from "../../base/V2"
import type { Node } from "../../engine/Node"
import { EasingMethod } from "../tween/EasingMethod"
import type { BaseView } from "../view/BaseView"

const DURATION = 0.95
/** The radius of the ring in which the pieces start. */
const SPREAD = 46
const PAUSE = 0.05

interface Flight {
  count?: number
  easing?: EasingMethod
  onLanded?: () => void
}

/**
 * Shows rewards that fly to a node: `count` instances of a prefab, starting at a position in world coordinates.
 * `onLanded` runs when the last one has arrived.
 */
export function flyTo(
  view: BaseView,
  prefab: string,
  from: Readonly<Point>,
  target: Node,
  { count = 1, easing = EasingMethod.BACK_IN, onLanded }: Flight = {},
): void {
  const { node } = view
  const start = node.toLocal({ x: from.x, y: from.y })
  const end = node.toLocal(target.toWorld({ x: 0, y: 0 }))
  for (let i = 0; i < count; i++) {
    // The first piece starts in the centre, the others in a ring around it.
    const angle = i * 2.4
    const away = i ? SPREAD : 0
    const place = { x: start.x + Math.cos(angle) * away, y: start.y + Math.sin(angle) * away }
    const id = view.addUIEffect(prefab, node, DURATION + count * PAUSE + 0.1, place)
    const move = (_: unknown, at: number) =>
      view.setUIEffect(id, { x: place.x + (end.x - place.x) * at, y: place.y + (end.y - place.y) * at })
    view
      .addTween(0, 1, DURATION, move)
      .easing(easing)
      .delay(i * PAUSE)
      .call(() => {
        view.removeUIEffect(id)
        if (i === count - 1) onLanded?.()
      })
      .start()
  }
}
