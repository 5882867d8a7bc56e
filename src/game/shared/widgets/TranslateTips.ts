import type { Node } from "../../../engine/Node"
import { SdkEventDefine } from "../../../net/sdk/SdkEventDefine"
import type { BaseView } from "../../../ui/view/BaseView"

/**
 * The button beside a text that a player wrote: it asks for a translation, then switches between both. The text belongs
 * to `key1`, its place, and `key2`, its id there. Whoever shows it asks `GetShowContent`, again at each change.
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

  /** For the view's `registerUpdateHandler`. */
  AddTranslateEvent(): void {
    this.view.addEvent(SdkEventDefine.UpdateTranslateResult, this.UpdateTranslateInfo, this)
  }

  SetTranslateInfo(key1: string, key2: string, text: string, extraInfo?: unknown): void {
    this.#key1 = key1
    this.#key2 = key2
    this.#text = text
    this.#extraInfo = extraInfo
  }

  ChangeShowState(): void {
    const translations = ISN("TranslateMgr")
    if (!translations.switchShown(this.#key1, this.#key2, this.#text))
      translations.SetTranslateText(this.#key1, this.#key2, this.#text, this.#extraInfo)
  }

  /** Some translation has come or was switched, not always this one's. */
  UpdateTranslateInfo(translation: unknown): void {
    this.onChange?.(translation)
  }

  GetShowContent(): string {
    return ISN("TranslateMgr").shownText(this.#key1, this.#key2, this.#text)
  }

  ClearInfo(): void {
    ISN("TranslateMgr").ClearTranslateByKey(this.#key1, this.#key2)
  }
}
