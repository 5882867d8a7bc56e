/*
 * Shows one chat message as a list row and works out how tall such a row is. onRender stores the
 * message in poolInfo, decides whether one of its links has a card, shows either the card or the
 * message body, and then places name, bubble, time caption and slide animation. CalcHeight follows
 * the same choice of card and the same #sizeOf, so the height reserved for a row agrees with the
 * bubble drawn in it. Sizes of texts are shared between rows through the view's heightCalcTxtDict.
 * Event handlers read poolInfo when they run, because a row is rendered again with other messages.
 */
import { Texts } from "../../../../../build/generated/texts"
import { ChatContentType } from "../../../../config/contract/chat"
import { LabelUtil } from "../../../../core/util/LabelUtil"
import { textWith } from "../../../../core/util/textWith"
import { Label } from "../../../../engine/components/Label"
import { Sprite } from "../../../../engine/components/Sprite"
import { type Node, NodeEvent } from "../../../../engine/Node"
import { balanceText, layOutText } from "../../../../engine/text/TextBlock"
import { ListItem } from "../../../../ui/list/ListItem"
import { EasingMethod } from "../../../../ui/tween/EasingMethod"
import type { Tween } from "../../../../ui/tween/Tween"
import { fitInto } from "../../../shared/pictures/fitInto"
import { TranslateTips } from "../../../shared/widgets/TranslateTips"
import { ChatDefine, type ChatMessage, cardsWithoutSender } from "../ChatDefine"
import { ChatShareCardDefine, type ShareCard } from "../cards/ChatShareCardDefine"
import type { ChatShareMessageView } from "../cards/ChatShareMessageView"
import { playVoice, secondsOf } from "../voices"
import { setAlign, sideOf, widgeAlign } from "./align"
import type { ChatContentView } from "./ChatContentView"
import { MessageBubble, type Size } from "./MessageBubble"
import { NameLine } from "./NameLine"

/** The difference between the sizes of a bubble and its text. */
const BUBBLE_PADDING: Size = { width: 28, height: 30 }
/** Height of the line with the name. */
const NAME_LINE = 42
/** Height of the time caption above the name. */
const TIME_LINE = 46
/** Minimum height of the player's own messages with their name, so that heads don't overlap. */
const MIN_OWN_HEIGHT = 80
/**
 * Extra row height for the player's own blocked messages. The note also starts this far above the
 * lower edge of the content.
 */
const BLOCKED_NOTE = 10
const ROW_GAP = 5
const VOICE_TOP = 17
const VOICE_BAR = { least: 100, most: 200, seconds: 30 }
/**
 * A face of 60 by 60 gets a bubble of 90 by 90, and larger faces widen it by the difference: 80 by
 * 60 gives 110 by 90.
 */
const FACE = { width: 60, height: 60, bubble: 90 }
/**
 * Picture messages have this size whatever the image, so a row's height is known before the image
 * has loaded.
 */
const PICTURE: Size = { width: 446, height: 436 }
/**
 * Images are fitted into 410 by 400, which leaves 36 of the frame in each direction.
 */
const fitPicture = fitInto(PICTURE.width - 36, PICTURE.height - 36)
/**
 * Equals the standard bubble margin in MessageBubble, so pictures and the blocked note line up
 * with standard bubbles.
 */
const MARGIN = 87
/** Distance of texts and emoticons from the top of a special bubble. */
const SPECIAL_TOP = 10
const LONG_PRESS = 0.5
const emptySize: Size = { width: 0, height: 0 }
/**
 * The keys are also keys of #nodes, and the numbers are compared with message.type. They have to
 * agree with ChatContentType, which the other branches on the type use.
 */
const bodyTypes = { content: 1, face: 2, voice: 4, pic: 5 } as const

