import type { Node } from "../../../engine/Node"
import { quickTaps } from "../../../engine/quickTaps"
import { SdkEventDefine } from "../../../net/sdk/SdkEventDefine"
import type { BaseView } from "../../../ui/view/BaseView"

/**
 * The button beside a player's text. It requests a translation, then switches between both texts. `key1` names the
 * feature and `key2` the text's id there. The view shows the text from `GetShowContent`, and reads it again in
 * `onChange`.
 */
export class TranslateTips {
  #key1 = ""
  #key2 = ""
  #text = ""
  #extraInfo: unknown

  constructor(
    readonly view: BaseView,
    readonly node: Node,
    private readonly onChange?: (translation: unknown) => void,
  ) {
    view.onClick(node, () => this.ChangeShowState())
  }

  /** Call it in the view's `registerUpdateHandler`. */
  AddTranslateEvent(): void {
    this.view.addEvent(SdkEventDefine.UpdateTranslateResult, this.UpdateTranslateInfo)
  }

  SetTranslateInfo(key1: string, key2: string, text: string, extraInfo?: unknown): void {
    this.#key1 = key1
    this.#key2 = key2
    this.#text = text
    this.#extraInfo = extraInfo
    // The second of two quick taps must not switch a new translation off.
    quickTaps.setSubject(this.node, this.GetShowContent())
  }

  ChangeShowState(): void {
    const translations = ISN("TranslateMgr")
    if (!translations.switchShown(this.#key1, this.#key2, this.#text))
      translations.SetTranslateText(this.#key1, this.#key2, this.#text, this.#extraInfo)
  }

  /** Runs when any translation arrives or is switched, not only this text's. */
  readonly UpdateTranslateInfo = (translation: unknown): void => {
    this.onChange?.(translation)
  }

  GetShowContent(): string {
    return ISN("TranslateMgr").shownText(this.#key1, this.#key2, this.#text)
  }

  ClearInfo(): void {
    ISN("TranslateMgr").ClearTranslateByKey(this.#key1, this.#key2)
  }
}
