import { FriendListType } from "../FriendDefine"
import { FriendPage, FriendRow } from "./FriendPage"

const [REFUSE, ACCEPT] = [1, 2]

/** Who wants to be friends. A row stays until the server has taken the answer. */
export class FriendRequestView extends FriendPage {
  protected override readonly type = FriendListType.FriendRequest
  protected override readonly row = RequestRow
}

class RequestRow extends FriendRow {
  override onInit(): void {
    super.onInit()
    const answer = (v: number) => ISN("FriendControl").reqComfirmFriend([{ k: this.data.role_id, v }])
    this.onClick("ok_btn", () => answer(ACCEPT))
    this.onClick("cancel_btn", () => answer(REFUSE))
  }
}