/** A chat message: the sender, and a text, an emoticon, a voice message, a picture or a card. */
export class ChatMessageItem extends ListItem<ChatMessage, ChatContentView> {
  /** The row is never shown and only measures messages. */
  isTempItem = false
  /**
   * The message the row currently stands for, undefined until the first onRender or CalcHeight.
   */
  poolInfo: ChatMessage | undefined
  readonly widgeAlign = widgeAlign
  readonly SetAlign = setAlign
  /**
   * One view for each card definition, keyed by card id and created once in onInit.
   */
  readonly shareList = new Map<number, ChatShareMessageView>()
  /** The address of the loaded picture. */
  picUrl = ""
  touchTimer = 0
  #sender!: NameLine
  #bubble!: MessageBubble
  #translation!: TranslateTips
  #content!: Node
  #body!: Node
  #cards!: Node
  #time!: Label
  #text!: Label
  #voiceText!: Label
  #voice!: Readonly<Record<"left" | "right", { bar: Node; seconds: Label }>>
  #face!: Sprite
  #picture!: Sprite
  #nodes!: Readonly<Record<keyof typeof bodyTypes | "translateBtn" | "placeholder" | "blackDes", Node>>
  /** Vertical positions of texts and emoticons in standard bubbles. */
  #textY = 0
  #faceY = 0
  /**
   * Kept so that the next onRender can stop a slide that is still running.
   */
  #slide: Tween | undefined

