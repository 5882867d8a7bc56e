import { FriendAnswer, FriendListType } from "../../../../config/contract/friends"
import { FriendPage, FriendRow } from "./FriendPage"

/** Lists the received friend requests. A row stays until the server has confirmed the answer. */
export class FriendRequestView extends FriendPage {
  protected override readonly type = FriendListType.FriendRequest
  protected override readonly row = RequestRow
}

class RequestRow extends FriendRow {
  override onInit(): void {
    super.onInit()
    const answer = (v: FriendAnswer) => ISN("FriendControl").reqComfirmFriend([{ k: this.data.role_id, v }])
    this.onClick("ok_btn", () => answer(FriendAnswer.Accept))
    this.onClick("cancel_btn", () => answer(FriendAnswer.Refuse))
  }
}
