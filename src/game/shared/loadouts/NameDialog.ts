import { Texts } from "../../../../build/generated/texts"
import { GlobalDefine } from "../../../base/GlobalDefine"
import { PlatformUtil } from "../../../core/util/PlatformUtil"
import { StringUtil } from "../../../core/util/StringUtil"
import { EditBox } from "../../../engine/components/EditBox"
import { NodeEvent } from "../../../engine/Node"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"

/** Asks for a name. It stays open until the feature that receives the name closes it. */
export abstract class NameDialog extends BaseView {
  protected limitNum = 8
  /** The word filter is checking a name. */
  #isChecking = false
  /** Text id of the error for an empty name. */
  protected readonly emptyText: Texts = Texts.NameLength
  /** Text id of the error for a name that is a number. */
  protected readonly numberText: Texts = Texts.NoName

  protected get box(): EditBox {
    return this.need("edit", EditBox)
  }

  /** Returns a function that sends the name. It keeps the current target, because the word filter may reply late. */
  protected abstract senderNow(): (name: string) => void

  /** Chinese characters count twice. */
  protected lengthOf(name: string): number {
    return StringUtil.getStrLength(name)
  }

  /** Returns the text id of the error in a name, or undefined for a valid name. */
  protected faultOf(name: string): Texts | undefined {
    const length = this.lengthOf(name)
    if (length < 1) return this.emptyText
    if (length > this.limitNum) return Texts.NameLength
    // Empty texts and such as "1e3" and "0x1F" are numbers too.
    return Number.isNaN(Number(name)) ? undefined : this.numberText
  }

  /** Runs after the word filter's reply, whether it accepted the name or not. */
  protected onChecked(): void {}

  override onInit(): void {
    this.onClick("btnRename", () => this.#rename())
    this.addComponentCallbackListener(this.box.node, NodeEvent.EditReturn, () => {
      // On phones, the return key also closes the keyboard, so it must not pay for a name or use up a free change.
      if (!this.findChild("price")) this.#rename()
    })
    this.addComponentCallbackListener(this.box.node, NodeEvent.EditBegan, () =>
      PlatformUtil.UpdateCurrentEditBox(this.box),
    )
  }

  override onBeforeClose(): void {
    PlatformUtil.ClearCurrentEditBox(this.box)
    this.box.text = ""
    this.#isChecking = false
  }

  #rename(): void {
    if (this.#isChecking) return
    const name = this.box.text
    const fault = this.faultOf(name)
    if (fault) {
      tip(fault)
      return
    }
    const send = this.senderNow()
    this.#isChecking = true
    const onAnswer = (checked: string, isOk: boolean) => {
      this.#isChecking = false
      if (isOk) send(checked)
      this.onChecked()
    }
    if (GlobalDefine.ENABLE_SDK) sdkControl.checkStr(name, onAnswer)
    else onAnswer(name, true)
  }
}
