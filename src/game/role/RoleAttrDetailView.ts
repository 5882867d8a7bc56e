import type { KV } from "../../../build/generated/messages"
import { ConfigGlobal } from "../../config/ConfigGlobal"
import type { Row } from "../../config/Tables"
import { Label } from "../../engine/Label"
import type { Node } from "../../engine/Node"
import { ScrollView } from "../../engine/ScrollView"
import type { UIList } from "../../ui/list/UIList"
import { BaseView } from "../../ui/view/BaseView"
import { need } from "../../ui/view/need"
import { attributeText } from "./attributeText"
import { RoleEventDefine } from "./RoleDefine"
import { RowGroup } from "./RowGroup"

const HELP = 999100416
/** Totals have the ids of their attributes less this. */
const TOTALS_BELOW = 1000
/** The share by which a total exceeds its base. */
const SHARE = 3
const PERCENTAGE = 2

const groups = [
  [200103, ConfigGlobal.base_attr],
  [200104, ConfigGlobal.advanced_attr],
  [200105, ConfigGlobal.finally_attr],
] as const

/** All that the hero has, as the server reckons it each time the window opens. */
export class RoleAttrDetailView extends BaseView {
  /** What the server told last of each attribute. */
  readonly #values = new Map<number, number>()
  #list!: UIList<AttributeGroup>

  override onInit(): void {
    this.#list = this.addUIList(this.need("scroll", ScrollView), AttributeGroup)
    this.closesOn("btnClose", "imgMask")
    this.onClick("btnHelp", () => uiMgr.openView("CommonScrollTipsView", GetLanguage(HELP)))
  }

  override registerUpdateHandler(): void {
    this.addEvent(RoleEventDefine.ROLE_ATTR_LIST_UPDATE_VIRTUAL, this.#show)
  }

  override onAfterOpen(): void {
    roleControl.send_3_7(1)
  }

  /** An attribute's own value, or for shares without one what its total has over its base. */
  amountOf({ id, type, group, show_type }: Row<"Attribute">): number {
    const value = this.#values.get(id) ?? 0
    if (value || type !== SHARE || !group) return value
    const base = this.#values.get(group) ?? 0
    const total = this.#values.get(group - TOTALS_BELOW) ?? 0
    if (!base) return 0
    return ((total - base) / base) * (show_type === PERCENTAGE ? 10000 : 1)
  }

  #show(list: readonly KV[]): void {
    for (const { k, v } of list) this.#values.set(k, v)
    this.#list.datas = groups.map(([title, ids]) => ({
      title: GetLanguage(title),
      rows: ids.flatMap(id => configAttribute.getDataByKey(id) ?? []),
    }))
  }
}

class AttributeGroup extends RowGroup<Row<"Attribute">, RoleAttrDetailView> {
  protected override fill(node: Node, row: Row<"Attribute">): void {
    need(node, "txtName", Label).text = row.name
    need(node, "txtValue", Label).text = attributeText(row.show_type, this.view.amountOf(row))
  }
}
