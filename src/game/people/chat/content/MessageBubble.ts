import { ChatContentType } from "../../../../config/contract/chat"
import type { Label } from "../../../../engine/components/Label"
import { Sprite } from "../../../../engine/components/Sprite"
import type { Node } from "../../../../engine/Node"
import type { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import { colourOf, NEUTRAL } from "../../../shared/colours"
import type { ChatMessage } from "../ChatDefine"
import { setAlign, sideOf, widgeAlign } from "./align"

export interface Size {
  width: number
  height: number
}

const textColors = { own: 0x2d551f, others: NEUTRAL }
/** Distance of the bubble from the edge with the sender's head. Special bubbles have wider borders. */
const bubbleMargins = { standard: 87, own: 100, others: 95 }
/** Distance of the bubble's text from the same edge as in `bubbleMargins`. */
const textMargins = { standard: 101, special: 122 }
const MIN_SPECIAL_WIDTH = 89

/** The bubble behind a message, with the icons beside it. Players can unlock special bubbles. */
export class MessageBubble {
  /** Whether the last message that was shown has a special bubble. */
  isSpecial = false
  readonly #normalBackground: Sprite
  readonly #specialBackground: Sprite
  readonly #blocked: Node
  readonly #correctMark: Node
  readonly #translate: Node

  constructor(
    readonly view: BaseView,
    readonly node: Node,
  ) {
    this.#normalBackground = need(node, "normalBg", Sprite)
    this.#specialBackground = need(node, "specBg", Sprite)
    this.#blocked = need(node, "blackTip")
    this.#correctMark = need(node, "answerGou")
    this.#translate = need(node, "translateBtn")
  }

  /** Fits the bubble to a size, aligns texts and other content on it, and sets the text colour. */
  show(message: ChatMessage, { width, height }: Size, texts: readonly Label[], parts: readonly Node[]): void {
    const { is_my, is_block, guildAnswer, bubble = 0 } = message
    const side = sideOf(message)
    const special = bubble > 1 ? configChat_bubble.getDataByKey(bubble) : undefined
    const wide = width + 20
    this.isSpecial = !!special
    // A voice message needs the whole height: its text would cover the border otherwise.
    const high = message.type === ChatContentType.Voice ? height : Math.max(height - 10, 0)
    if (special) this.node.setSize(Math.max(wide, MIN_SPECIAL_WIDTH), high)
    else this.node.setSize(width, height)
    this.#showBackground(
      special ? this.#specialBackground : this.#normalBackground,
      special?.icon ?? `lt_ui_wenzidi0${is_my ? 2 : 1}`,
    )
    this.#specialBackground.node.flipX = !is_my
    setAlign(this.node, side, bubbleMargins[special ? (is_my ? "own" : "others") : "standard"])

    const margin = special ? textMargins.special + Math.max(MIN_SPECIAL_WIDTH - wide, 0) / 2 : textMargins.standard
    const color = special ? colourOf(special.text_color) : is_my ? textColors.own : textColors.others
    for (const text of texts) {
      text.color = color
      text.horizontalAlign = is_my ? "right" : "left"
    }
    for (const part of [...texts.map(text => text.node), ...parts]) setAlign(part, side, margin)

    const outer = is_my ? widgeAlign.left : widgeAlign.right
    this.#blocked.active = is_my && !!is_block
    this.#correctMark.active = guildAnswer === 1
    setAlign(this.#blocked, outer, -35)
    setAlign(this.#correctMark, outer, -16)
    setAlign(this.#translate, outer, -80)
  }

  #showBackground(paper: Sprite, picture: string): void {
    for (const one of [this.#normalBackground, this.#specialBackground]) one.node.active = one === paper
    paper.node.setSize(this.node.width, this.node.height)
    this.view.loadIcon(paper, "chat", picture)
  }
}
