import type { KV } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import type { Row } from "../../../config/Tables"
import { Label } from "../../../engine/components/Label"
import type { Node } from "../../../engine/Node"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { attributeAmount } from "../attributeAmount"
import { attributeText } from "./attributeText"
import { RowGroup } from "./RowGroup"

/** Ids of the listed attributes, in groups with the text ids of their titles. */
export const attributeGroups = [
  [Texts.BasicAttributes, ConfigGlobal.base_attr],
  [Texts.AdvancedAttributes, ConfigGlobal.advanced_attr],
  [Texts.TotalAttributes, ConfigGlobal.finally_attr],
] as const

/** Lists a character's attributes, which are requested on each opening. Its prefab is an `AttributeWindow`. */
export abstract class AttributeList extends BaseView {
  /** The last received values, by attribute id. */
  readonly values = new Map<number, number>()
  #list!: UIList<AttributeGroup>

  override onInit(): void {
    this.#list = this.addList("scroll", AttributeGroup)
  }

  protected show(list: readonly KV[]): void {
    for (const { k, v } of list) this.values.set(k, v)
    this.#list.datas = attributeGroups.map(([title, ids]) => ({
      title: GetLanguage(title),
      rows: ids.flatMap(id => configAttribute.getDataByKey(id) ?? []),
    }))
  }
}

class AttributeGroup extends RowGroup<Row<"Attribute">, AttributeList> {
  protected override fill(node: Node, row: Row<"Attribute">): void {
    need(node, "txtName", Label).text = row.name
    need(node, "txtValue", Label).text = attributeText(row.show_type, attributeAmount(row.id, this.view.values))
  }
}
