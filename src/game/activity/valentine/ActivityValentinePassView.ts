import { Texts } from "../../../../build/generated/texts"
import { format } from "../../../base/format"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { Label } from "../../../engine/components/Label"
import { ProgressBar } from "../../../engine/components/ProgressBar"
import { quickTaps } from "../../../engine/quickTaps"
import { RedPointType } from "../../../ui/red/RedPointType"
import { tip } from "../../../ui/text/tip"
import { ViewEvent } from "../../../ui/view/ViewDefine"
import { shareOf } from "../../shared/ladder/lineOf"
import { showHeads } from "../../shared/ladder/showHeads"
import { showRules } from "../../shared/message/showRules"
import { ItemGrid } from "../../shared/widgets/ItemGrid"
import type { PassInfo } from "../../trade/pass/BattlePassDefine"
import { type EventPass, EventPassView } from "../common/EventPassView"
import { ActivityType } from "../framework/ActivityDefine"
import { askFirst, drawPerson } from "./suitors"
import { missingTiers, nameOfTier, ownBundle } from "./tiers"
import { ActivityValentineEvent, COUPLE_PASS, type Couple, Tier } from "./ValentineDefine"

const [goal, prize] = ConfigGlobal.tanabata_battlepass_limited_reward as readonly [number, readonly number[][]]

/** By the places of the tracks: the free one, the high tier, the middle one. */
const tierOf = [undefined, Tier.High, Tier.Middle] as const

/** The pass that two fill together, and what both get when each has done their part. */
export class ActivityValentinePassView extends EventPassView {
  override readonly rules: EventPass = { type: ActivityType.Qixi, hasTwoTracks: true, showsPoints: true }

  readonly isBoxPaid = true
  #prize!: ItemGrid
  /** The characters are drawn once for each opening. */
  #drawn = new Set<string>()
  /** A notice of a gift is to be read. */
  #isTelling = false
  /** What the last notice told of: another waits for news. */
  #told: Couple | undefined

  override onInit(): void {
    super.onInit()
    this.#prize = new ItemGrid(this, this.need("couple/prize/itemGrid"), () => this.#claimPrize())
    this.onClick("couple/btnAdd", () => {
      ISN("ActivityValentineDataCache").addRed = false
      uiMgr.openView("ActivityValentineInviteView")
    })
    this.onClick("couple/btnFlower", () => uiMgr.openView("ActivityValentineSendView"))
    this.onClick("couple/btnGive", () => this.#give())
    this.onClick("couple/btnSelect", () => uiMgr.openView("ActivityValentineSelectView"))
    this.onClick("btnHelp", () => showRules(Texts.GardenPassRules))
  }

  override registerUpdateHandler(): void {
    super.registerUpdateHandler()
    this.addEvent(ActivityValentineEvent.OnActivityValentinePassInfo, () => this.show())
    this.addRedPoint("qixi_select", this.need("couple/btnSelect"), { x: 26, y: 26 }, RedPointType.Dot)
    this.addEvent(ViewEvent.ViewClose, name => {
      if (name !== "ActivityValentinePassReceiveView") return
      this.#isTelling = false
      this.#tellOfGift()
    })
  }

  override onAfterOpen(): void {
    this.#drawn.clear()
    this.#isTelling = false
    ISN("BattlePassControl").send_40_1(COUPLE_PASS)
    super.onAfterOpen()
    ISN("ActivityValentineControl").send_24_24()
  }

  override get pass(): number {
    return COUPLE_PASS
  }

  get #hasPartner(): boolean {
    return ISN("ActivityValentineDataCache").getPartnerId() > 0
  }

  /** What both have gathered. */
  override totalOf(info: PassInfo): number {
    const couple = ISN("ActivityValentineDataCache").getPassInfo()
    return couple ? couple.my_value + couple.ta_value : super.totalOf(info)
  }

  override trackName(track: number): string {
    const tier = tierOf[track]
    return tier ? nameOfTier(tier) : GetLanguage(Texts.ForAll)
  }

