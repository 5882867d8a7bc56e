import type { Messages } from "../../../../../build/generated/messages"
import type { Node } from "../../../../engine/Node"
import { BasePopupView } from "../../../../ui/view/BasePopupView"
import { FriendDealType, FriendDefine, Relation } from "../../friend/FriendDefine"
import type { ChatMessage } from "../ChatDefine"

/** The bubble's width with and without the offer of friendship. */
const widths = { stranger: 200, friend: 145 }

/** What can be done about whoever said something: block, report, befriend. It shows once it is known how they stand. */
export class ChatTipsView extends BasePopupView {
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
    this.need("view/imgBg/imgArr").width = isFriend ? widths.friend : widths.stranger
    const { x, y } = this.node.toLocal(anchor.toWorld({ x: 0, y: 0 }))
    this.need("view").setPosition(x, y)
  }
}
