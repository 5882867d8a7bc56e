/*
 * Takes the couple from the opening arguments, confirms one unlocked tier to the server and shows
 * the partner with the tier's name.
 */
import { Texts } from "../../../../build/generated/texts"
import { Tier } from "../../../config/contract/eventGames"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { RichText } from "../../../engine/components/RichText"
import { BaseView } from "../../../ui/view/BaseView"
import { highlight } from "../../shared/highlight"
import { addCharacter } from "./people"
import { nameOfTier } from "./tiers"
import type { Couple } from "./ValentineDefine"

/** Announces that the partner has unlocked a tier of the couple pass for the player. */
export class ActivityValentinePassReceiveView extends BaseView {
  declare openArgs: [couple: Couple]

  override onAfterOpen(): void {
    const [{ gift_status, gift_status_2, ta_name, ta_figure }] = this.openArgs
    // Without a gift nothing is confirmed, and the texts stay unfilled.
    if (!gift_status && !gift_status_2) return
    // The high tier goes first: if both are set, only that one is confirmed and named.
    const tier = gift_status ? Tier.High : Tier.Middle
    ISN("ActivityValentineControl").send_24_31(tier)
    // Asked for after the confirmation, so that the request for the couple's state follows it.
    ISN("ActivityValentineControl").send_24_24()
    if (ta_figure) addCharacter(this, ta_figure, this.need("stage/model"), 2.5)
    this.need("txtName", Label).text = ta_name
    this.need("txtDesc", RichText).text = textWith(
      Texts.PartnerUnlocked,
      highlight(ta_name),
      highlight(nameOfTier(tier)),
    )
  }
}
