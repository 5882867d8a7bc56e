import { registerComponent } from "../../engine/Component"
import type { TextValues } from "../../engine/components/Label"
import { RichText } from "../../engine/components/RichText"
import { hasLettersFromRight } from "../../engine/text/advances"
import { mirrored, mirrorText, textOf } from "./gameText"

/** A rich text that shows the text `LanguageNo` of the table `Language_ui` until code sets another text. */
export class UIRichText extends RichText {
  LanguageNo = 0
  isMirror = false
  hasText = false

  override get text(): string {
    return super.text
  }

  override set text(value: string | number | null | undefined) {
    this.hasText = true
    super.text = String(value ?? "")
  }

  override get horizontalAlign(): TextValues["horizontalAlign"] {
    return super.horizontalAlign
  }

  /** Mirrored texts swap left and right. */
  override set horizontalAlign(value: TextValues["horizontalAlign"]) {
    super.horizontalAlign = this.isMirror ? mirrored(value) : value
  }

  /** In other languages, a name in Arabic letters doesn't change the order of the sentence around it. */
  protected override startsRight(text: string): boolean {
    return uiMirror && hasLettersFromRight(text)
  }

  override onLoad(): void {
    mirrorText(this)
    if (this.LanguageNo && !this.hasText) super.text = textOf(this.LanguageNo)
  }
}

declare module "../../engine/Component" {
  interface ComponentNames {
    UIRichText: UIRichText
  }
}
registerComponent("UIRichText", UIRichText, ["LanguageNo", "isMirror", "hasText"])
