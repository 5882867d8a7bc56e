/*
 * Shows the blocked players through the shared page and lets each row lift its block.
 */
import { FriendDealType, FriendListType } from "../../../../config/contract/friends"
import { FriendPage, FriendRow } from "./FriendPage"

/** Lists the blocked players. */
export class FriendBlackView extends FriendPage {
  protected override readonly type = FriendListType.FriendBlack
  protected override readonly row = BlockedRow
}

class BlockedRow extends FriendRow {
  override onInit(): void {
    super.onInit()
    // Reads the role id at the tap, because a row can be given other data.
    this.onClick("ok_btn", () => ISN("FriendControl").reqDealFriend(FriendDealType.DelBlack, this.data.role_id))
  }
}
