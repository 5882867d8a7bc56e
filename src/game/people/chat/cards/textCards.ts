import { LabelUtil } from "../../../../core/util/LabelUtil"
import { Label } from "../../../../engine/components/Label"
import type { ChatMessage } from "../ChatDefine"
import { ChatShareMessageView } from "./ChatShareMessageView"

type Size = Readonly<{ width: number; height: number }>

/** A message of the server, without a sender. The card's height depends on the text. */
abstract class TextCard extends ChatShareMessageView {
  protected label = "Label"

  /** Adapts the other nodes to the size of the text, and returns the card's height. */
  protected abstract fit(text: Size): number

  protected override fill(_link: unknown, { content }: ChatMessage): void {
    const label = this.need(this.label, Label)
    label.text = content
    this.m_height = this.fit(LabelUtil.measureSize(label))
  }
}

export class MessageShare extends TextCard {
  protected override fit({ height }: Size): number {
    return Math.max(height, 37.8) + 10
  }
}

export class answerEndShare extends TextCard {
  protected override fit({ height }: Size): number {
    return Math.max(height, 35) + 10
  }
}

/** Names the player who got the largest share of a red envelope. */
export class RedBagTipMessageShare extends TextCard {
  protected override fit({ width, height }: Size): number {
    this.need("Label/answerGou").x = width / 2
    return Math.max(height, 36.8) + 10
  }
}

export class NewsShareItem extends TextCard {
  protected override label = "content"

  protected override fit({ width, height }: Size): number {
    const paper = this.need("bg")
    paper.setSize(Math.max(184, width + 46), Math.max(98, height + 41.215))
    return paper.height + 20
  }
}
