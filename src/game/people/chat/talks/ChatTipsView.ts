import type { Messages } from "../../../../../build/generated/messages"
import { Texts } from "../../../../../build/generated/texts"
import { FriendDealType, Relation } from "../../../../config/contract/friends"
import { LabelUtil } from "../../../../core/util/LabelUtil"
import { Label } from "../../../../engine/components/Label"
import type { Node } from "../../../../engine/Node"
import { BasePopupView } from "../../../../ui/view/BasePopupView"
import { confirm } from "../../../shared/message/confirm"
import { FriendDefine } from "../../friend/FriendDefine"
import type { ChatMessage } from "../ChatDefine"

/** Lengths of the menu with and without the button "Befriend". */
const lengths = { stranger: 200, friend: 145 }
/** Horizontal distance of the menu from the end of the sender's name. */
const BESIDE = 15
/** Vertical distance of the menu from the end of the sender's name. */
const BELOW = 46

/**
 * Actions on the sender of a message, beside the sender's name. Hidden until the server has sent the relation between
 * the two players.
 */
export class ChatTipsView extends BasePopupView {
  declare openArgs: [message: ChatMessage, name: Node]
  #isFriend = false

  override onInit(): void {
    this.#addAction("btnBlack", ({ role_id }) => {
      const block = () => ISN("FriendControl").reqDealFriend(FriendDealType.AddBlack, role_id)
      if (this.#isFriend) confirm(GetLanguage(Texts.BlockFriend), block)
      else block()
    })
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
    const [, name] = this.openArgs
    if (!name.isValid) return
    this.#isFriend = other?.friend_type === Relation.Friend
    const menu = this.need("view/imgBg")
    menu.active = true
    this.need("view/imgBg/addFriend").active = !this.#isFriend
    this.need("view/imgBg/imgArr").width = this.#isFriend ? lengths.friend : lengths.stranger
    // In mirrored screens, the label's own left end is on the right. Its middle is the same.
    const middle = this.node.toLocal(name.toWorld({ x: name.width * (0.5 - name.anchorX), y: 0 }))
    const { width } = LabelUtil.measureSize(name.get(Label)!)
    const end = middle.x - name.width / 2 + width
    this.need("view").setPosition(end + menu.width / 2 + BESIDE, middle.y - BELOW)
  }
}
