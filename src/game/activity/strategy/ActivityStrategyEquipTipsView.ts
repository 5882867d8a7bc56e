import { Label } from "../../../engine/components/Label"
import type { Node } from "../../../engine/Node"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { BasePopupView } from "../../../ui/view/BasePopupView"
import { type ExtraAttribute, extrasFor } from "./rebuild"

class ExtraItem extends ListItem<ExtraAttribute, ActivityStrategyEquipTipsView> {
  override onRender({ id, attr_id }: ExtraAttribute): void {
    this.need("txtName", Label).text = configAttribute.getDataByKey(attr_id)?.name ?? ""
    this.need("imgChosen").active = id === this.view.openArgs[2]
  }

  override onTap(): void {
    this.view.choose(this.data)
  }
}

/** The height of a row with its distance to the next one. */
const ROW = 56
/** The padding of the list, and of the panel around it. */
const PADDING = 20
const MARGIN = 16

/** The extra attributes that can be chosen for a slot, in a list above its button. */
export class ActivityStrategyEquipTipsView extends BasePopupView {
  declare openArgs: [anchor: Node, location: number, own: number, other: number, slot: number]
  #list!: UIList<ExtraItem>

  override onInit(): void {
    this.#list = this.addList("panel/scroll", ExtraItem)
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    const [anchor, location, , other] = this.openArgs
    const piece = ISN("ActivityStrategyDataCache").getEquipByLocation(location)
    const panel = this.need("panel")
    const extras = extrasFor(piece?.config_id ?? 0).filter(({ id }) => id !== other)
    this.#list.height = extras.length * ROW + PADDING
    panel.height = this.#list.node.height + MARGIN
    this.#list.datas = extras
    const above = this.node.toLocal(anchor.toWorld({ x: 0, y: 0 }))
    panel.setPosition(above.x, above.y + anchor.height / 2 + panel.height / 2)
  }

  choose(extra: ExtraAttribute): void {
    uiMgr.getOpenView("ActivityStrategyEquipAttrView")?.choose(this.openArgs[4], extra)
    this.close()
  }
}
