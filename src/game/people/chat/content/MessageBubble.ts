import type { Label } from "../../../../engine/components/Label"
import { Sprite } from "../../../../engine/components/Sprite"
import type { Node } from "../../../../engine/Node"
import type { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import { ChatContentType, type ChatMessage } from "../ChatDefine"
import { setAlign, sideOf, widgeAlign } from "./align"

export interface Size {
  width: number
  height: number
}

const inks = { own: 0x2d551f, others: 0x544231 }
/** How far paper and text are from the edge at which the sender stands. Some bubbles are broader. */
const paperMargins = { standard: 87, own: 100, others: 95 }
const textMargins = { standard: 104, special: 122 }
const LEAST_SPECIAL = 89

/** The paper behind what is said, plain or one that the sender has earned, and the marks beside it. */
export class MessageBubble {
  readonly #normal: Sprite
  readonly #special: Sprite
  readonly #blocked: Node
  readonly #right: Node
  readonly #translate: Node

  constructor(
    readonly view: BaseView,
    readonly node: Node,
  ) {
    this.#normal = need(node, "normalBg", Sprite)
    this.#special = need(node, "specBg", Sprite)
    this.#blocked = need(node, "blackTip")
    this.#right = need(node, "answerGou")
    this.#translate = need(node, "translateBtn")
  }

  /** Texts and other parts on it get their place, and texts their colour. */
  show(message: ChatMessage, { width, height }: Size, texts: readonly Label[], parts: readonly Node[]): void {
    const { is_my, is_block, guildAnswer, bubble = 0 } = message
    const side = sideOf(message)
    const earned = bubble > 1 ? configChat_bubble.getDataByKey(bubble) : undefined
    const wide = width + 20
    // The recognised text of a voice message ends close to the lower border.
    const [top, bottom] = message.type === ChatContentType.Voice ? [0, -4] : [5, 5]
    if (earned) this.node.setSize(Math.max(wide, LEAST_SPECIAL), Math.max(height - top - bottom, 0))
    else this.node.setSize(width, height)
    this.#special.node.y = -top
    this.#showPaper(earned ? this.#special : this.#normal, earned?.icon ?? `lt_ui_wenzidi0${is_my ? 2 : 1}`)
    this.#special.node.flipX = !is_my
    setAlign(this.node, side, paperMargins[earned ? (is_my ? "own" : "others") : "standard"])

    const margin = earned ? textMargins.special + Math.max(LEAST_SPECIAL - wide, 0) / 2 : textMargins.standard
    const color = earned ? Number.parseInt(earned.text_color, 16) : is_my ? inks.own : inks.others
    for (const text of texts) {
      text.color = color
      text.horizontalAlign = is_my ? "right" : "left"
    }
    for (const part of [...texts.map(text => text.node), ...parts]) setAlign(part, side, margin)

    const outer = is_my ? widgeAlign.left : widgeAlign.right
    this.#blocked.active = is_my && !!is_block
    this.#right.active = guildAnswer === 1
    setAlign(this.#blocked, outer, -35)
    setAlign(this.#right, outer, this.#translate.active ? -118 : -65)
    setAlign(this.#translate, outer, -80)
  }

  #showPaper(paper: Sprite, picture: string): void {
    for (const one of [this.#normal, this.#special]) one.node.active = one === paper
    paper.node.setSize(this.node.width, this.node.height)
    this.view.loadIcon(paper, "chat", picture)
  }
}