  override onInit(): void {
    const { view } = this
    this.#content = this.need("content")
    this.#body = this.need("content/messageContent")
    this.#cards = this.need("content/shareContent")
    this.#time = this.need("time/lable", Label)
    this.#text = this.need("content/messageContent/content", Label)
    this.#voiceText = this.need("content/messageContent/voice/content", Label)
    this.#face = this.need("content/messageContent/face", Sprite)
    this.#picture = this.need("content/messageContent/pic/img", Sprite)
    // Both positions have to be read before the first render, since #showSender moves these nodes
    // for special bubbles and needs the old values to move them back.
    this.#textY = this.#text.node.y
    this.#faceY = this.#face.node.y
    const bar = (path: string) => ({ bar: this.need(path), seconds: this.need(`${path}/desc`, Label) })
    this.#voice = {
      left: bar("content/messageContent/voice/left"),
      right: bar("content/messageContent/voice/right"),
    }
    this.#nodes = {
      content: this.#text.node,
      face: this.#face.node,
      voice: this.need("content/messageContent/voice"),
      pic: this.need("content/messageContent/pic"),
      placeholder: this.need("content/messageContent/pic/default"),
      translateBtn: this.need("content/messageContent/bg/translateBtn"),
      blackDes: this.need("content/playerInfo/blackDes"),
    }
    this.#sender = new NameLine(view, this.need("content/playerInfo"))
    this.#bubble = new MessageBubble(view, this.need("content/messageContent/bg"))
    this.#translation = new TranslateTips(view, this.#nodes.translateBtn)
    for (const card of ChatShareCardDefine.values()) {
      const slot = this.need(`content/shareContent/${card.goName}`)
      this.shareList.set(card.id, new card.create(this, slot, card, this.isTempItem))
    }
    // isTempItem must be set before onInit runs: it is passed to the cards above and decides here
    // whether the row reacts to touches.
    if (!this.isTempItem) this.#addListeners()
  }

  override onRender(message: ChatMessage): void {
    // A long press or slide begun for the previous message must not outlive it: the menu would
    // open for a message that is gone, and the tween would keep overwriting the position set
    // below.
    this.view.removeTimer(this.touchTimer)
    this.#slide?.stop()
    // GetLinkArgType reads the links from poolInfo, so this has to come first.
    this.poolInfo = message
    const card = this.GetLinkArgType()
    const hasSender = !card || !cardsWithoutSender.has(card.id)
    // Activates the card before #sizeOf reads its height below.
    this.#showBody(message, card)
    this.#sender.node.active = hasSender
    if (hasSender) this.#showSender(message, this.#sizeOf(message, card))
    this.#cards.y = hasSender ? -NAME_LINE : 0
    this.#content.y = message.timeStr ? -TIME_LINE : 0
    this.#showTime(message.timeStr)
    // Comes last because #slideIn takes the current y of the content as its resting place.
    if (this.view.takeSlidingIn(message)) this.#slideIn()
  }

  /** Returns the height of a message's row. Only for the row with `isTempItem`. */
  CalcHeight(message: ChatMessage): number {
    this.poolInfo = message
    const time = message.timeStr ? TIME_LINE : 0
    const card = this.GetLinkArgType()
    // Cards marked this way have to be active before their height is read in #sizeOf.
    if (card?.isPreCalc) this.shareList.get(card.id)!.SetActive(true)
    const { height } = this.#sizeOf(message, card)
    // Without a sender there is no name line, and no gap is added below the card either.
    if (card && cardsWithoutSender.has(card.id)) return time + height
    if (!message.is_my) return time + NAME_LINE + height + ROW_GAP
    // A text 20 high has a bubble of 50, so the row is 42 + 50 + 5 = 97, or 107 if blocked. A card
    // 30 high would reach only 72 with the name and is raised to 80, which makes 85.
    return time + Math.max(NAME_LINE + height, MIN_OWN_HEIGHT) + (message.is_block ? BLOCKED_NOTE : 0) + ROW_GAP
  }

  /** Returns the size of a text message. Each text is measured once. */
  GetContentSize(message: ChatMessage): Size {
    // The key is the text as displayed, so a translated message is measured anew, while equal
    // texts from different messages share one entry.
    const text = shownText(message)
    const known = this.view.heightCalcTxtDict.get(text)
    if (known) return known
    const size = fitLines(this.#text, text)
    this.view.heightCalcTxtDict.set(text, size)
    return size
  }

  /** Returns the card that the message is shown as, if any of its links has one. */
  GetLinkArgType(): ShareCard | undefined {
    // The first link with a known card wins. Without a message or links the result is undefined
    // and the ordinary body is shown.
    for (const { type } of this.poolInfo?.links ?? []) {
      const card = ChatShareCardDefine.get(type)
      if (card) return card
    }
    return undefined
  }

  /**
   * Works as a toggle: while a recording is playing, a press only stops it and starts nothing new.
   */
  beginPlayVoice(): void {
    if (sdkControl.GetIsPlay()) {
      this.stopPlayVoice()
      return
    }
    ISN("ChatDataCache").SetAutoTimer(this.poolInfo!.time, true)
    playVoice(this.poolInfo!)
  }

  stopPlayVoice(): void {
    sdkControl.stopPlayVoice()
  }

  override cacheReset(): void {
    for (const card of this.shareList.values()) card.reset()
    super.cacheReset()
  }

  override cacheDestroy(): void {
    for (const card of this.shareList.values()) card.destroy()
    super.cacheDestroy()
  }

  /** Returns the size of the bubble, or the height of the card. */
  #sizeOf(message: ChatMessage, card: ShareCard | undefined): Size {
    // The width can be 0 because the body with the bubble is hidden whenever a card is shown.
    if (card) return { width: 0, height: this.shareList.get(card.id)!.height }
    switch (message.type) {
      case ChatContentType.Conetnt: {
        const { width, height } = this.GetContentSize(message)
        return { width: width + BUBBLE_PADDING.width, height: height + BUBBLE_PADDING.height }
      }
      case ChatContentType.Face: {
        const [, { width, height }] = ISN("ChatDataCache").GetFaceIconByContent(message.content)
        return { width: FACE.bubble + width - FACE.width, height: FACE.bubble + height - FACE.height }
      }
      case ChatContentType.Voice: {
        // A recording without text counts as empty, so the bar alone sets the width: 10 seconds
        // give 100 + 28 = 128, with a height of 0 + 17 + 30 = 47.
        const { width, height } = message.content ? LabelUtil.measureSize(this.#voiceText, message.content) : emptySize
        const wide = Math.max(width, voiceBarWidth(message)) + BUBBLE_PADDING.width
        return { width: wide, height: height + VOICE_TOP + BUBBLE_PADDING.height }
      }
      case ChatContentType.Pic:
        return PICTURE
      default:
        return emptySize
    }
  }

  #showBody(message: ChatMessage, card: ShareCard | undefined): void {
    // The row may have shown another card before, so all the others are hidden, also when the new
    // message has none.
    for (const [id, other] of this.shareList) if (id !== card?.id) other.SetActive(false)
    this.#body.active = !card
    if (card) {
      this.shareList.get(card.id)!.SetActive(true)
      return
    }
    const { type, is_my, role_id, time, content } = message
    for (const name of ["content", "face", "voice", "pic"] as const) this.#nodes[name].active = bodyTypes[name] === type
    // Translation is offered only where shownText can return one: for texts that come neither from
    // the player nor from the agent.
    const isForeign = type === ChatContentType.Conetnt && !is_my && !isAgent(message)
    this.#nodes.translateBtn.active = isForeign
    if (isForeign) this.#translation.SetTranslateInfo("Chat", translationKey(message), content, { role_id, time })
    if (type === ChatContentType.Conetnt) this.#text.text = shownText(message)
    else if (type === ChatContentType.Face) this.#showFace(content)
    else if (type === ChatContentType.Voice) this.#showVoice(message)
    else if (type === ChatContentType.Pic) this.#showPicture(content)
  }

  #showFace(content: string): void {
    const [icon, { width, height }] = ISN("ChatDataCache").GetFaceIconByContent(content)
    this.view.loadIcon(this.#face, "icon_chat", icon)
    this.#face.node.setSize(width, height)
  }

  #showVoice(message: ChatMessage): void {
    // Both bars are filled in, but only the one on the sender's side is visible.
    for (const side of ["left", "right"] as const) {
      const { bar, seconds } = this.#voice[side]
      bar.active = sideOf(message) === widgeAlign[side]
      bar.width = voiceBarWidth(message)
      seconds.text = textWith(Texts.Seconds, secondsOf(message))
    }
    this.#voiceText.text = message.content
  }

  /** Shows a placeholder until the picture has loaded. */
  #showPicture(content: string): void {
    const picture = this.#picture
    const show = (isThere: boolean) => {
      this.#nodes.placeholder.active = !isThere
      picture.node.active = isThere
    }
    show(!!content && content === this.picUrl)
    if (!content || content === this.picUrl) return
    // Cleared until loading ends, so that a render in between shows the placeholder and not the
    // previous picture.
    this.picUrl = ""
    this.view.loadRemoteIcon(content, picture, () => {
      // Loading may end after the row has moved on to a message of another type, and then the
      // picture stays as it is.
      if (this.poolInfo?.type !== ChatContentType.Pic) return
      this.picUrl = this.poolInfo.content
      fitPicture(picture)
      show(true)
    })
  }

  #showSender(message: ChatMessage, size: Size): void {
    this.#sender.show(message)
    const { left, right } = this.#voice
    // Must run before isSpecial is read, since this call sets it for the current message.
    this.#bubble.show(message, size, [this.#text, this.#voiceText], [this.#face.node, left.bar, right.bar])
    const { isSpecial } = this.#bubble
    // Both cases are set each time, because the same row can show a special bubble and then a
    // standard one.
    this.#text.node.y = isSpecial ? -SPECIAL_TOP : this.#textY
    this.#face.node.y = isSpecial ? -SPECIAL_TOP : this.#faceY
    setAlign(this.#nodes.pic, sideOf(message), MARGIN)
    const note = this.#nodes.blackDes
    note.active = message.is_my && !!message.is_block
    if (!note.active) return
    // With a bubble 50 high the note lies at -(42 + 50 - 10) = -82. Lower positions are more
    // negative.
    note.y = -(NAME_LINE + size.height - BLOCKED_NOTE)
    setAlign(note, sideOf(message), MARGIN)
  }

  #showTime(text: string | undefined): void {
    const line = this.#time.node.parent!
    line.active = !!text
    if (!text) return
    this.#time.text = text
    // Measured after the new text is set, as the line is fitted to the label's current content.
    line.width = LabelUtil.measureSize(this.#time).width + 55
  }

  /** Lets a new message slide up to its position. */
  #slideIn(): void {
    // The offset runs from -12 to 0, so the content starts 12 lower and ends exactly at rest.
    // BACK_OUT carries it slightly past that point first.
    const rest = this.#content.y
    this.#slide = this.view
      .addTween(-12, 0, 0.2, (_, below) => {
        this.#content.y = rest + below
      })
      .easing(EasingMethod.BACK_OUT)
      .start()
  }

  #addListeners(): void {
    const { view } = this
    this.onClick("content/playerInfo/head", () => {
      if (!this.poolInfo!.is_my) ISN("FriendControl").reqOtherRoleNotice(this.poolInfo!.role_id)
    })
    this.onClick(this.#picture.node, () => {
      // Nothing opens as long as the sprite has no frame.
      if (this.#picture.frame) uiMgr.openView("checkPicView", this.#picture.frame)
    })
    for (const side of ["left", "right"])
      this.onClick(`content/messageContent/voice/${side}/btnPlay`, () => this.beginPlayVoice())
    for (const name of ["normalBg", "specBg"]) {
      const paper = this.need(`content/messageContent/bg/${name}`)
      const release = () => view.removeTimer(this.touchTimer)
      const hold = () => {
        // The normal background also lies behind faces and recordings, so there only texts react
        // to a long press. The special one reacts for every type.
        if (name === "specBg" || this.poolInfo!.type === ChatContentType.Conetnt) this.#startLongPress(this.poolInfo!)
      }
      view.addComponentCallbackListener(paper, NodeEvent.TouchStart, hold)
      view.addComponentCallbackListener(paper, NodeEvent.TouchEnd, release)
      view.addComponentCallbackListener(paper, NodeEvent.TouchCancel, release)
    }
  }

  /** A long press opens the menu for the sender, if that is another player. */
  #startLongPress(message: ChatMessage): void {
    if (message.is_my || isAgent(message)) return
    // Holds on to the message that was touched, and the menu opens beside its sender's name.
    const ask = () => uiMgr.openView("ChatTipsView", message, this.#sender.name.node)
    this.touchTimer = this.view.after(LONG_PRESS, ask)
  }
}

