/*
 * Fills the attribute rows and the power of a player's card. It derives the profile from its own
 * open arguments at each opening, so the parent has to activate it anew for another player. The
 * main attributes come from the global configuration, and their order decides which row each one
 * gets.
 */
import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { StringUtil } from "../../../../core/util/StringUtil"
import { Label } from "../../../../engine/components/Label"
import { BaseSubView } from "../../../../ui/view/BaseSubView"
import { need } from "../../../../ui/view/need"
import { attributeText } from "../../../shared/attributes/attributeText"
import { type PlayerCardArgs, profileOf } from "../../../shared/profile"

/** Some attributes are shown with the value of their total: its id by the attribute's id. */
const totals: Readonly<Record<number, number>> = { 1001: 1, 1002: 2, 1003: 3, 1024: 24 }

/** Another player's attributes and power. */
export class RoleOtherAttrView extends BaseSubView {
  declare openArgs: PlayerCardArgs

  override onInit(): void {
    this.onClick("btnAttrDetail", () => uiMgr.openView("RoleAttrCompareView", ...this.openArgs))
  }

  override onAfterOpen(): void {
    // Without a profile the rows are still drawn, with zeros.
    const { attributes = [], power = 0 } = profileOf(this.openArgs) ?? {}
    const values = new Map(attributes.map(({ k, v }) => [k, v]))
    for (const [i, id] of ConfigGlobal.main_attr.entries()) {
      // Rows are numbered from 1. The card's prefab has ten, so main_attr may hold at most ten
      // ids.
      const row = this.need(`attrParent/attrItem${i + 1}`)
      // The name stays that of the attribute, but the value and its format come from the total:
      // the row for 1001 shows the name of 1001 and the value of 1. An id without an entry stands
      // for itself.
      const shown = totals[id] ?? id
      need(row, "txtName", Label).text = configAttribute.getDataByKey(id)?.name ?? ""
      need(row, "txtValue", Label).text = attributeText(
        configAttribute.getDataByKey(shown)?.show_type,
        values.get(shown) ?? 0,
      )
    }
    this.need("power/txtPower", Label).text = StringUtil.GetNumString(power)
  }
}
