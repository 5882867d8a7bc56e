/*
 * Shows players to befriend, with a search and a timed refresh. `rows` picks the list: a search
 * result held in the model wins over the recommended players until `#endSearch` drops it. Requests
 * go out through `FriendControl`, and nothing here waits for a reply. Each row shows by its label
 * and colour whether its player can be asked, and checks that again at a tap.
 */
import type { FriendRoleInfo } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { FriendDealType, FriendListType, Relation } from "../../../../config/contract/friends"
import { TimeUtil } from "../../../../core/util/TimeUtil"
import { EditBox } from "../../../../engine/components/EditBox"
import { Label } from "../../../../engine/components/Label"
import { Sprite } from "../../../../engine/components/Sprite"
import { NodeEvent } from "../../../../engine/Node"
import { tip } from "../../../../ui/text/tip"
import { FriendPage, FriendRow } from "./FriendPage"

/** The button's label and the text shown at a tap, for players who can't be asked. */
const unavailable: Readonly<Record<number, readonly [label: number, refusal: number] | undefined>> = {
  [Relation.RequestSent]: [Texts.Asked, Texts.YouHaveAskedAlready],
  [Relation.Friend]: [Texts.Friend, Texts.YouAreFriendsAlready],
  [Relation.Blocked]: [Texts.Blocked, Texts.YouHaveBlockedThisPlayer],
}

/** Lists recommended players, or the results of a search. */
export class FriendRecommendView extends FriendPage {
  protected override readonly type = FriendListType.FriendRecommend
  protected override readonly row = RecommendRow

  override onInit(): void {
    super.onInit()
    this.#box.placeholder = GetLanguage_UI(Texts.ANameOrAnId)
    this.onClick("refresh_btn", () => this.#refresh())
    this.onClick("nodeSearch/btnSearch", () => ISN("FriendControl").reqFriendSearch(this.#box.text))
    this.addComponentCallbackListener(this.need("nodeSearch/EditBox"), NodeEvent.EditChanged, () => this.#showClean())
    this.pressOnReturn("nodeSearch/EditBox", "nodeSearch/btnSearch")
    this.onClick("nodeSearch/btnClean", () => {
      this.#endSearch()
      this.show()
    })
  }

  override onAfterOpen(): void {
    // Comes before the base class's work, so that the page doesn't open with the results of an
    // earlier search.
    this.#endSearch()
    super.onAfterOpen()
  }

  protected override rows(): readonly FriendRoleInfo[] {
    // An empty result still counts as a search, since only a missing list falls back to the
    // recommended players.
    return this.model.searchList ?? super.rows()
  }

  get #box(): EditBox {
    return this.need("nodeSearch/EditBox", EditBox)
  }

  #endSearch(): void {
    this.#box.text = ""
    this.model.searchList = undefined
    this.#showClean()
  }

  #showClean(): void {
    this.need("nodeSearch/btnClean").active = !!this.#box.text || !!this.model.searchList
  }

  #refresh(): void {
    // The two times are compared in server time. If the next refresh is due at 1000 and it is 940,
    // the player is told to wait 60 seconds; from 1000 on, the request is sent.
    const wait = this.model.GetLessTime() - TimeUtil.serverTime
    if (wait > 0)
      ISN("MessageView").showFlyTip(TimeUtil.formatTimeForSecond(wait) + GetLanguage(Texts.UntilYouCanLookForOthers))
    else ISN("FriendControl").reqRefreshRecommendList()
  }
}

class RecommendRow extends FriendRow {
  override onInit(): void {
    super.onInit()
    this.onClick("ok_btn", () => {
      const { type, role_id } = this.data
      const refusal = unavailable[type]?.[1]
      if (refusal) tip(refusal)
      else ISN("FriendControl").reqDealFriend(FriendDealType.AddFriend, role_id)
    })
  }

  override onRender(row: FriendRoleInfo, index: number): void {
    super.onRender(row, index)
    // Label and colour are set in both cases, so a row that is drawn again for another player
    // keeps nothing from the last one.
    const known = unavailable[row.type]
    this.need("ok_btn/Label", Label).text = GetLanguage(known?.[0] ?? Texts.Befriend)
    this.need("ok_btn", Sprite).grey = !!known
  }
}
