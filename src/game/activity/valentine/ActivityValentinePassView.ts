/*
 * Combines the tracks of the pass with a couple panel: both characters, their affection, the
 * shared prize and the buttons for finding a partner or giving a tier. Opening it requests fresh
 * data, and when the couple's state arrives, show redraws tracks, box and panel from the data
 * caches. #showCouple also writes canGetReward to the cache, where #claimPrize reads it on a tap.
 * Notices about gifts go through #announceGift, which runs after a redraw and after a closed
 * notice, and lets one through at a time.
 */
import { Texts } from "../../../../build/generated/texts"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { ActivityType } from "../../../config/contract/activities"
import { Tier } from "../../../config/contract/eventGames"
import { COUPLE_PASS } from "../../../config/contract/tracks"
import { textWith } from "../../../core/util/textWith"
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
import { gatheredIn } from "../../trade/pass/public/PassBox"
import { type EventPass, EventPassView } from "../common/EventPassView"
import { addCharacter, confirmWithYes } from "./people"
import { missingTiers, nameOfTier, ownBundle } from "./tiers"
import { ActivityValentineEvent, type Couple } from "./ValentineDefine"

/**
 * The affection that each partner must reach alone, and the rewards for it. The slot shows the
 * first reward, the preview lists them all.
 */
const [goal, prize] = ConfigGlobal.tanabata_battlepass_limited_reward

/** The tiers of the tracks. The first track is free. */
const tierOf = [undefined, Tier.High, Tier.Middle] as const

/** The pass that both partners fill, and the reward for two partners who have each gathered enough affection. */
export class ActivityValentinePassView extends EventPassView {
  override readonly rules: EventPass = {
    type: ActivityType.Qixi,
    hasTwoTracks: true,
    showsPoints: true,
    line: [0.3, 0.7],
    boxTexts: { about: Texts.BoxFillsPerAffection },
  }

  readonly isBoxPaid = true
  #prize!: ItemGrid
  /** The nodes whose characters were drawn since the view was opened. */
  #drawn = new Set<string>()
  /** Whether a notice about a tier from the partner is open. */
  #isNoticeOpen = false
  /** The state for which the last notice was opened. The next notice waits for a newer state. */
  #announced: Couple | undefined