  override buy(track: number): void {
    const tier = tierOf[track]
    const bundle = tier && ownBundle(tier, this.#hasPartner)
    if (!bundle) return
    const pay = () => ISN("PayDataCache").Pay(bundle.id)
    if (tier === Tier.High && !this.#hasPartner) askFirst(Texts.PayFullPriceForPavilion, pay)
    else pay()
  }

  override show(): void {
    super.show()
    this.#showCouple()
    this.#tellOfGift()
  }

  override showHeads({ if_buy, if_buy_2 }: PassInfo): void {
    const paid = [if_buy, if_buy_2].map((isBought, i) => {
      const name = this.trackName(i + 1)
      if (isBought) return { name }
      const { cost_level = 0 } = ownBundle(tierOf[i + 1]!, this.#hasPartner) ?? {}
      return { name, price: ISN("PayDataCache").GetPriceString(cost_level), buy: () => this.buy(i + 1) }
    })
    showHeads(this, "heads", [{ name: this.trackName(0) }, ...paid])
  }

  #showCouple(): void {
    const cache = ISN("ActivityValentineDataCache")
    const couple = cache.getPassInfo()
    const { my_value = 0, ta_value = 0, ta_name = "", my_figure, ta_figure, reward_status = 0 } = couple ?? {}
    const isAlone = !this.#hasPartner
    this.#showHalf("mine", ISN("RoleDataCache").GetRoleName(), my_value)
    this.#showHalf("theirs", ta_name, ta_value, isAlone)
    for (const [name, figure] of [
      ["mine", my_figure],
      ["theirs", isAlone ? undefined : ta_figure],
    ] as const) {
      if (!figure || this.#drawn.has(name)) continue
      this.#drawn.add(name)
      drawPerson(this, figure, this.need(`couple/${name}/model`))
    }
    this.need("couple/btnAdd").active = isAlone
    this.need("couple/btnAdd/red").active = isAlone && cache.addRed
    this.need("couple/btnSelect").active = isAlone
    this.need("couple/btnGive").active = !!couple && !isAlone && missingTiers(couple).length > 0
    cache.canGetReward = Number(!reward_status && my_value >= goal && ta_value >= goal)
    quickTaps.setSubject(this.need("couple/prize"), cache.canGetReward)
    const [gtid = 0, count = 0] = prize[0] ?? []
    this.#prize.SetItemId(gtid, count)
    this.need("couple/prize/canGet").active = cache.canGetReward > 0
    this.need("couple/prize/itemGrid/received").active = reward_status > 0
    this.need("couple/prize/txtCaption", Label).text = GetLanguage(Texts.ForBoth)
  }

  #showHalf(name: string, person: string, value: number, isNobody = false): void {
    this.need(`couple/${name}/txtName`, Label).text = person
    this.need(`couple/${name}/ProgressBar`, ProgressBar).progress = Math.min(shareOf(value, goal), 1)
    this.need(`couple/${name}/ProgressBar/txtValue`, Label).text = isNobody
      ? GetLanguage(Texts.NoPartnerYet)
      : `${GetLanguage(Texts.AffectionIs)}${value}`
  }

  #claimPrize(): void {
    const cache = ISN("ActivityValentineDataCache")
    if (cache.canGetReward) {
      ISN("ActivityValentineControl").send_24_30()
      return
    }
    if (cache.getPassInfo()?.reward_status) tip(Texts.NothingLeftToTake)
    else ISN("MessageView").showFlyTip(format(GetLanguage(Texts.WaitsForBothPartners), goal))
    uiMgr.openView("RewardPreview", { title: GetLanguage(Texts.RewardTitle), rewardList: prize })
  }

  #give(): void {
    const couple = ISN("ActivityValentineDataCache").getPassInfo()
    if (!this.#hasPartner || !couple) tip(Texts.FindSomebodyFirst)
    else if (missingTiers(couple).length) uiMgr.openView("ActivityValentinePassSendView", couple)
  }

  /** One notice after the other. */
  #tellOfGift(): void {
    const couple = ISN("ActivityValentineDataCache").getPassInfo()
    if (this.#isTelling || !couple || couple === this.#told || (!couple.gift_status && !couple.gift_status_2)) return
    this.#isTelling = true
    this.#told = couple
    uiMgr.openView("ActivityValentinePassReceiveView", couple)
  }
}
