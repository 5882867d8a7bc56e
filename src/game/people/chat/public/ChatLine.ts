import { Texts } from "../../../../../build/generated/texts"
import { type Channel, ChatContentType, ChatLinkType, ServerCard } from "../../../../config/contract/chat"
import { LabelUtil } from "../../../../core/util/LabelUtil"
import { Label } from "../../../../engine/components/Label"
import { Sprite } from "../../../../engine/components/Sprite"
import type { Node } from "../../../../engine/Node"
import { mirrorText } from "../../../../ui/text/gameText"
import { UILabel } from "../../../../ui/text/UILabel"
import type { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import { ChannelToToggle, ChatEventDefine, type ChatMessage, cardsWithoutSender, type ViewType } from "../ChatDefine"

interface Options {
  /** The channel whose newest message is shown, or a function if the channel can change. */
  channel: Channel | (() => Channel)
  /** The tab that a tap opens. Default: the tab of `channel`. */
  tab?: ViewType
  /** Disables the taps on share cards in the chat that this line opens. */
  isBlocked?: boolean
  /** The distance of the chat window from the lower edge of the screen. */
  bottom?: number
}

/**
 * Shows the newest message of a channel, and opens the chat at a tap. The kit's `ChatLine` is its layout. Create it in
 * `onInit`, call `listen` in `registerUpdateHandler` and `update` in `onAfterOpen`.
 */
export class ChatLine {
  readonly #name: Label
  readonly #text: UILabel
  readonly #face: Sprite
  readonly #maxWidth: number

  constructor(
    readonly view: BaseView,
    readonly node: Node,
    private readonly options: Options,
  ) {
    this.#name = need(node, "name", Label)
    this.#text = need(node, "name/messageContent/content", UILabel)
    this.#face = need(node, "name/messageContent/face", Sprite)
    this.#maxWidth = this.#text.node.width
    const { bottom, isBlocked } = options
    view.onClick(node, () =>
      uiMgr.openView(
        "ChatView",
        options.tab ?? ChannelToToggle[this.channel],
        undefined,
        undefined,
        undefined,
        Number(!!isBlocked),
        bottom,
      ),
    )
  }

  get channel(): Channel {
    const { channel } = this.options
    return typeof channel === "function" ? channel() : channel
  }

  listen(): void {
    this.view.addEvent(ChatEventDefine.InsertNewMsg, message => {
      if (message.channel === this.channel) this.update()
    })
    this.view.addEvent(ChatEventDefine.UpdateChatMsg, channel => {
      if (!channel || channel === this.channel) this.update()
    })
  }

  update(): void {
    const message = ISN("ChatDataCache").GetChatInfo(this.channel).at(-1)
    this.#name.text = senderText(message)
    const content = this.#text.node.parent!
    const nameWidth = LabelUtil.measureSize(this.#name).width + 7
    // In right-to-left languages the name is mirrored back. The message must still follow it to the left.
    const { scaleX, width, anchorX } = this.#name.node
    content.scaleX = scaleX
    content.x = (nameWidth - width * anchorX) * scaleX
    mirrorText(this.#text)
    this.#text.node.width = Math.max(this.#maxWidth - nameWidth, 0)
    showMessageText(this.view, this.#text, this.#face, message)
  }
}

/** Returns the sender's name and a colon, or "" for messages of the server. */
export function senderText(message: ChatMessage | undefined): string {
  return !message || cardsWithoutSender.has(message.links[0]?.type ?? 0) ? "" : `${message.name}:`
}

/** Shows a message in one line: the start of its text, or its emoticon. */
export function showMessageText(
  view: BaseView,
  label: Label,
  face: Sprite,
  message: ChatMessage | undefined,
  start = "",
): void {
  const isFace = message?.type === ChatContentType.Face
  face.node.active = isFace
  if (isFace) view.loadIcon(face, "icon_chat", ISN("ChatDataCache").GetFaceIconByContent(message.content)[0])
  LabelUtil.showStart(label, start + messageText(message))
}

/** Texts for cards that the server may post without one. */
const cardTexts: Readonly<Partial<Record<number, Texts>>> = {
  [ChatLinkType.GuildBossNotice]: Texts.HuntInvitation,
  [ServerCard.QuizNotice]: Texts.QuizBegunCard,
  [ServerCard.QuizAnswer]: Texts.QuizAnswerCard,
  [ServerCard.QuizResult]: Texts.QuizOverCard,
}

/** Returns the text of a message, or "" for an emoticon. */
export function messageText(message: ChatMessage | undefined): string {
  if (!message || message.type === ChatContentType.Face) return ""
  if (message.type === ChatContentType.Pic) return GetLanguage(Texts.Picture)
  if (message.type === ChatContentType.Share)
    return message.content || GetLanguage(cardTexts[message.links[0]?.type ?? 0] ?? Texts.Card)
  return message.type === ChatContentType.Voice ? GetLanguage(Texts.VoiceMessage) : message.content
}
