import { MulLanguageUtil } from "../../core/util/MulLanguageUtil"
import { registerComponent } from "../../engine/Component"
import { Label, type TextValues } from "../../engine/components/Label"
import { mirrored, mirrorText, textOf } from "./gameText"

/** A label that knows the player's language. Until code gives it a text it shows number `LanguageNo` of `Language_ui`. */
export class UILabel extends Label {
  LanguageNo = 0
  /** Already turned for screens that read from right to left. Set in a prefab, it is left as it is. */
  isMirror = false
  /** Code has given it a text. */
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

  /** Once it is turned back, its left is the player's right. */
  override set horizontalAlign(value: TextValues["horizontalAlign"]) {
    super.horizontalAlign = this.isMirror ? mirrored(value) : value
  }

  override onLoad(): void {
    mirrorText(this)
    // Thai letters run into each other when they are bold.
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
