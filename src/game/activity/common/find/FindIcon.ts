import { Sprite } from "../../../../engine/components/Sprite"
import { BaseView } from "../../../../ui/view/BaseView"

const [MIDDLE, TOP_RIGHT, BOTTOM_RIGHT] = [0, 1, 2]
const [HALF_WIDTH, HALF_HEIGHT] = [360, 640]

/** Something small that hides on another screen. A tap has found it. */
export class FindIcon extends BaseView {
  declare openArgs: [target: number]

  override onInit(): void {
    this.onClick("thing", () => {
      const { type = 0, id = 0 } = configMoonfestival_search.getDataByKey(this.openArgs[0]) ?? {}
      ISN("EventFinds").send_24_53(type, id)
    })
  }

  override onAfterOpen(): void {
    const { picture = "", coordinate = [MIDDLE, 0, 0] } = configMoonfestival_search.getDataByKey(this.openArgs[0]) ?? {}
    const [anchor, a, b] = coordinate
    const thing = this.need("thing", Sprite)
    this.loadIcon(thing, "autumn_find", picture)
    const node = thing.node
    if (anchor === MIDDLE) node.setPosition(a, b)
    if (anchor === TOP_RIGHT) node.setPosition(HALF_WIDTH - b - node.width / 2, HALF_HEIGHT - a - node.height / 2)
    if (anchor === BOTTOM_RIGHT) node.setPosition(HALF_WIDTH - b - node.width / 2, a + node.height / 2 - HALF_HEIGHT)
  }
}
