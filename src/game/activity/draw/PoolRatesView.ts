import { ActivityType } from "../../../config/contract/activities"
import type { Row } from "../../../config/Tables"
import { Label } from "../../../engine/components/Label"
import type { Node } from "../../../engine/Node"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { goodsName } from "../../shared/goodsName"
import { CHOSEN, chanceOf, drawablePrizes } from "../common/chances"
import { EventRatesView } from "../common/EventRatesView"

/** Half the width of the space for the panel. */
const EDGE = 348

/**
 * The chances of a pool's prizes: by tier in a window, or for the artifact pool, which has no tiers, in a panel that
 * points at a button. Its prefab is a `RatesWindow` with `panel`.
 */
export abstract class PoolRatesView extends EventRatesView {
  declare openArgs: [anchor: Node, type: ActivityType]
  protected override readonly listPath = "tiers/scroll"
  plain!: UIList<PlainRow>

  override get type(): ActivityType {
    return this.openArgs[1]
  }

  override onInit(): void {
    super.onInit()
    this.plain = this.addList("panel/scroll", PlainRow)
    this.closesOn("tiers/btnClose")
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    const { type } = this
    const hasTiers = type !== ActivityType.Artifact
    this.need("imgMask").active = hasTiers
    this.need("tiers").active = hasTiers
    this.need("panel").active = !hasTiers
    const prizes = drawablePrizes(type)
    const tiers = [...this.rules.tiers.flat(), ...(this.rules.choice ? [CHOSEN] : [])]
    this.plain.datas = prizes
      .filter(({ quality }) => !tiers.includes(quality))
      .map(prize => ({ prize, share: chanceOf([prize], prizes) }))
    this.#pointAt(this.openArgs[0])
  }

  /** Moves the panel above or below a node, inside the screen. */
  #pointAt(anchor: Node): void {
    const { x, y } = this.node.toLocal(anchor.toWorld({ x: 0, y: 0 }))
    const panel = this.need("panel")
    const arrow = this.need("panel/arrow")
    const side = x < 0 ? -1 : 1
    const shift = side * Math.max(side * x + panel.width / 2 - EDGE, 0)
    const away = (anchor.height + panel.height) / 2 + arrow.height - 30
    const edge = (panel.height + arrow.height) / 2 - 18
    const isAbove = y < 0
    panel.setPosition(x - shift, isAbove ? y + away : y - away)
    arrow.setPosition(shift, isAbove ? -edge : edge)
    arrow.angle = isAbove ? 0 : 180
  }
}

interface PlainPrize {
  prize: Row<"Mount_draw">
  share: string
}

class PlainRow extends ListItem<PlainPrize> {
  override onRender({ prize, share }: PlainPrize): void {
    const [gtid = 0, count = 0] = prize.reward
    this.need("txtName", Label).text = `${goodsName(gtid)}*${count}`
    this.need("txtShare", Label).text = share
  }
}
