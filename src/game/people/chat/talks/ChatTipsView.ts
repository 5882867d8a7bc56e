import type { Messages } from "../../../../../build/generated/messages"
import type { Node } from "../../../../engine/Node"
import { BubbleView } from "../../../../ui/view/BubbleView"
import { FriendDealType, FriendDefine, Relation } from "../../friend/FriendDefine"
import type { ChatMessage } from "../ChatDefine"

/** The height of the bubble with and without the button "Befriend". */
const heights = { stranger: 248, friend: 176 }

/** Actions on the sender of a message. Hidden until the server has sent the relation between the two players. */
export class ChatTipsView extends BubbleView {
  declare openArgs: [message: ChatMessage, anchor: Node]

  override onInit(): void {
    this.#addAction("btnBlack", ({ role_id }) => ISN("FriendControl").reqDealFriend(FriendDealType.AddBlack, role_id))
    this.#addAction("addFriend", ({ role_id }) => ISN("FriendControl").reqDealFriend(FriendDealType.AddFriend, role_id))
    this.#addAction("btnInform", ({ role_id: id, name, content: evidence }) =>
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

  #addAction(button: string, act: (message: ChatMessage) => void): void {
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
