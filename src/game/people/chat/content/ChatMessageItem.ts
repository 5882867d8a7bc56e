import { format } from "../../../../base/format"
import { LabelUtil } from "../../../../core/util/LabelUtil"
import { Label } from "../../../../engine/components/Label"
import { Sprite } from "../../../../engine/components/Sprite"
import { type Node, NodeEvent } from "../../../../engine/Node"
import { ListItem } from "../../../../ui/list/ListItem"
import { FlagItem } from "../../../../ui/widgets/FlagItem"
import { RankTitle, TitleType } from "../../../../ui/widgets/RankTitle"
import { showHead } from "../../../shared/widgets/heads"
import { TranslateTips } from "../../../shared/widgets/TranslateTips"
import { Channel, ChatContentType, ChatDefine, type ChatMessage } from "../ChatDefine"
import { ChatShareCardDefine, type ShareCard } from "../cards/ChatShareCardDefine"
import type { ChatShareMessageView } from "../cards/ChatShareMessageView"
import { playVoice, secondsOf } from "../voices"
import type { ChatContentView } from "./ChatContentView"

interface Size {
  width: number
  height: number
}

/** The side at which a message stands. */
const widgeAlign = { left: 1, right: 2 } as const
type Side = (typeof widgeAlign)[keyof typeof widgeAlign]

const inks = { own: 0x2d551f, others: 0x544231 }
/** How far things are from the edge at which the sender stands. */
const NAME_OFFSET = 96.327
const bubbleMargin = { standard: 87, own: 100, others: 95 }
const contentMargin = { standard: 104, special: 122 }
/** What a bubble is larger than its text. */
const AROUND: Size = { width: 28, height: 30 }
/** The line of a name, and that of a time above it. */
const NAME_LINE = 42
const TIME_LINE = 46
/** The least height of an own message with its name, so that heads don't touch. */
const LEAST = 80
const BLOCKED = 10
const BETWEEN = 5
const badges = { sex: 27.2, guildCareer: 139, titleIcon: 131, flag: 50.5 }
const LEAST_SPECIAL = 89
const VOICE_TOP = 17
const BAR = { least: 100, most: 200, seconds: 30 }
const FACE = { width: 60, height: 60, bubble: 90 }
const PICTURE: Size = { width: 446, height: 436 }
const LONG_PRESS = 0.5
const [MALE, FEMALE] = [1, 2]
const bodies = { content: 1, face: 2, voice: 4, pic: 5 } as const

/** One message: who says it, and a text, an emoticon, speech, a picture or a card. Own ones stand at the right. */
export class ChatMessageItem extends ListItem<ChatMessage, ChatContentView> {
  /** Never shown, only measures. */
  isTempItem = false
  poolInfo: ChatMessage | undefined
  readonly widgeAlign = widgeAlign
  readonly shareList = new Map<number, ChatShareMessageView>()
  picUrl = ""
  touchTimer = 0
  #translation!: TranslateTips
  #flag!: FlagItem
  #career!: RankTitle
  #title!: RankTitle
  #text!: Label
  #voiceText!: Label
  #name!: Label

  override onInit(): void {
    const { view } = this
    this.#text = this.need("content/messageContent/content", Label)
    this.#voiceText = this.need("content/messageContent/voice/content", Label)
    this.#name = this.need("content/playerInfo/name", Label)
    this.#translation = new TranslateTips(view, this.need("content/messageContent/bg/translateBtn"))
    this.#flag = new FlagItem(view, this.need("content/playerInfo/flag/flag"))
    this.#career = new RankTitle(view, this.need("content/playerInfo/guildCareer/imgTitle"))
    this.#title = new RankTitle(view, this.need("content/playerInfo/titleIcon/imgTitle"))
    for (const card of ChatShareCardDefine.values()) {
      const slot = this.need(`content/shareContent/${card.goName}`)
      this.shareList.set(card.id, new card.create(this, slot, card, this.isTempItem))
    }
    if (!this.isTempItem) this.#wire()
  }

  override onRender(message: ChatMessage): void {
    this.view.removeTimer(this.touchTimer)
    this.poolInfo = message
    const card = this.GetLinkArgType()
    const bubble = this.#showBody(card)
    if (!card?.isHidePlayer) this.#showSender(bubble)
    this.need("content/playerInfo").active = !card?.isHidePlayer
    this.need("content/shareContent").y = card?.isHidePlayer ? 0 : -NAME_LINE
    this.need("content").y = message.timeStr ? -TIME_LINE : 0
    this.need("time").active = !!message.timeStr
    if (message.timeStr) this.#showTime(message.timeStr)
  }

