/*
 * Lists the friends with their affection and shows how many flowers the player has. Opening the
 * view requests the first page and empties the list; the update event then fills it from the
 * cache, and the list asks for further pages itself. Each row asks the view through `hasReward`
 * whether to show its red mark. `MarryFavorDetailView` calls `refreshView` before it closes, which
 * starts again from the first page.
 */
import type { FavorFriend } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { printLogErr } from "../../../../base/log"
import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { FLOWER } from "../../../../config/contract/marriage"
import { Label } from "../../../../engine/components/Label"
import { Sprite } from "../../../../engine/components/Sprite"
import type { UIList } from "../../../../ui/list/UIList"
import { tip } from "../../../../ui/text/tip"
import { BaseView } from "../../../../ui/view/BaseView"
import { owned } from "../../../shared/prices"
import { MarryEventDefine } from "../MarryDefine"
import { FavorFriendRow } from "./FavorFriendRow"

/** The friends in order of affection. The player can give them flowers. */
export class MarryFavorView extends BaseView {
  readonly #cache = ISN("MarryDialogDataCache")
  #list!: UIList<FlowerRow>

  override onInit(): void {
    this.#list = this.addList("friends/scroll", FlowerRow)
    this.onClick("flowers/btnBuy", () => {
      // Without friend info in the cache, no purchases count as left, and the player gets the tip
      // instead of the window.
      const left = this.#cache.GetFavorFriendInfo()?.left_times ?? 0
      if (left > 0) uiMgr.openView("MarryFlowerBuyView", FLOWER, left)
      else tip(Texts.NoMoreRosesToday)
    })
    this.onClick("flowers/btnHelp", () => {
      const [text, title, ensure] = [Texts.FavorRules, Texts.Rules, Texts.Confirm].map(GetLanguage)
      ISN("MessageView").showBoxTip({ tip: text, title, ensure, btnCnt: 1 })
    })
  }

  override registerUpdateHandler(): void {
    this.addEvent(MarryEventDefine.MARRY_FAVOR_FRIEND_INFO_UPDATE, () => {
      this.#showFriends(this.#cache.GetFavorFriendInfo()?.friend_list ?? [])
      this.#showFlowers()
    })
    // A purchase changes only the flower count, so the list keeps its rows and position.
    this.addEvent(MarryEventDefine.MARRY_FAVOR_FRIEND_BUY_FLOWER, this.#showFlowers)
  }

  override onAfterOpen(): void {
    this.refreshView()
  }

  refreshView(): void {
    // Request the first page before the list is emptied, because an empty list requests the next page.
    ISN("MarryControl").send_favor_friend_info_c2s(1)
    this.#showFriends([])
    this.#list.nextPage = () => ISN("MarryControl").requestNextFriends()
    // A missing goods row costs only the icon: the error is logged and the count below is still
    // shown.
    if (configGoods.getDataByKey(FLOWER)) this.loadGoodsIcon(this.need("flowers/imgFlower", Sprite), FLOWER)
    else printLogErr(`Goods has no row ${FLOWER}`)
    this.#showFlowers()
  }

  /** Whether a milestone reward of a friend can be claimed. */
  hasReward({ list, favor_lv, favor }: FavorFriend): boolean {
    const group = configFavorability_level.getDataByKey(favor_lv)?.level_group
    // Without friend info this map is empty, so no reward counts as claimable.
    const claims = new Map(this.#cache.GetFavorFriendInfo()?.reward_times.map(({ k, v }) => [k, v]))
    return list.some(({ k, v }) => {
      const level = configFavorability_level.getDataByKey(k)
      // Only milestones in the group of the friend's present level count. With a favor of 150, one
      // that needs 100 is reached and one that needs 200 is not.
      const isReached = level?.level_group === group && favor >= (level?.favorability ?? 0)
      // A state of 0 and a missing state both mean not claimed. The reward must also have claims
      // left, and a level without an entry has none.
      return !v && isReached && (claims.get(k) ?? 0) > 0
    })
  }

  #showFriends(friends: readonly FavorFriend[]): void {
    this.#list.datas = [...friends]
    this.need("friends/scroll").active = friends.length > 0
    this.need("friends/nodeEmpty").active = !friends.length
  }

  #showFlowers(): void {
    this.need("flowers/txtFlowers", Label).text = `${owned(FLOWER)}/${ConfigGlobal.familiarity_gift_buy_limit}`
  }
}

class FlowerRow extends FavorFriendRow<MarryFavorView> {
  protected override readonly shortensPower = true

  override onInit(): void {
    super.onInit()
    this.onClick("btnFlower", () => uiMgr.openView("MarrySendFlowerView", this.data.role_id, this.data.name))
  }

  override onRender(friend: FavorFriend, index: number): void {
    super.onRender(friend, index)
    this.need("badge/red").active = this.view.hasReward(friend)
  }
}
