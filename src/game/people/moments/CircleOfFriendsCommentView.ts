/*
 * Takes a comment from the input box to the moments service. Opening empties the input and resets
 * its limit and the sending flag. A send must then pass the checks for blank text and a pending
 * request before the control filters and posts it. The reply closes the dialog only if the post
 * and the text are still the same.
 */
import { Texts } from "../../../../build/generated/texts"
import { format } from "../../../base/format"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { Label } from "../../../engine/components/Label"
import { NodeEvent } from "../../../engine/Node"
import { tip } from "../../../ui/text/tip"
import { UIEditBox } from "../../../ui/text/UIEditBox"
import { BaseView } from "../../../ui/view/BaseView"
import { CircleOfFriendsControl } from "./CircleOfFriendsControl"

/** The dialog that comments on a post from a feed. */
export class CircleOfFriendsCommentView extends BaseView {
  declare openArgs: [post: number]
  /** Whether the service hasn't replied to the comment yet. */
  #isSending = false
  #input!: UIEditBox

  override onInit(): void {
    this.#input = this.need("EditBox", UIEditBox)
    this.#input.countsChineseTwice = false
    this.#input.placeholder = GetLanguage_UI(Texts.WritingHint)
    this.addComponentCallbackListener(this.#input.node, NodeEvent.EditChanged, () => this.#count())
    this.onClick("btnSend", () => this.#send())
  }

  override onAfterOpen(): void {
    this.#isSending = false
    this.#input.text = ""
    this.#input.maxLength = ConfigGlobal.circle_comment_limit
    this.#count()
  }

  #send(): void {
    const { text } = this.#input
    // Trimming serves only this check: a text of spaces is refused, but " hi " is passed on with
    // its spaces.
    if (!text.trim()) {
      tip(Texts.WriteALineFirst)
      return
    }
    if (this.#isSending) return
    // Must precede the call: for a player banned from the chat, the callback runs before the call
    // returns, and a later assignment would leave the flag at true.
    this.#isSending = true
    const [post] = this.openArgs
    IS(CircleOfFriendsControl).sendToPostDiscuss(post, text, isPosted => {
      // By now, the player may be writing another comment.
      if (this.openArgs[0] !== post) return
      this.#isSending = false
      // A failed comment or an edited text keeps the dialog open, so nothing typed is lost.
      if (isPosted && this.#input.text === text) this.close()
    })
  }

  #count(): void {
    const { length } = this.#input.text
    this.need("txtCount", Label).text = format("(%s/%s)", length, ConfigGlobal.circle_comment_limit)
  }
}