  override onInit(): void {
    super.onInit()
    this.#prize = new ItemGrid(this, this.need("couple/prize/itemGrid"), () => this.#claimPrize())
    this.onClick("couple/btnAdd", () => {
      // The flag is cleared in the cache as well as on the node, because #showCouple sets the node
      // from the flag at the next update.
      ISN("ActivityValentineDataCache").addRed = false
      this.need("couple/btnAdd/red").active = false
      uiMgr.openView("ActivityValentineInviteView")
    })
    this.onClick("couple/btnFlower", () => uiMgr.openView("ActivityValentineSendView"))
    this.onClick("couple/btnGive", () => this.#give())
    this.onClick("couple/btnSelect", () => uiMgr.openView("ActivityValentineSelectView"))
    this.onClick("btnHelp", () => showRules(Texts.GardenPassRules))
  }

  override registerUpdateHandler(): void {
    super.registerUpdateHandler()
    this.addEvent(ActivityValentineEvent.OnActivityValentinePassInfo, this.show)
    this.addRedPoint("qixi_select", this.need("couple/btnSelect"), { x: 26, y: 26 }, RedPointType.Dot)
    // A state that arrived while the notice was open was held back, so closing the notice has to
    // check again.
    this.addEvent(ViewEvent.ViewClose, name => {
      if (name !== "ActivityValentinePassReceiveView") return
      this.#isNoticeOpen = false
      this.#announceGift()
    })
  }

  override onAfterOpen(): void {
    // Characters are drawn afresh at each opening. #announced is kept, so a state that was already
    // announced does not open its notice again.
    this.#drawn.clear()
    this.#isNoticeOpen = false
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

  /** The affection of both partners. */
  override totalOf(info: PassInfo): number {
    // With 120 and 80 the total is 200. Until the couple's state is known, the total of the base
    // class is used.
    const couple = ISN("ActivityValentineDataCache").getPassInfo()
    return couple ? couple.my_value + couple.ta_value : super.totalOf(info)
  }

  override trackName(track: number): string {
    const tier = tierOf[track]
    return tier ? nameOfTier(tier) : GetLanguage(Texts.ForAll)
  }

  override buy(track: number): void {
    // The free track has no tier, so nothing is bought for it. The bundle also depends on whether
    // there is a partner.
    const tier = tierOf[track]
    const bundle = tier && ownBundle(tier, this.#hasPartner)
    if (!bundle) return
    const pay = () => ISN("PayDataCache").Pay(bundle.id)
    // Only the high tier without a partner needs a confirmation first, since the text warns of the
    // full price.
    if (tier === Tier.High && !this.#hasPartner) confirmWithYes(Texts.PayFullPriceForPavilion, pay)
    else pay()
  }

  override show(): void {
    super.show()
    this.#showBox()
    this.#showCouple()
    this.#announceGift()
  }

  override showHeads({ if_buy, if_buy_2 }: PassInfo): void {
    // Track 0 is free, so the index is shifted by one: if_buy belongs to track 1, the high tier,
    // and if_buy_2 to track 2, the middle tier. A bought track gets a name without price or buy
    // action.
    const paid = [if_buy, if_buy_2].map((isBought, i) => {
      const name = this.trackName(i + 1)
      if (isBought) return { name }
      const { cost_level = 0 } = ownBundle(tierOf[i + 1]!, this.#hasPartner) ?? {}
      return { name, price: ISN("PayDataCache").GetPriceString(cost_level), buy: () => this.buy(i + 1) }
    })
    showHeads(this, "heads", [{ name: this.trackName(0) }, ...paid])
  }

  /** Shows no more experience than the box needs. */
  #showBox(): void {
    const info = ISN("BattlePassDataCache").getPassInfo(COUPLE_PASS)
    if (!info) return
    const { extra_need_exp } = info
    // With 130 gathered and 100 needed, the text reads 100/100.
    const gathered = Math.min(gatheredIn(info), extra_need_exp)
    this.need("box/ProgressBar/txtExp", Label).text = `${gathered}/${extra_need_exp}`
  }

  #showCouple(): void {
    const cache = ISN("ActivityValentineDataCache")
    const couple = cache.getPassInfo()
    // The defaults let the panel be drawn before the couple's state has arrived.
    const { my_value = 0, ta_value = 0, ta_name = "", my_figure, ta_figure, reward_status = 0 } = couple ?? {}
    const hasPartner = this.#hasPartner
    this.#showHalf("mine", ISN("RoleDataCache").GetRoleName(), my_value)
    this.#showHalf("theirs", hasPartner ? ta_name : "", hasPartner ? ta_value : 0, hasPartner)
    for (const [name, figure] of [
      ["mine", my_figure],
      ["theirs", hasPartner ? ta_figure : undefined],
    ] as const) {
      // show runs on every update, and without this check each run would add another character to
      // the same node. A half without a figure is not marked as drawn, so a later update can still
      // fill it.
      if (!figure || this.#drawn.has(name)) continue
      this.#drawn.add(name)
      addCharacter(this, figure, this.need(`couple/${name}/model`))
    }
    // Hiding the node also hides a character that was drawn while there was a partner.
    this.need("couple/theirs/model").active = hasPartner
    this.need("couple/btnAdd").active = !hasPartner
    this.need("couple/btnAdd/red").active = !hasPartner && cache.addRed
    this.need("couple/btnSelect").active = !hasPartner
    this.need("couple/btnGive").active = !!couple && hasPartner && missingTiers(couple).length > 0
    // Both partners must reach the goal on their own; the sum does not count. With a goal of 500,
    // values of 500 and 499 give 0, and 500 and 500 give 1 unless the reward was already claimed.
    cache.canGetReward = Number(!reward_status && my_value >= goal && ta_value >= goal)
    quickTaps.setSubject(this.need("couple/prize"), cache.canGetReward)
    this.#prize.SetItemId(...prize[0])
    this.need("couple/prize/canGet").active = cache.canGetReward > 0
    this.need("couple/prize/itemGrid/received").active = reward_status > 0
    const caption = this.need("couple/prize/txtCaption", Label)
    caption.text = GetLanguage(reward_status ? Texts.AllClaimed : Texts.ForBoth)
    caption.bold = reward_status > 0
  }

  #showHalf(name: string, person: string, value: number, isKnown = true): void {
    this.need(`couple/${name}/txtName`, Label).text = person
    this.need(`couple/${name}/ProgressBar`, ProgressBar).progress = shareOf(value, goal)
    this.need(`couple/${name}/ProgressBar/txtValue`, Label).text = isKnown
      ? `${GetLanguage(Texts.AffectionIs)}${value}`
      : GetLanguage(Texts.NoPartnerYet)
  }

  /**
   * Relies on canGetReward from the last #showCouple. If the prize can't be claimed, a tip gives
   * the reason and the preview opens in either case.
   */
  #claimPrize(): void {
    const cache = ISN("ActivityValentineDataCache")
    if (cache.canGetReward) {
      ISN("ActivityValentineControl").send_24_30()
      return
    }
    if (cache.getPassInfo()?.reward_status) tip(Texts.AllClaimed)
    else ISN("MessageView").showFlyTip(textWith(Texts.WaitsForBothPartners, goal))
    uiMgr.openView("RewardPreview", { title: GetLanguage(Texts.RewardTitle), rewardList: prize })
  }

  #give(): void {
    const couple = ISN("ActivityValentineDataCache").getPassInfo()
    // If the partner already has both tiers, a tap does nothing.
    if (!this.#hasPartner || !couple) tip(Texts.FindSomebodyFirst)
    else if (missingTiers(couple).length) uiMgr.openView("ActivityValentinePassSendView", couple)
  }

  /** Opens the notice about a tier from the partner. Two tiers are announced one after the other. */
  #announceGift(): void {
    const couple = ISN("ActivityValentineDataCache").getPassInfo()
    // States are compared by identity, so an object counts as new even if its contents are the
    // same. The flag is set before the view opens, so that an update in the meantime can't open a
    // second notice.
    if (this.#isNoticeOpen || !couple || couple === this.#announced || (!couple.gift_status && !couple.gift_status_2))
      return
    this.#isNoticeOpen = true
    this.#announced = couple
    uiMgr.openView("ActivityValentinePassReceiveView", couple)
  }
}
