/*
 * Fills the comparison list with the attributes of two players. The other player's values come in
 * as the open argument, while the player's own are requested at opening and arrive with
 * ROLE_ATTR_LIST_UPDATE_VIRTUAL. The rows are built in that event's handler, so the list stays
 * empty until then.
 */
import type { KV } from "../../../../../build/generated/messages"
import { AttributeList } from "../../../../config/contract/character"
import type { Node } from "../../../../engine/Node"
import type { UIList } from "../../../../ui/list/UIList"
import { BaseView } from "../../../../ui/view/BaseView"
import { RoleEventDefine } from "../../../hero/role/RoleDefine"
import { attributeGroups } from "../../../shared/attributes/AttributeList"
import { type Pair, showPair } from "../../../shared/attributes/comparison"
import { RowGroup } from "../../../shared/attributes/RowGroup"

/** Compares the player's attributes with those of another player. */
export class FriendAttrCompareView extends BaseView {
  declare openArgs: [attributes: readonly KV[]]
  #list!: UIList<PairGroup>

  override onInit(): void {
    this.#list = this.addList("scroll", PairGroup)
  }

  override registerUpdateHandler(): void {
    this.addEvent(RoleEventDefine.ROLE_ATTR_LIST_UPDATE_VIRTUAL, this.#show)
  }

  override onAfterOpen(): void {
    // Removes the rows of an earlier opening, which may belong to another player.
    this.#list.datas = []
    roleControl.send_3_7(AttributeList.Shown)
  }

  #show(own: readonly KV[]): void {
    // An attribute that one side lacks counts as 0, so every id of a group gets a row. If an id
    // comes twice, the later value wins.
    const [mine, theirs] = [own, this.openArgs[0]].map(list => new Map(list.map(({ k, v }) => [k, v])))
    this.#list.datas = attributeGroups.map(([title, ids]) => ({
      title: GetLanguage(title),
      rows: ids.map(id => ({ id, me_val: mine!.get(id) ?? 0, other_val: theirs!.get(id) ?? 0 })),
    }))
  }
}

class PairGroup extends RowGroup<Pair> {
  protected override fill(node: Node, pair: Pair): void {
    showPair(node, configAttribute.getDataByKey(pair.id)?.name ?? "", pair)
  }
}
