import { StringUtil } from "../../core/util/StringUtil"
import { registerComponent } from "../../engine/Component"
import { EditBox } from "../../engine/components/EditBox"
import { mirrorText, textOf } from "./gameText"

/** An edit box whose `maxLength` is a display width: Chinese characters count twice. */
export class UIEditBox extends EditBox {
  /** Id of the placeholder in the table `Language_ui`; 0 for none. */
  LanguageNo = 0
  isMirror = false
  /** If false, `maxLength` counts each character once. */
  countsChineseTwice = true

  override get text(): string {
    return super.text
  }

  override set text(value: string | number | null | undefined) {
    const text = String(value ?? "")
    super.text = this.maxLength < 0 || !this.countsChineseTwice ? text : cut(text, this.maxLength)
  }

  override onLoad(): void {
    mirrorText(this)
    if (this.LanguageNo) this.placeholder = textOf(this.LanguageNo)
  }
}

/** Shortens a text to a display width. If that splits a surrogate pair, `EditBox` removes the remaining half. */
function cut(text: string, width: number): string {
  let end = text.length
  let spare = width - StringUtil.getStrLength(text)
  while (spare < 0) spare += StringUtil.getStrLength(text[--end]!)
  return text.slice(0, end)
}

declare module "../../engine/Component" {
  interface ComponentNames {
    UIEditBox: UIEditBox
  }
}
registerComponent("UIEditBox", UIEditBox, ["LanguageNo", "isMirror"])