  /** How high the row of a message is; for the one that measures. */
  CalcHeight(message: ChatMessage): number {
    this.poolInfo = message
    const time = message.timeStr ? TIME_LINE : 0
    const card = this.GetLinkArgType()
    if (card?.isPreCalc) this.shareList.get(card.id)!.SetActive(true)
    const { height } = this.#sizeOf(card)
    if (card?.isHidePlayer) return time + height
    if (!message.is_my) return time + NAME_LINE + height + BETWEEN
    return time + Math.max(NAME_LINE + height, LEAST) + (message.is_block ? BLOCKED : 0) + BETWEEN
  }

  /** The size of what a text message shows. Each text is measured once. */
  GetContentSize(message: ChatMessage): Size {
    const text = this.#shownText(message)
    const known = this.view.heightCalcTxtDict.get(text)
    if (known) return known
    const size = LabelUtil.measureSize(this.#text, text)
    this.view.heightCalcTxtDict.set(text, size)
    return size
  }

  /** The card of the first link that has one. */
  GetLinkArgType(): ShareCard | undefined {
    for (const { type } of this.poolInfo?.links ?? []) {
      const card = ChatShareCardDefine.get(type)
      if (card) return card
    }
    return undefined
  }

  /** Puts a node so far from an edge of its parent. */
  readonly SetAlign = (node: Node, side: Side, margin: number): void => {
    const room = node.parent!
    const near = side === widgeAlign.left ? margin : room.width - margin - node.width
    node.x = near - room.width * room.anchorX + node.width * node.anchorX
  }

  /** The signs beside the name, one after the other from where the sender stands. */
  UpdateNameContentWidth(resetBadges = false): void {
    const { gender, guildCareer = 0, title = 0, country = 0, channel, is_my } = this.poolInfo!
    const side = is_my ? widgeAlign.right : widgeAlign.left
    const hasCareer = guildCareer > 0 && channel === Channel.Guild
    let x = NAME_OFFSET + LabelUtil.measureSize(this.#name).width
    const place = (name: keyof typeof badges, isShown: boolean, gap = 2) => {
      const node = this.need(`content/playerInfo/${name}`)
      node.active = isShown
      if (!isShown) return
      this.SetAlign(node, side, x + gap)
      x += gap + badges[name]
    }
    place("sex", !is_my && gender > 0, 4)
    this.need("content/playerInfo/sex/nan").active = gender === MALE
    this.need("content/playerInfo/sex/nv").active = gender === FEMALE
    place("guildCareer", hasCareer)
    place("titleIcon", !hasCareer && title > 0)
    place("flag", country > 0)
    if (!resetBadges) return
    if (hasCareer) this.#career.SetRankTitle(guildCareer, TitleType.GUILD)
    else if (title > 0) this.#title.SetRankTitle(title)
    this.#flag.SetFlag(country)
  }

  override cacheReset(): void {
    for (const card of this.shareList.values()) card.reset()
    super.cacheReset()
  }

  override cacheDestroy(): void {
    for (const card of this.shareList.values()) card.destroy()
    super.cacheDestroy()
  }

  /** The message's own part, with the size of its bubble. */
  #showBody(card: ShareCard | undefined): Size {
    const message = this.poolInfo!
    for (const [id, other] of this.shareList) if (id !== card?.id) other.SetActive(false)
    this.need("content/messageContent").active = !card
    if (card) {
      this.shareList.get(card.id)!.SetActive(true)
      return this.#sizeOf(card)
    }
    for (const [name, type] of Object.entries(bodies))
      this.need(`content/messageContent/${name}`).active = type === message.type
    const isForeign = message.type === ChatContentType.Conetnt && !message.is_my && !isAgent(message)
    this.need("content/messageContent/bg/translateBtn").active = isForeign
    if (isForeign) {
      const { role_id, time, content } = message
      this.#translation.SetTranslateInfo("Chat", `${role_id}_${time}`, content, { role_id, time })
    }
    if (message.type === ChatContentType.Conetnt) this.#text.text = this.#shownText(message)
    else if (message.type === ChatContentType.Face) this.#showFace(message)
    else if (message.type === ChatContentType.Voice) this.#showVoice(message)
    else if (message.type === ChatContentType.Pic) this.#showPicture(message)
    return this.#sizeOf(card)
  }

  /** The bubble of a message, or the height of its card. */
  #sizeOf(card: ShareCard | undefined): Size {
    const message = this.poolInfo!
    if (card) return { width: 0, height: this.shareList.get(card.id)!.height }
    switch (message.type) {
      case ChatContentType.Conetnt: {
        const { width, height } = this.GetContentSize(message)
        return { width: width + AROUND.width, height: height + AROUND.height }
      }
      case ChatContentType.Face: {
        const [, { width, height }] = ISN("ChatDataCache").GetFaceIconByContent(message.content)
        return { width: FACE.bubble + width - FACE.width, height: FACE.bubble + height - FACE.height }
      }
      case ChatContentType.Voice: {
        const { width, height } = message.content ? LabelUtil.measureSize(this.#voiceText, message.content) : nothing
        const wide = Math.max(width, barOf(message)) + AROUND.width
        return { width: wide, height: height + VOICE_TOP + AROUND.height }
      }
      case ChatContentType.Pic:
        return PICTURE
      default:
        return nothing
    }
  }

  #shownText(message: ChatMessage): string {
    if (message.is_my || isAgent(message)) return message.content
    return ISN("TranslateMgr").shownText("Chat", `${message.role_id}_${message.time}`) ?? message.content
  }

