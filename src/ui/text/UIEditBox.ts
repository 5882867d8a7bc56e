import { StringUtil } from "../../core/util/StringUtil"
import { registerComponent } from "../../engine/Component"
import { EditBox } from "../../engine/components/EditBox"
import { mirrorText, textOf } from "./gameText"

/** A field whose longest text is measured by width: a Chinese letter counts twice. */
export class UIEditBox extends EditBox {
  /** Number in `Language_ui` of what it shows while it is empty. */
  LanguageNo = 0
  isMirror = false

  override get text(): string {
    return super.text
  }

  override set text(value: string | number | null | undefined) {
    const text = String(value ?? "")
    super.text = this.maxLength < 0 ? text : cut(text, this.maxLength)
  }

  override onLoad(): void {
    mirrorText(this)
    if (this.LanguageNo) this.placeholder = textOf(this.LanguageNo)
  }
}

/** Where that leaves half of a character, the engine's field takes it away. */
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
