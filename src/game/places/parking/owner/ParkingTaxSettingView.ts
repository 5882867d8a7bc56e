import { Texts } from "../../../../../build/generated/texts"
import { percent } from "../../../../base/numbers"
import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { Label } from "../../../../engine/components/Label"
import { Slider } from "../../../../engine/components/Slider"
import { Toggle } from "../../../../engine/components/Toggle"
import { NodeEvent } from "../../../../engine/Node"
import { BaseView } from "../../../../ui/view/BaseView"
import { showRules } from "../../../shared/message/showRules"
import { ParkingDataCache } from "../ParkingDataCache"

/** The text ids of the groups that may pay the tax, by `protect_type`. */
const payers = [Texts.All, Texts.GuildMembers, Texts.Friends, Texts.FriendsAndGuild]
const [ATTACK, DEFENCE, HEALTH] = [1001, 1024, 1002]
/** Compensates rounding errors of the slider position, which would lower the percentage by one. */
const ROUNDING = 1e-6
const [min = 0, max = 0] = ConfigGlobal.park_management_cost

/** The protection tax of the player's car park, and the players who may pay it. */
export class ParkingTaxSettingView extends BaseView {
  override poolTime = 3000
  readonly #data = IS(ParkingDataCache)
  #ratio = 0

  override onInit(): void {
    this.need("tax/txtLeast", Label).text = percent(min)
    this.need("tax/txtMost", Label).text = percent(max)
    for (const [i, text] of payers.entries()) this.need(`payers/payer${i}/Label`, Label).text = GetLanguage(text)
    this.addComponentCallbackListener(this.need("tax/Slider"), NodeEvent.Slide, () => this.#showRatio())
    this.onClick("head/btnHelp", () => showRules(Texts.TaxRules, Texts.Notice))
    this.onClick("btnSure", () => this.#confirm())
  }

  override onAfterOpen(): void {
    const { is_open, protect_ratio, protect_type } = this.#data.protect
    this.need("head/toggle", Toggle).isOn = !!is_open
    this.need(`payers/payer${protect_type}`, Toggle).isOn = true
    const share = (protect_ratio - min) / (max - min)
    this.need("tax/Slider", Slider).progress = Math.min(Math.max(share, 0), 1)
    this.#showRatio()
    this.#showGains()
  }

  #showRatio(): void {
    const { progress } = this.need("tax/Slider", Slider)
    this.#ratio = min + Math.floor((max - min) * progress + ROUNDING)
    this.need("tax/txtValue", Label).text = String(this.#ratio)
  }

  #showGains(): void {
    const income = this.#data.getDecGainBuffInfo()
    const battle = this.#data.getDecGainBattleBuffInfo()
    const gains = [
      ...["coin", "spec", "exp"].map(kind => income.get(kind)),
      ...[ATTACK, DEFENCE, HEALTH].map(attribute => battle.get(attribute)),
    ]
    for (const [i, gain = 0] of gains.entries())
      this.need(`gains/gain${i}/txtGain`, Label).text = `+${percent(gain / 100)}`
  }

  #confirm(): void {
    ISN("ParkingControl").reqTaxSetting({
      is_open: Number(this.need("head/toggle", Toggle).isOn),
      protect_ratio: this.#ratio,
      protect_type: payers.findIndex((_, i) => this.need(`payers/payer${i}`, Toggle).isOn),
    })
  }
}
