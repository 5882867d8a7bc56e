import { Channel } from "../../../config/contract/chat"
import { LabelUtil } from "../../../core/util/LabelUtil"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import type { Node } from "../../../engine/Node"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { ChannelToToggle, ChatEventDefine, type ChatMessage } from "../../people/chat/ChatDefine"
import { senderText, showMessageText } from "../../people/chat/public/ChatLine"

/** The line beside the treasure box that shows the latest chat message of any channel. */
export class LatestChatLine {
  #isOld = false
  /** The text while there are no messages. */
  readonly #title: string

  constructor(
    readonly view: BaseView,
    readonly node: Node,
  ) {
    this.#title = need(node, "txtLine", Label).text
  }

  listen(): void {
    const change = () => {
      this.#isOld = true
    }
    // Messages also arrive while a fight hides the main screen.
    for (const event of [ChatEventDefine.InsertNewMsg, ChatEventDefine.UpdateChatMsg])
      this.view.addEvent(event, change, this, true)
    this.#isOld = true
  }

  /** Called once a second, which limits the work in a busy chat. */
  update(): void {
    if (!this.#isOld) return
    this.#isOld = false
    const message = newestMessage()
    const label = need(this.node, "txtLine", Label)
    const face = need(this.node, "face", Sprite)
    showMessageText(this.view, label, face, message, message ? `${senderText(message)} `.trimStart() : this.#title)
    face.node.x = label.node.x - label.node.width * label.node.anchorX + LabelUtil.measureSize(label).width + 24
  }
}

/** Opens the chat in the channel of the latest message. */
export function openLatestChat(): void {
  uiMgr.openView("ChatView", ChannelToToggle[newestMessage()?.channel ?? Channel.World])
}

function newestMessage(): ChatMessage | undefined {
  const data = ISN("ChatDataCache")
  const latest = [Channel.World, Channel.Guild, Channel.News].map(channel => data.GetChatInfo(channel).at(-1))
  return [...latest, data.GetNewestPrivateInfo()].reduce((newest, message) =>
    message && (!newest || message.time > newest.time) ? message : newest,
  )
}
