/*
 * Adapts the shared view for bundle choices to this festival by checking what is saved.
 */
import { Texts } from "../../../../build/generated/texts"
import { tip } from "../../../ui/text/tip"
import type { Choices } from "../../trade/payment/PayDefine"
import { BundleChoiceView } from "../../trade/payment/public/BundleChoiceView"

/** The player chooses the contents of a bundle's slots. */
export class ActivityValentineOptionalDetailView extends BundleChoiceView {
  protected override save(choices: Choices): void {
    // An empty choice isn't saved; the player gets a tip instead.
    if (choices.length) super.save(choices)
    else tip(Texts.ChooseWhatGoesIntoItFirst)
  }
}