  #showFace({ content, is_my }: ChatMessage): void {
    const [icon, { width, height }] = ISN("ChatDataCache").GetFaceIconByContent(content)
    const face = this.need("content/messageContent/face", Sprite)
    this.view.loadIcon(face, "icon_chat", icon)
    face.node.setSize(width, height)
    this.SetAlign(face.node, sideOf(is_my), contentMargin.standard)
  }

  #showVoice(message: ChatMessage): void {
    for (const name of ["left", "right"] as const) {
      const bar = this.need(`content/messageContent/voice/${name}`)
      bar.active = sideOf(message.is_my) === widgeAlign[name]
      bar.width = barOf(message)
      this.need(`content/messageContent/voice/${name}/desc`, Label).text = format(
        GetLanguage(200005),
        secondsOf(message),
      )
    }
    this.#voiceText.text = message.content
  }

  /** A placeholder stands there until it has come. */
  #showPicture({ content }: ChatMessage): void {
    const picture = this.need("content/messageContent/pic/img", Sprite)
    const show = (isThere: boolean) => {
      this.need("content/messageContent/pic/default").active = !isThere
      picture.node.active = isThere
    }
    show(!!content && content === this.picUrl)
    if (!content || content === this.picUrl) return
    this.view.loadRemoteIcon(content, picture, ({ frame }) => {
      if (this.poolInfo?.type !== ChatContentType.Pic || !frame) return
      this.picUrl = this.poolInfo.content
      const scale = Math.min((PICTURE.width - 36) / frame.width, (PICTURE.height - 36) / frame.height)
      picture.node.setSize(frame.width * scale, frame.height * scale)
      show(true)
    })
  }

  #showSender(size: Size): void {
    const message = this.poolInfo!
    const { is_my, head, name } = message
    const side = sideOf(is_my)
    const headNode = this.need("content/playerInfo/head")
    const agent = this.need("content/playerInfo/gmIcon")
    agent.active = isAgent(message)
    headNode.active = !agent.active
    if (headNode.active) showHead(this.view, headNode, head)
    for (const node of [headNode, agent]) this.SetAlign(node, side, 4.252)
    this.#name.text = name
    this.#name.horizontalAlign = is_my ? "right" : "left"
    this.SetAlign(this.#name.node, side, NAME_OFFSET)
    this.UpdateNameContentWidth(true)
    this.#showBubble(message, size)
  }

  #showBubble(message: ChatMessage, size: Size): void {
    const { is_my, is_block, guildAnswer, bubble = 0 } = message
    const side = sideOf(is_my)
    const special = bubble > 1 ? configChat_bubble.getDataByKey(bubble) : undefined
    const paper = this.need("content/messageContent/bg")
    const normal = this.need("content/messageContent/bg/normalBg", Sprite)
    const other = this.need("content/messageContent/bg/specBg", Sprite)
    const widened = size.width + 20
    paper.setSize(
      special ? Math.max(widened, LEAST_SPECIAL) : size.width,
      special ? Math.max(size.height - 10, 0) : size.height,
    )
    normal.node.active = !special
    other.node.active = !!special
    const shown = special ? other : normal
    shown.node.setSize(paper.width, paper.height)
    this.view.loadIcon(shown, "chat", special?.icon ?? (is_my ? "lt_ui_wenzidi02" : "lt_ui_wenzidi01"))
    other.node.flipX = !is_my
    this.SetAlign(paper, side, special ? (is_my ? bubbleMargin.own : bubbleMargin.others) : bubbleMargin.standard)
    const margin = special ? contentMargin.special + Math.max(LEAST_SPECIAL - widened, 0) / 2 : contentMargin.standard
    const color = special ? Number.parseInt(special.text_color, 16) : is_my ? inks.own : inks.others
    for (const label of [this.#text, this.#voiceText]) {
      label.color = color
      label.horizontalAlign = is_my ? "right" : "left"
      this.SetAlign(label.node, side, margin)
    }
    for (const name of ["left", "right"])
      this.SetAlign(this.need(`content/messageContent/voice/${name}`), side, special ? margin : contentMargin.standard)
    if (message.type === ChatContentType.Pic)
      this.SetAlign(this.need("content/messageContent/pic"), side, bubbleMargin.standard)
    const blocked = is_my && !!is_block
    const note = this.need("content/playerInfo/blackDes", Label)
    const mark = this.need("content/messageContent/bg/blackTip")
    note.node.active = mark.active = blocked
    if (blocked) {
      note.horizontalAlign = "right"
      note.node.y = -(NAME_LINE + size.height + 10)
      this.SetAlign(note.node, side, NAME_OFFSET)
      this.SetAlign(mark, widgeAlign.left, -35)
    }
    const right = this.need("content/messageContent/bg/answerGou")
    right.active = guildAnswer === 1
    const outer = is_my ? widgeAlign.left : widgeAlign.right
    this.SetAlign(right, outer, -65)
    this.SetAlign(this.need("content/messageContent/bg/translateBtn"), outer, -80)
  }

  #showTime(text: string): void {
    const label = this.need("time/lable", Label)
    label.text = text
    this.need("time").width = LabelUtil.measureSize(label).width + 55
  }

  #wire(): void {
    const { view } = this
    this.onClick("content/playerInfo/head", () => {
      if (!this.poolInfo!.is_my) ISN("FriendControl").reqOtherRoleNotice(this.poolInfo!.role_id)
    })
    this.onClick("content/messageContent/pic/img", () => {
      const { frame } = this.need("content/messageContent/pic/img", Sprite)
      if (frame) uiMgr.openView("checkPicView", frame)
    })
    for (const side of ["left", "right"])
      this.onClick(`content/messageContent/voice/${side}/btnPlay`, () => this.beginPlayVoice())
    for (const name of ["normalBg", "specBg"] as const) {
      const paper = this.need(`content/messageContent/bg/${name}`)
      const release = () => view.removeTimer(this.touchTimer)
      const hold = () => {
        if (name === "specBg" || this.poolInfo!.type === ChatContentType.Conetnt) this.#holdDown()
      }
      view.addComponentCallbackListener(paper, NodeEvent.TouchStart, hold)
      view.addComponentCallbackListener(paper, NodeEvent.TouchEnd, release)
      view.addComponentCallbackListener(paper, NodeEvent.TouchCancel, release)
    }
  }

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

  /** A finger that rests on a message asks what can be done about its sender. */
  #holdDown(): void {
    const message = this.poolInfo!
    this.touchTimer = this.view.addTimer(LONG_PRESS, 1, () => uiMgr.openView("ChatTipsView", message, this.#name.node))
  }
}

const nothing: Size = { width: 0, height: 0 }

function sideOf(isOwn: boolean): Side {
  return isOwn ? widgeAlign.right : widgeAlign.left
}

function isAgent({ role_id }: ChatMessage): boolean {
  return role_id === ChatDefine.VIPGmUid
}

/** The longer somebody speaks, the wider is the bar. */
function barOf(message: ChatMessage): number {
  return Math.max(BAR.least, (secondsOf(message) / BAR.seconds) * BAR.most)
}
