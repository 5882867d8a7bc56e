import { Texts } from "../../../../build/generated/texts"
import type { ActivityType } from "../../../config/contract/activities"
import { PassTrack, RungState } from "../../../config/contract/tracks"
import { Label } from "../../../engine/components/Label"
import { ProgressBar } from "../../../engine/components/ProgressBar"
import { RichText } from "../../../engine/components/RichText"
import { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { BagEventDefine } from "../../hero/bag/BagDefine"
import { buyTrack } from "../../shared/ladder/buyTrack"
import { Ladder } from "../../shared/ladder/Ladder"
import { lineOf, shareOf } from "../../shared/ladder/lineOf"
import { showHeads } from "../../shared/ladder/showHeads"
import { owned, showPurse } from "../../shared/prices"
import { CLAIMABLE_EFFECT } from "../../shared/reward/claimableEffect"
import { ItemGrid } from "../../shared/widgets/ItemGrid"
import {
  BattlePassDefine,
  emptyPass,
  milestonesOf,
  type PassInfo,
  passLevels,
  passRow,
} from "../../trade/pass/BattlePassDefine"
import { type BoxTexts, PassBox } from "../../trade/pass/public/PassBox"
import { runClock, timeLeftText, WINDOW_CLOCK } from "./clock"
import { pointsOf } from "./passPoints"
import { progressText } from "./progressText"
import { passOf } from "./reds"

export interface EventPass {
  /** The activity whose round names the pass and whose remaining time is shown. */
  type: ActivityType
  /** The id of the pass, if the round doesn't name it. */
  id?: number
  /** There are two paid tracks. Vouchers can pay for them, and one tap claims all rewards of a level. */
  hasTwoTracks?: boolean
  /** Opens the event's own window for paying with vouchers. Default: `BattlePassBuyView`. */
  askForVouchers?(track: number): void
  /** Goods that can be exchanged for experience, and the function that opens the window for it. */
  item?: { goods: number; handIn(): void }
  /** Labels levels with the total experience that they need instead of their number. */
  showsPoints?: boolean
  /** The event's name for experience. */
  points?: Texts
  boxTexts?: BoxTexts
  /** The text with the value of a paid track, from the `ratio` of its bundle. */
  worth?(ratio: number): string
  /** Opens a guide. */
  guide?(): void
  /** Levels are rounds of a game: returns their names. The first round has no row, because all players start there. */
  roundOf?(level: number): string
  /**
   * How the line beside the levels fills: the progress at which the next level's row begins to fill, and how full the
   * row of the reached level is without progress. Default: 0.5 and 0.5.
   */
  line?: readonly [from: number, point: number]
  /** Requests further data from the server at each opening. */
  request?(): void
}

/**
 * The levels of an event's pass with their rewards, the box after the last level, and the milestones for the total
 * experience. Its prefab is a `PassWindow`.
 */
export abstract class EventPassView extends BaseView {
  abstract readonly rules: EventPass
  ladder!: Ladder
  box?: PassBox
  milestones: readonly ItemGrid[] = []
  /** The effects of claimable milestones. */
  readonly #glows: number[] = []

  get boxTexts(): BoxTexts | undefined {
    return this.rules.boxTexts
  }

  /** The first level that is listed. The first round of a game has no row. */
  get firstLevel(): number {
    return this.rules.roundOf ? 2 : 1
  }

  override onInit(): void {
    const { roundOf, item, guide, askForVouchers } = this.rules
    const boxRow = this.node.find("boxRow") ?? undefined
    if (!roundOf) this.box = new PassBox(this, need(boxRow ?? this.node, "box"))
    const taps = {
      claim: (rung: number, track: number) => this.claim(rung + this.firstLevel, track),
      buy: (track: number) => this.buy(track),
    }
    this.ladder = new Ladder(this, taps, "scroll", boxRow)
    if (roundOf || askForVouchers)
      for (const [track, head] of this.need("heads").children.entries())
        if (track) this.onClick(need(head, "txtName"), () => need(head, "btnBuy").active && this.buy(track))
    if (item) this.onClick("progress/purse/item", item.handIn)
    const help = this.node.find("btnHelp")
    if (help && guide) this.onClick(help, guide)
    const [, ...cells] = this.node.find("milestones")?.children ?? []
    this.milestones = cells.map((cell, i) => new ItemGrid(this, need(cell, "itemGrid"), () => this.onMilestone(i)))
  }

  override registerUpdateHandler(): void {
    const hasPass = () => !!ISN("BattlePassDataCache").getPassInfo(this.pass)
    let wasKnown = hasPass()
    this.addEvent(BattlePassDefine.BATTLE_PASS_INFO_UPDATE, () => {
      const isKnown = hasPass()
      // The server removes the pass when the event ends.
      if (wasKnown && !isKnown) this.close()
      else this.show()
      wasKnown = isKnown
    })
    this.addEvent(BagEventDefine.GOODS_INFO_UPDATE, this.showItem)
  }

  override onAfterOpen(): void {
    this.rules.request?.()
    runClock(this, () => this.timeLeft(), WINDOW_CLOCK)
    this.show()
    this.ladder.list.scrollTo(this.firstShown)
  }

  timeLeft(): string {
    return timeLeftText(this.rules.type)
  }

  /** The total experience, on which milestones depend. */
  totalOf({ total_exp }: PassInfo): number {
    return total_exp
  }

  /** The row to which the list scrolls on opening: the first claimable level or, without one, the last claimed one. */
  get firstShown(): number {
    const passes = ISN("BattlePassDataCache")
    const ready = passes.checkRewardRP(this.pass)
    return (ready < 0 ? passes.checkRewardRoll(this.pass) : ready) + 1 - this.firstLevel
  }

  get pass(): number {
    return this.rules.id ?? passOf(this.rules.type)
  }

  trackName(track: number): string {
    const { bundle_id = 0, bundle_id2 = 0 } = passRow(this.pass) ?? {}
    // Two paid tracks have the names of their bundles.
    const sold = this.rules.hasTwoTracks && configPay_mall.getDataByKey([0, bundle_id, bundle_id2][track] ?? 0)
    return sold ? sold.name : GetLanguage(track ? Texts.EventPass : Texts.ForAll)
  }

  claim(level: number, track: number): void {
    const kind = this.rules.hasTwoTracks ? PassTrack.Several : track ? PassTrack.First : PassTrack.Free
    ISN("BattlePassControl").send_40_5(this.pass, level, kind)
  }

  buy(track: number): void {
    const { hasTwoTracks, askForVouchers } = this.rules
    const { bundle_id = 0, bundle_id2 = 0 } = passRow(this.pass) ?? {}
    if (hasTwoTracks)
      buyTrack(track === 2 ? bundle_id2 : bundle_id, () => {
        if (askForVouchers) askForVouchers(track)
        else uiMgr.openView("BattlePassBuyView", this.pass, track === 2)
      })
    else if (ISN("BattlePassDataCache").getPassInfo(this.pass)) ISN("PayDataCache").Pay(this.firstBundle)
  }

  /** The bundle of the first paid track. The server may name another one than the table. */
  get firstBundle(): number {
    return ISN("BattlePassDataCache").getPassInfo(this.pass)?.bundle_id || (passRow(this.pass)?.bundle_id ?? 0)
  }

  show(): void {
    const { roundOf, showsPoints, points } = this.rules
    const known = ISN("BattlePassDataCache").getPassInfo(this.pass)
    // Levels and prices are shown before the player's progress has arrived.
    const info = known ?? emptyPass(this.pass)
    if (!roundOf) this.showProgress(info)
    this.showItem()
    this.showHeads(info)
    this.showLevels(info, !!known)
    this.showMilestones(info)
    if (this.box) this.box.node.active = !!known
    if (known) this.box?.show(known, showsPoints ? { last: pointsOf(this.pass), name: points } : undefined)
  }

  /** The experience that the current level needs. Updates may lack it, so it is read from the table. */
  needOf({ id, lev, need_exp }: PassInfo): number {
    if (this.rules.roundOf) return need_exp
    return passLevels(id).find(({ level }) => level === lev)?.exp ?? need_exp
  }

  showProgress(info: PassInfo): void {
    const { lev, max_lev, exp } = info
    const needed = this.needOf(info)
    const isLast = lev >= max_lev
    this.need("progress/level/txtLevel", Label).text = String(this.rules.showsPoints ? this.totalOf(info) : lev)
    this.need("progress/ProgressBar", ProgressBar).progress = isLast ? 1 : shareOf(exp, needed)
    this.need("progress/ProgressBar/txtExp", Label).text = isLast ? "max" : `${exp}/${needed}`
  }

  showItem(): void {
    const { item } = this.rules
    if (!item) return
    showPurse(this, this.need("progress/purse/item"), item.goods)
    this.need("progress/purse/item/txtNum", Label).text = `x${owned(item.goods)}`
    this.need("progress/purse/red").active = owned(item.goods) > 0
  }

  showHeads({ if_buy, if_buy_2 }: PassInfo): void {
    const { hasTwoTracks, worth } = this.rules
    const paid = [this.firstBundle, passRow(this.pass)?.bundle_id2 ?? 0]
      .slice(0, hasTwoTracks ? 2 : 1)
      .map((bundle, i) => {
        const name = this.trackName(i + 1)
        if ([if_buy, if_buy_2][i]) return { name }
        const { cost_level = 0, ratio = 0 } = configPay_mall.getDataByKey(bundle) ?? {}
        const price = ISN("PayDataCache").GetPriceString(cost_level)
        return { name, price, worth: ratio ? worth?.(ratio) : "", buy: () => this.buy(i + 1) }
      })
    showHeads(this, "heads", [{ name: this.trackName(0) }, ...paid])
  }

  /** Before the pass is known, there are neither locks nor progress. */
  showLevels(info: PassInfo, isKnown: boolean): void {
    const { hasTwoTracks, showsPoints, roundOf, line: [from, point] = [0.5, 0.5] } = this.rules
    const { id, lev, max_lev, exp, free_reward, high_reward, high_reward_2, if_buy, if_buy_2 } = info
    const needed = this.needOf(info)
    const lineAt = (level: number) =>
      needed || roundOf ? lineOf(level, lev, shareOf(exp, needed), point, from) : Number(isKnown)
    let sum = 0
    this.ladder.show(
      passLevels(id).flatMap(({ level, exp: more, reward, high_reward: first, middle_reward: second }) => {
        // A row's `exp` is needed to reach the next level.
        const mark = roundOf?.(level) ?? (showsPoints ? sum : level)
        sum += more
        if (level < this.firstLevel || level > max_lev) return []
        const stateOf = (track: PassInfo["free_reward"]) => track[level - 1]?.status ?? RungState.Ahead
        // Rounds have room for their first goods only.
        const shown = (goods: typeof reward, most: number) => (roundOf ? goods.slice(0, most) : goods)
        const tracks = [
          { goods: shown(reward, 1), state: stateOf(free_reward) },
          { goods: shown(first, 2), state: stateOf(high_reward), isLocked: isKnown && !if_buy },
          { goods: second, state: stateOf(high_reward_2), isLocked: isKnown && !if_buy_2 },
        ]
        return {
          mark,
          isAhead: isKnown && level > lev,
          line: lineAt(level),
          tracks: hasTwoTracks ? tracks : tracks.slice(0, 2),
        }
      }),
    )
  }

  showMilestones(info: PassInfo): void {
    const { id, special_reward_list } = info
    const total = this.totalOf(info)
    const all = milestonesOf(id)
    const reached = all.filter(([, points]) => points <= total).length
    // The line ends at the reached milestone's cell. Cells are 120 apart.
    const lengthTo = (count: number) => Math.max(120 * count - 1, 0)
    if (this.milestones.length)
      this.need("milestones/reach", ProgressBar).progress = shareOf(lengthTo(reached), lengthTo(all.length))
    for (const [i, slot] of this.milestones.entries()) {
      const [milestone = 0, points = 0, [gtid, count] = [0, 0]] = all[i] ?? []
      const cell = slot.node.parent!
      cell.active = gtid > 0
      if (!gtid) continue
      const isClaimed = special_reward_list.includes(milestone)
      const isReady = !isClaimed && total >= points
      slot.SetItemId(gtid, count)
      need(cell, "itemGrid/received").active = isClaimed
      this.removeUIEffect(this.#glows[i] ?? 0)
      this.#glows[i] = isReady ? this.addUIEffect(CLAIMABLE_EFFECT, slot.node, -1, { x: 0, y: 0 }, 0.9) : 0
      need(cell, "txtPoint", RichText).text = isClaimed
        ? GetLanguage(Texts.Claimed)
        : isReady
          ? GetLanguage(Texts.ClaimOfPass)
          : progressText(total, points)
    }
  }

  onMilestone(place: number): void {
    const info = ISN("BattlePassDataCache").getPassInfo(this.pass) ?? emptyPass(this.pass)
    const [id = 0, points = 0] = milestonesOf(this.pass)[place] ?? []
    const slot = this.milestones[place]!
    if (this.totalOf(info) >= points && !info.special_reward_list.includes(id))
      ISN("BattlePassControl").send_40_8(this.pass, id)
    else ISN("BagModel").OpenItemTips(slot.itemId, slot.node)
  }
}
