/*
 * Lists the festival's bundles and sets the rules by which they are shown and bought. The list is
 * built again whenever the custom choices are updated or set.
 */
import { Texts } from "../../../../build/generated/texts"
import { ActivityType } from "../../../config/contract/activities"
import { tip } from "../../../ui/text/tip"
import { type Bundle, PayEventDefine } from "../../trade/payment/PayDefine"
import { bundlesWithChoices, choiceRules } from "../../trade/payment/public/customBundle"
import { type EventPacks, EventPacksView } from "../common/EventPacksView"
import { isOpen } from "../common/gate"
import { limitRules, limitText } from "./limitRules"

const FESTIVAL = ActivityType.Qixi
const customRules = choiceRules("ActivityValentineOptionalDetailView")

/** The free bundle, and bundles whose contents the player chooses. */
export class ActivityValentineOptionalGiftView extends EventPacksView {
  /**
   * Later entries win: limitRules override customRules, and the fields written out here override
   * both.
   */
  override readonly rules: EventPacks = {
    ...customRules,
    ...limitRules,
    type: FESTIVAL,
    note: bundle => (bundle.price ? limitText(bundle) : ""),
    // Takes the slots from customRules and marks all of them as fixed once the bundle is sold out.
    choices: bundle => {
      const isFixed = ISN("PayDataCache").CheckSoldOut(bundle.id)
      return customRules.choices!(bundle).map(slot => ({ ...slot, isFixed }))
    },
    refuses,
  }

  override registerUpdateHandler(): void {
    super.registerUpdateHandler()
    this.addEvent(PayEventDefine.PAY_CUSTOM_INFO_UPDATE, this.show)
    this.addEvent(PayEventDefine.PAY_CUSTOM_INFO_SET, this.show)
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    if (isOpen(FESTIVAL)) ISN("PayControl").send_19_8()
  }

  override show(): void {
    this.packs.show([{ packs: bundlesWithChoices(FESTIVAL) }])
  }
}

/**
 * Returns true, after a tip, for a paid bundle with slots still to choose. A bundle with price 0
 * is never refused.
 */
function refuses({ id, price }: Bundle): boolean {
  const isIncomplete = price > 0 && !ISN("PayDataCache").IsCustomFinish(id)
  if (isIncomplete) tip(Texts.ChooseForEachSlotFirst)
  return isIncomplete
}
