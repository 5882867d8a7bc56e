/*
 * Shows one attribute of two players as a total and a row for each line that `breakDown` returns.
 * All data comes from the opening arguments, so the view sends no request: the pair names the
 * attribute and holds fallback totals, and the reply holds the lists by which totals and lines are
 * found.
 */
import type { Messages } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { Label } from "../../../engine/components/Label"
import type { Node } from "../../../engine/Node"
import type { UIList } from "../../../ui/list/UIList"
import { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { type Pair, showPair } from "../../shared/attributes/comparison"
import { RowGroup } from "../../shared/attributes/RowGroup"
import { breakDown, type Line } from "./breakdown"

/** Shows the sources of an attribute for two players. */
export class RoleAttrCompareTipsView extends BaseView {
  declare openArgs: [player: number, pair: Pair | undefined, reply: Messages["role.role_sp_cmp_s2c"], name?: string]
  #list!: UIList<LineGroup>

  override onInit(): void {
    this.#list = this.addList("scroll", LineGroup)
  }

  override onAfterOpen(): void {
    // Starts at the top, whatever position the list had before.
    this.#list.scrollTo(0, 0)
    const [, pair, reply, name = ""] = this.openArgs
    this.need("names/txtMe", Label).text = ISN("RoleDataCache").GetRoleName()
    this.need("names/txtOther", Label).text = name
    if (!pair) return
    // If an id is repeated, its last entry wins. A missing id gives undefined, so `??` below falls
    // back to the pair, while a received 0 is kept.
    const of = (list: readonly { k: number; v: number }[]) => list.findLast(({ k }) => k === pair.id)?.v
    const total = {
      id: pair.id,
      me_val: of(reply.my_attr) ?? pair.me_val,
      other_val: of(reply.target_attr) ?? pair.other_val,
    }
    showPair(this.need("total/item"), configAttribute.getDataByKey(pair.id)?.name ?? "", total)
    this.#list.datas = [{ title: "", rows: breakDown(pair.id, reply) }]
  }
}

class LineGroup extends RowGroup<Line, RoleAttrCompareTipsView> {
  protected override fill(node: Node, line: Line): void {
    // The line without a source is the sum: it takes the attribute's own name and shows the node
    // `head`.
    const isTotal = !line.source
    const name = isTotal
      ? `${configAttribute.getDataByKey(line.id)?.name ?? ""}  ${GetLanguage(Texts.SumOfSources)}`
      : (configAttr_source.getDataByKey(line.source)?.name ?? "")
    need(node, "head").active = isTotal
    showPair(node, name, line)
  }
}
