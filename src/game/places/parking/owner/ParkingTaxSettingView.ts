/*
 * Lets the owner of a car park choose the tax percentage, the group that pays it and whether the
 * tax is on. Opening the view copies the saved `protect` values of `ParkingDataCache` into the
 * controls. From then on the slider and the list of groups write into two private fields, while
 * the toggle keeps its own state. Nothing is sent until `btnSure` is pressed, which puts both
 * fields and the toggle into one request.
 */
import { Texts } from "../../../../../build/generated/texts"
import { FixMath } from "../../../../base/FixMath"
import { percent } from "../../../../base/numbers"
import { ConfigGlobal } from "../../../../config/ConfigGlobal"
import { AttribDefine } from "../../../../config/contract/attributes"
import { Label } from "../../../../engine/components/Label"
import { Slider } from "../../../../engine/components/Slider"
import { Toggle } from "../../../../engine/components/Toggle"
import { NodeEvent } from "../../../../engine/Node"
import { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import { showRules } from "../../../shared/message/showRules"

/** The text ids of the groups that may pay the tax, by `protect_type`. */
const payers = [Texts.All, Texts.GuildMembers, Texts.Friends, Texts.FriendsAndGuild]
/** Compensates rounding errors of the slider position, which would lower the percentage by one. */
const ROUNDING = 1e-6
/**
 * The bounds of the tax in percent. They have to differ, because `onAfterOpen` divides by their
 * difference.
 */
const [min, max] = ConfigGlobal.park_management_cost

/** The protection tax of the player's car park, and the players who may pay it. */
export class ParkingTaxSettingView extends BaseView {
  override poolTime = 3000
  readonly #data = ISN("ParkingDataCache")
  #ratio = 0
  /** The chosen `protect_type`. */
  #payers = 0

  override onInit(): void {
    this.need("tax/txtLeast", Label).text = percent(min)
    this.need("tax/txtMost", Label).text = percent(max)
    // The index of a row is sent as `protect_type`, so the order of `payers` must match those
    // values.
    for (const [i, text] of payers.entries()) {
      const row = this.need(`payers/list/payer${i}`)
      need(row, "txtName", Label).text = GetLanguage(text)
      this.onClick(row, () => this.#choose(i))
    }
    this.onClick("btnPayers", () => this.#openList(true))
    this.onClick("payers/back", () => this.#openList(false))
    this.addComponentCallbackListener(this.need("tax/Slider"), NodeEvent.Slide, () => this.#showRatio())
    this.onClick("head/btnHelp", () => showRules(Texts.TaxRules, Texts.Notice))
    this.onClick("btnSure", () => this.#confirm())
  }

  override onAfterOpen(): void {
    const { is_open, protect_ratio, protect_type } = this.#data.protect
    this.need("head/toggle", Toggle).isOn = !!is_open
    this.#choose(protect_type)
    // The inverse of `#showRatio`. With bounds of 5 and 25, a saved ratio of 10 gives the position
    // 0.25.
    const share = (protect_ratio - min) / (max - min)
    this.need("tax/Slider", Slider).progress = FixMath.clamp01(share)
    // Called explicitly so that `#ratio` is set even if the player confirms without touching the
    // slider.
    this.#showRatio()
    this.#showGains()
  }

  #showRatio(): void {
    const { progress } = this.need("tax/Slider", Slider)
    // Rounds down to whole percents. With bounds of 5 and 25, a position of 0.1499999999 gives
    // 2.999999998, which `ROUNDING` lifts just above 3, so the result is 8 and not 7.
    this.#ratio = min + Math.floor((max - min) * progress + ROUNDING)
    this.need("tax/Slider/Handle/txtValue", Label).text = String(this.#ratio)
  }

  #choose(type: number): void {
    this.#payers = type
    // A type without an entry is shown as `All`, and no row gets a mark.
    this.need("btnPayers/txtName", Label).text = GetLanguage(payers[type] ?? Texts.All)
    for (const i of payers.keys()) this.need(`payers/list/payer${i}/imgMark`).active = i === type
    this.#openList(false)
  }

  /** Opens the list of groups below its button, or closes it. */
  #openList(isOpen: boolean): void {
    const button = this.need("btnPayers")
    const list = this.need("payers/list")
    this.need("payers").active = isOpen
    need(button, "imgArrow").angle = isOpen ? 180 : 0
    // The button lies outside `payers`, so its origin is converted through world coordinates. For
    // centred nodes, half of both heights makes the list start at the button's lower edge.
    const { x, y } = this.need("payers").toLocal(button.toWorld({ x: 0, y: 0 }))
    list.setPosition(x, y - (button.height + list.height) / 2)
  }

  #showGains(): void {
    const income = this.#data.getDecGainBuffInfo()
    const battle = this.#data.getDecGainBattleBuffInfo()
    // The order must match the nodes `gain0` to `gain5`. A missing gain counts as 0, and the
    // values are hundredths of a percent: 250 is shown as 2.5 percent.
    const gains = [
      ...["coin", "spec", "exp"].map(kind => income.get(kind)),
      ...[AttribDefine.att, AttribDefine.def, AttribDefine.hp].map(attribute => battle.get(attribute)),
    ]
    for (const [i, gain = 0] of gains.entries())
      this.need(`gains/gain${i}/txtGain`, Label).text = `+${percent(gain / 100)}`
  }

  #confirm(): void {
    ISN("ParkingControl").reqTaxSetting({
      is_open: Number(this.need("head/toggle", Toggle).isOn),
      protect_ratio: this.#ratio,
      protect_type: this.#payers,
    })
  }
}
