/*
 * Lists the offers of one event's group purchase, with the player's resources and the time left.
 * Opening the window requests the state and draws what `GroupBuys` already holds; each
 * `OnGroupBuyInfo` then redraws the list and the time from the same store. A row has two looks:
 * with a group it shows the members and the buttons to share or leave, without one it shows the
 * price. Buying is handed to `choose` from `rules`, which subclasses supply.
 */
import type { GroupBuyBundle } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { ItemIdDefine } from "../../../../config/contract/goods"
import { StringUtil } from "../../../../core/util/StringUtil"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { textWith } from "../../../../core/util/textWith"
import { Label } from "../../../../engine/components/Label"
import { Sprite } from "../../../../engine/components/Sprite"
import { ListItem } from "../../../../ui/list/ListItem"
import type { UIList } from "../../../../ui/list/UIList"
import { tip } from "../../../../ui/text/tip"
import { BaseView } from "../../../../ui/view/BaseView"
import { BagEventDefine } from "../../../hero/bag/BagDefine"
import { RoleEventDefine } from "../../../hero/role/RoleDefine"
import { confirm } from "../../../shared/message/confirm"
import { ItemSlots } from "../../../shared/widgets/ItemSlots"
import { ResItems } from "../../../shared/widgets/ResItems"
import { runClock, WINDOW_CLOCK } from "../clock"
import { coinsOf } from "../goShopping"
import { type GroupBuy, GroupBuyEventDefine, priceOf } from "./GroupBuyDefine"
import { showGroup } from "./groups"

/** The offers of a group purchase. Its prefab is an `OfferWindow`. */
export abstract class OfferListView extends BaseView {
  abstract readonly rules: GroupBuy
  list!: UIList<OfferRow>
  purse!: ResItems

  override onInit(): void {
    const { type } = this.rules
    // `find` instead of `need`, because an `OfferWindow` has the help button and the rules text
    // only if it was built with `rules`.
    if (this.node.find("btnHelp")) this.onClick("btnHelp", () => ISN("ActivityDataCache").ShowSysTips(type))
    const rules = this.node.find("txtRules")?.get(Label)
    if (rules) rules.text = GetLanguage(ISN("ActivityDataCache").rulesOf(type) ?? 0)
    this.list = this.addList("scroll", OfferRow)
    this.purse = new ResItems(this)
    this.purse.init(coinsOf([ItemIdDefine.Diamond, ItemIdDefine.FakeRechare]))
  }

  override registerUpdateHandler(): void {
    this.addEvent(GroupBuyEventDefine.OnGroupBuyInfo, () => {
      // Written at once because the end of the sale may have come with this very event. The label
      // was empty before.
      this.need(WINDOW_CLOCK, Label).text = this.timeLeft()
      this.show()
    })
    this.addEvent(BagEventDefine.GOODS_INFO_UPDATE, () => this.purse.update())
    this.addEvent(RoleEventDefine.ROLE_RES_UPDATE, () => this.purse.update())
  }

  override onAfterOpen(): void {
    const { type } = this.rules
    this.purse.update()
    // The answer comes later, so the `show` below works with the state from an earlier visit, or
    // with an empty list.
    ISN("GroupBuys").send_24_75(type)
    runClock(this, () => this.timeLeft(), WINDOW_CLOCK)
    this.show()
  }

  /** Empty until the server has sent the end of the sale. */
  timeLeft(): string {
    const { end_time } = ISN("GroupBuys").infoOf(this.rules.type)
    // 0 is the value that `infoOf` fills in before an answer. Without this check the window would
    // open with the text that time is up.
    if (!end_time) return ""
    const left = end_time - TimeUtil.serverTime
    return left > 0
      ? `${GetLanguage(Texts.ItEndsIn)} ${TimeUtil.formatTimeStringForSecond(left)}`
      : GetLanguage(Texts.TimeIsUp)
  }

  show(): void {
    const { end_time, bundle_list } = ISN("GroupBuys").infoOf(this.rules.type)
    // Offers without a row in the table are dropped here, since `OfferRow.onRender` relies on
    // finding one.
    this.list.datas = [...bundle_list.values()]
      .filter(({ cfg_id }) => configHalloween_group_buy.getDataByKey(cfg_id))
      .sort((a, b) => a.cfg_id - b.cfg_id)
    // An end of 0 means that no answer has come yet, so an empty list says nothing about the
    // offers.
    this.need("nothing").active = end_time > 0 && !this.list.datas.length
  }
}

class OfferRow extends ListItem<GroupBuyBundle, OfferListView> {
  #goods!: ItemSlots

  override onInit(): void {
    // `choose` is taken out of its object and called on its own, so an implementation can't rely
    // on `this` being the rules.
    const { type, choose } = this.view.rules
    this.#goods = new ItemSlots(this.view, this.need("rewards"))
    this.onClick("btnBuy", () => {
      if (this.data.remain_cnt) choose(this.data.cfg_id)
      else tip(Texts.SoldOut)
    })
    this.onClick("btnShare", () => ISN("GroupBuys").send_24_79(type, this.#group))
    this.onClick("btnQuit", () =>
      confirm(GetLanguage(Texts.LeavePurchaseGroup), () => ISN("GroupBuys").send_24_78(type, this.#group)),
    )
  }

  override onRender({ cfg_id, remain_cnt, group_buy_info: group }: GroupBuyBundle): void {
    const row = configHalloween_group_buy.getDataByKey(cfg_id)!
    this.need("txtName", Label).text = textWith(Texts.PurchaseGroupMembers, row.name, remain_cnt, row.times)
    this.#goods.show(row.reward)
    // The two sets of parts share the same places on the card, so exactly one of them is active at
    // a time.
    for (const name of ["group", "btnShare", "btnQuit"]) this.need(name).active = !!group
    for (const name of ["btnBuy", "txtTogether"]) this.need(name).active = !group
    // A player who is in a group sees its members even if no purchases remain, because the mark
    // would cover the heads.
    this.need("soldOut").active = !group && !remain_cnt
    this.need("soldOut/txtSoldOut", Label).text = GetLanguage(Texts.SoldOut)
    if (group) {
      showGroup(this.view, this.need("group"), cfg_id, group)
      // The rest fills parts that are hidden while there is a group.
      return
    }
    this.need("txtTogether", Label).text = textWith(Texts.ForGroupsOf, row.members)
    const [gtid, count] = priceOf(row)
    this.view.loadGoodsIcon(this.need("btnBuy/imgIcon", Sprite), gtid)
    this.need("btnBuy/Label", Label).text = StringUtil.GetNumString(count)
  }

  /**
   * Read at the moment of use, so a confirmed tap sends the id that the row holds by then. 0 if
   * there is no group, when both buttons that use it are hidden.
   */
  get #group(): number {
    return this.data.group_buy_info?.id ?? 0
  }
}
