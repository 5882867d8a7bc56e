import type { Point } from "../../base/V2"
import type { Node } from "../../engine/Node"
import { EasingMethod } from "../tween/EasingMethod"
import type { BaseView } from "../view/BaseView"

interface Flight {
  count?: number
  /** The duration of each piece's flight, and the time between two starts, in seconds. */
  seconds?: number
  pause?: number
  /** The radius of the ring in which the pieces start. */
  spread?: number
  easing?: EasingMethod
  /** The node to which the pieces are added, by default the view's. */
  over?: Node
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
  { count = 1, seconds = 0.95, pause = 0.05, spread = 46, easing = EasingMethod.BACK_IN, over, onLanded }: Flight = {},
): void {
  const node = over ?? view.node
  const start = node.toLocal({ x: from.x, y: from.y })
  const end = node.toLocal(target.toWorld({ x: 0, y: 0 }))
  for (let i = 0; i < count; i++) {
    // The first piece starts in the centre, the others in a ring around it.
    const angle = i * 2.4
    const away = i ? spread : 0
    const place = { x: start.x + Math.cos(angle) * away, y: start.y + Math.sin(angle) * away }
    const id = view.addUIEffect(prefab, node, seconds + count * pause + 0.1, place)
    const move = (_: unknown, at: number) =>
      view.setUIEffect(id, { x: place.x + (end.x - place.x) * at, y: place.y + (end.y - place.y) * at })
    view
      .addTween(0, 1, seconds, move)
      .easing(easing)
      .delay(i * pause)
      .call(() => {
        view.removeUIEffect(id)
        if (i === count - 1) onLanded?.()
      })
      .start()
  }
}
