import type { Messages } from "../../../../../build/generated/messages"
import type { Node } from "../../../../engine/Node"
import { BubbleView } from "../../../../ui/view/BubbleView"
import { FriendDealType, FriendDefine, Relation } from "../../friend/FriendDefine"
import type { ChatMessage } from "../ChatDefine"

/** The bubble's height with and without the offer of friendship. */
const heights = { stranger: 248, friend: 176 }

/** What can be done about whoever said something: block, report, befriend. It shows once it is known how they stand. */
export class ChatTipsView extends BubbleView {
  declare openArgs: [message: ChatMessage, anchor: Node]

  override onInit(): void {
    this.#wire("btnBlack", ({ role_id }) => ISN("FriendControl").reqDealFriend(FriendDealType.AddBlack, role_id))
    this.#wire("addFriend", ({ role_id }) => ISN("FriendControl").reqDealFriend(FriendDealType.AddFriend, role_id))
    this.#wire("btnInform", ({ role_id: id, name, content: evidence }) =>
      uiMgr.openView("InformView", { id, name, evidence }),
    )
  }

  override registerUpdateHandler(): void {
    this.addEvent(FriendDefine.roleOthersCheck, this.#onRelation)
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    this.need("view/imgBg").active = false
    ISN("FriendControl").reqOtherRoleNotice(this.openArgs[0].role_id, 0, 1)
  }

  #wire(button: string, act: (message: ChatMessage) => void): void {
    this.onClick(`view/imgBg/${button}`, () => {
      act(this.openArgs[0])
      this.close()
    })
  }

  #onRelation({ other_role_info: [other] }: Messages["role.role_others_s2c"]): void {
    const [, anchor] = this.openArgs
    if (!anchor.isValid) return
    const isFriend = other?.friend_type === Relation.Friend
    this.need("view/imgBg").active = true
    this.need("view/imgBg/addFriend").active = !isFriend
    this.pointAt(anchor, isFriend ? heights.friend : heights.stranger)
  }
}
