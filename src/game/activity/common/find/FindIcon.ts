/*
 * Shows the picture of one hidden target and turns a tap on it into a request with the target's
 * type and id. The key in `openArgs` selects a config row, which supplies the picture, the
 * position and the values to send.
 */
import { ActivityType } from "../../../../config/contract/activities"
import { Sprite } from "../../../../engine/components/Sprite"
import { Widget } from "../../../../engine/components/Widget"
import { BaseView } from "../../../../ui/view/BaseView"

/**
 * The first number of a target's `coordinate` in the config is compared with these values, so
 * their order must match the data.
 */
enum Anchor {
  Middle,
  TopRight,
  BottomRight,
}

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
    // `[1, 40, 20]` means 40 from the top and 20 from the right. With `Middle`, the two numbers
    // are x and y instead.
    const [anchor, a, b] = target?.coordinate ?? [Anchor.Middle, 0, 0]
    const thing = this.need("thing", Sprite)
    this.loadIcon(thing, target?.type === ActivityType.AutumnFind ? "autumn_find" : "act_find", target?.picture ?? "")
    // Offsets count from the edges of the screen.
    const edges = this.need("thing", Widget)
    edges.top = anchor === Anchor.TopRight ? a : null
    edges.bottom = anchor === Anchor.BottomRight ? a : null
    // Both corners are on the right, so the second offset has the same meaning for them.
    edges.right = anchor === Anchor.Middle ? null : b
    if (anchor === Anchor.Middle) thing.node.setPosition(a, b)
  }
}
