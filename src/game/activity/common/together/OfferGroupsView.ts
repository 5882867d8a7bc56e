/*
 * Shows the groups that a player can join for one offer. Opening the window empties the list and
 * requests the groups, and the answer comes back as an event that fills the list. A tap on a row
 * goes to the view's `join`, which sends the request only after the player has confirmed the
 * price. Subclasses supply the event's type through `rules`.
 */
import type { GroupBuyGroup } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { GroupBuyWay } from "../../../../config/contract/groupBuys"
import { textWith } from "../../../../core/util/textWith"
import { Label } from "../../../../engine/components/Label"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { BaseView } from "../../../../ui/view/BaseView"
import { showPrice } from "../../../shared/prices"
import { ItemSlots } from "../../../shared/widgets/ItemSlots"
import { type GroupBuy, GroupBuyEventDefine, priceOf } from "./GroupBuyDefine"
import { askToPay, showGroup } from "./groups"

/** The groups that need members for an offer. Its prefab is an `OfferGroups`. */
export abstract class OfferGroupsView extends BaseView {
  declare openArgs: [offer: number]
  abstract readonly rules: GroupBuy
  list!: UIList<GroupRow>
  goods!: ItemSlots

  override onInit(): void {
    this.goods = new ItemSlots(this, this.need("offer/rewards"))
    this.list = this.addList("scroll", GroupRow)
  }

  override registerUpdateHandler(): void {
    this.addEvent(GroupBuyEventDefine.OnGroupBuyDetail, groups => this.showGroups(groups))
  }

  override onAfterOpen(): void {
    const [offer] = this.openArgs
    const row = configHalloween_group_buy.getDataByKey(offer)
    this.showGroups([])
    // `showGroups([])` has just switched this text on. It stays hidden until the answer arrives,
    // so that the empty list isn't taken for a result.
    this.need("nothing").active = false
    if (!row) return
    ISN("GroupBuys").send_24_81(this.rules.type, offer)
    this.goods.show(row.reward)
    this.need("offer/txtTogether", Label).text = textWith(Texts.ForGroupsOf, row.members)
    showPrice(this, this.need("offer/price"), ...priceOf(row))
  }

  /**
   * The window closes only once the request is sent. It stays open if the player can't afford the
   * offer.
   */
  join(group: number): void {
    askToPay(this.openArgs[0], Texts.JoinPurchaseFor, () => {
      ISN("GroupBuys").send_24_77(this.rules.type, GroupBuyWay.Join, group)
      this.close()
    })
  }

  showGroups(groups: readonly GroupBuyGroup[]): void {
    // The fullest groups come first, then the lower ids: ids 5, 9 and 3 with 1, 2 and 1 members
    // become 9, 3, 5. The copy is needed because `sort` changes its array, and this one belongs to
    // the event.
    this.list.datas = [...groups].sort((a, b) => b.role_list.length - a.role_list.length || a.id - b.id)
    this.need("nothing").active = !groups.length
  }
}

class GroupRow extends ListItem<GroupBuyGroup, OfferGroupsView> {
  override onInit(): void {
    this.onClick("btnJoin", () => this.view.join(this.data.id))
  }

  override onRender(group: GroupBuyGroup): void {
    showGroup(this.view, this.need("group"), this.view.openArgs[0], group)
  }
}
