import { ActivityType } from "../../../../config/contract/activities"
import { Sprite } from "../../../../engine/components/Sprite"
import { Widget } from "../../../../engine/components/Widget"
import { BaseView } from "../../../../ui/view/BaseView"

const [MIDDLE, TOP_RIGHT, BOTTOM_RIGHT] = [0, 1, 2]

/** The icon of a hidden target on another screen. A tap reports it as found. */
export class FindIcon extends BaseView {
  declare openArgs: [target: number]

  override onInit(): void {
    this.onClick("thing", () => {
      const { type = 0, id = 0 } = configMoonfestival_search.getDataByKey(this.openArgs[0]) ?? {}
      ISN("EventFinds").send_24_53(type, id)
    })
  }

  override onAfterOpen(): void {
    const target = configMoonfestival_search.getDataByKey(this.openArgs[0])
    const [anchor, a, b] = target?.coordinate ?? [MIDDLE, 0, 0]
    const thing = this.need("thing", Sprite)
    this.loadIcon(thing, target?.type === ActivityType.AutumnFind ? "autumn_find" : "act_find", target?.picture ?? "")
    // Offsets count from the edges of the screen.
    const edges = this.need("thing", Widget)
    edges.top = anchor === TOP_RIGHT ? a : null
    edges.bottom = anchor === BOTTOM_RIGHT ? a : null
    edges.right = anchor === MIDDLE ? null : b
    if (anchor === MIDDLE) thing.node.setPosition(a, b)
  }
}