/** Returns the size of a text wrapped at the label's width. It is only as wide as its longest line. */
function fitLines(label: Label, text: string): Size {
  const { width: limit } = label.node
  const { width, height } = balanceText(layOutText(text, label, limit), text, label, limit)
  return { width, height }
}

/**
 * The agent is recognised by one fixed role id. Its messages are treated like the player's own in
 * that they get no translation and no menu.
 */
function isAgent({ role_id }: ChatMessage): boolean {
  return role_id === ChatDefine.VIPGmUid
}

/** Returns the key under which TranslateMgr keeps the translation of a message. */
export function translationKey({ role_id, time }: ChatMessage): string {
  return `${role_id}_${time}`
}

/**
 * Used for both measuring and display, so that the bubble fits the text in it. The key is the one
 * given to SetTranslateInfo.
 */
function shownText(message: ChatMessage): string {
  if (message.is_my || isAgent(message)) return message.content
  return ISN("TranslateMgr").shownText("Chat", translationKey(message), message.content)
}

/** The width of the bar grows with the length of the recording. */
function voiceBarWidth(message: ChatMessage): number {
  // 24 seconds give 24 / 30 * 200 = 160. Anything up to 15 seconds gets the least width of 100.
  return Math.max(VOICE_BAR.least, (secondsOf(message) / VOICE_BAR.seconds) * VOICE_BAR.most)
}
