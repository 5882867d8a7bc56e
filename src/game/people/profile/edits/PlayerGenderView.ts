/*
 * Lets the player select a gender and sends it, for a price if one was set before. RoleDataCache
 * tells the present gender, where 0 means none yet; that decides between the free and the paid
 * path both when the window is drawn and when the button is pressed.
 */
import { Texts } from "../../../../../build/generated/texts"
import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { Gender } from "../../../../config/contract/gender"
import { textWith } from "../../../../core/util/textWith"
import { tip } from "../../../../ui/text/tip"
import { BaseView } from "../../../../ui/view/BaseView"
import { confirm } from "../../../shared/message/confirm"
import { owned, showFree, showPrice } from "../../../shared/prices"

/**
 * The keys are also the names of the nodes under "sides".
 */
const GENDERS = { male: Gender.Male, female: Gender.Female } as const
const [CURRENCY, PRICE] = ConfigGlobal.change_gender_cost

/** Changes the character's gender. The first choice is free. */
export class PlayerGenderView extends BaseView {
  /** The selected gender; 0 for none. */
  #chosen = 0

  override onInit(): void {
    for (const [name, gender] of Object.entries(GENDERS)) this.onClick(`sides/${name}`, () => this.#choose(gender))
    this.onClick("btnChange", () => this.#change())
  }

  override onAfterOpen(): void {
    const now = ISN("RoleDataCache").GetGender()
    this.need("price").active = !!now
    showPrice(this, this.need("price"), CURRENCY, PRICE)
    showFree(this.need("btnChange"), !now, GetLanguage(Texts.Yes))
    // With no gender yet this passes 0, which matches neither side, so both stay unmarked.
    this.#choose(now)
  }

  #choose(gender: number): void {
    this.#chosen = gender
    for (const [name, one] of Object.entries(GENDERS)) this.need(`sides/${name}/imgSelected`).active = one === gender
  }

  /**
   * Funds are checked before the question, so a player who can't pay isn't asked to confirm.
   */
  #change(): void {
    const now = ISN("RoleDataCache").GetGender()
    // Kept in a constant, so the confirmed request carries the gender the question was about.
    const chosen = this.#chosen
    if (!chosen) tip(Texts.ChooseOneFirst)
    else if (chosen === now) tip(Texts.ThatIsHowItIsAlready)
    else if (!now) roleControl.send_3_15(chosen)
    else if (owned(CURRENCY) < PRICE) tip(Texts.TooLittle)
    else
      confirm(textWith(Texts.ThisCostsDiamondsGoAhead, PRICE), () => {
        roleControl.send_3_15(chosen)
        this.close()
      })
  }
}
