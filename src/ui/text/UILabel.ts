import { MulLanguageUtil } from "../../core/util/MulLanguageUtil"
import { registerComponent } from "../../engine/Component"
import { Label, type TextValues } from "../../engine/components/Label"
import { mirrored, mirrorText, textOf } from "./gameText"

/** A label that shows the text `LanguageNo` of the table `Language_ui` until code sets another text. */
export class UILabel extends Label {
  LanguageNo = 0
  /** Whether the label has been mirrored for right-to-left screens. If a prefab sets it, the label isn't mirrored. */
  isMirror = false
  /** Whether code has set a text. */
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

  /** Mirrored labels swap left and right. */
  override set horizontalAlign(value: TextValues["horizontalAlign"]) {
    super.horizontalAlign = this.isMirror ? mirrored(value) : value
  }

  override onLoad(): void {
    mirrorText(this)
    // Bold Thai letters are hard to read.
    if (MulLanguageUtil.GetGurLanuage() === "th") this.bold = false
    if (this.LanguageNo && !this.hasText) super.text = textOf(this.LanguageNo)
  }
}

declare module "../../engine/Component" {
  interface ComponentNames {
    UILabel: UILabel
  }
}
registerComponent("UILabel", UILabel, ["LanguageNo", "isMirror", "hasText"])
