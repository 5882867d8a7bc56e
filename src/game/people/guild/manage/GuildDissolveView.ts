import { Texts } from "../../../../../build/generated/texts"
import { GVG_LAST_FIGHT } from "../../../../config/contract/guildWar"
import { EditBox } from "../../../../engine/components/EditBox"
import { Label } from "../../../../engine/components/Label"
import { tip } from "../../../../ui/text/tip"
import { BaseView } from "../../../../ui/view/BaseView"

/** The step of the guild war from which a guild can't be dissolved, until the end of the last battle. */
const FIRST = 2

/** Dissolves the guild after the leader has typed the confirming word. */
export class GuildDissolveView extends BaseView {
  override onInit(): void {
    this.closesOn("btnCancel")
    this.onClick("btnSure", () => this.#dissolve())
  }

  override onAfterOpen(): void {
    this.need("txtWord", Label).text = GetLanguage(Texts.Dissolve)
  }

  override onBeforeClose(): void {
    this.#box.text = ""
  }

  get #box(): EditBox {
    return this.need("edit", EditBox)
  }

  #dissolve(): void {
    if (this.#box.text.trim().toLowerCase() !== GetLanguage(Texts.Dissolve).toLowerCase()) return
    const { factStep } = ISN("GvGDataCache")
    if (factStep >= FIRST && factStep <= GVG_LAST_FIGHT) {
      tip(Texts.CantDissolveDuringWar)
      return
    }
    ISN("GuildControl").send_29_12()
    this.close()
  }
}
