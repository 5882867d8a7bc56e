/*
 * Draws one fund as a ladder of levels with three reward columns. The fund id comes from
 * `openArgs`, and everything else is read afresh from `FundDataCache` and the tables whenever
 * `#show` runs, on opening and on each registered event. Claims go out through `FundControl` and
 * change nothing here; the screen follows when the cache emits. The ladder and the heads speak in
 * column indexes, which `tracks` turns into a `FundTrack`.
 */
import { Texts } from "../../../../build/generated/texts"
import { FundTrack, RungState } from "../../../config/contract/tracks"
import type { Row } from "../../../config/Tables"
import { textWith } from "../../../core/util/textWith"
import { Button } from "../../../engine/components/Button"
import { Label } from "../../../engine/components/Label"
import { ProgressBar } from "../../../engine/components/ProgressBar"
import { Sprite } from "../../../engine/components/Sprite"
import { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { buyTrack } from "../../shared/ladder/buyTrack"
import { Ladder, type Rung } from "../../shared/ladder/Ladder"
import { lineOf, shareOf } from "../../shared/ladder/lineOf"
import { showHeads } from "../../shared/ladder/showHeads"
import { PayEventDefine } from "../payment/PayDefine"
import { FundEventDefine, FundType } from "./FundDefine"

/** The tracks in the order of their columns on the screen. */
const tracks = [FundTrack.Free, FundTrack.Mid, FundTrack.High] as const
/**
 * Runs parallel to `tracks`, so a change in the order of one needs the same change in the other.
 */
const trackNames = [Texts.TrackForAll, Texts.SilverFund, Texts.GoldFund]

/** Shows the rewards of a fund by level, on the free track and on the paid ones. */
export class FundView extends BaseView {
  declare openArgs: [fund: number]
  override poolTime = 3000
  #ladder!: Ladder

  override onInit(): void {
    this.#ladder = new Ladder(this, {
      // The ladder counts rungs from 0 but the request takes a level, so rung 0 claims level 1.
      claim: (rung, track) => ISN("FundControl").reqFundReward(this.#fund, rung + 1, tracks[track]!),
      buy: track => this.#buy(tracks[track]!),
    })
    // Column 0 is the free track, which has nothing to buy, so its head gets no handler.
    for (const [i, head] of this.need("heads").children.entries())
      if (i) this.onClick(need(head, "txtName"), () => this.#buy(tracks[i]!))
    this.onClick("btnAll", () => ISN("FundControl").reqAllCanGet(this.#fund))
  }

  override registerUpdateHandler(): void {
    this.addEvent(FundEventDefine.FUND_INIT_FINISH, this.#show)
    this.addEvent(FundEventDefine.FUND_UPDATE_INFO, this.#show)
    this.addEvent(PayEventDefine.PAY_RECHARGE_SUCCESS, this.#show)
  }

  override onAfterOpen(): void {
    const row = configFund.getDataByKey(this.#fund)!
    this.need("imgTitle/txtTitle", Label).text = GetLanguage(row.language_id)
    this.need("progress", Sprite).picture = `kit/sheet-24/${this.#fund === FundType.Level ? "white" : "gold"}`
    this.loadIcon(this.need("progress/imgSign", Sprite), "recharge_gift", row.poster_pages)
    this.#show()
    const cache = ISN("FundDataCache")
    const ready = cache.checkRewardRP(this.#fund)
    // Scrolls to the first claimable level, else to the last claimed one, else to the top. With
    // levels 1 to 3 claimed and nothing claimable, that is index 2. `Math.max` turns the -1 for
    // none into 0.
    this.#ladder.list.scrollTo(Math.max(ready < 0 ? cache.checkRewardRoll(this.#fund) : ready, 0))
  }

  /**
   * Read at each use, so the handlers registered once in `onInit` act on the fund in the current
   * `openArgs`.
   */
  get #fund(): number {
    return this.openArgs[0]
  }

  #show(): void {
    const rows = configFund_reward.getDataListByKey(this.#fund) ?? []
    const cache = ISN("FundDataCache")
    const { process = 0, lev = 0 } = cache.getFundInfoByFundID(this.#fund) ?? {}
    this.#ladder.show(rows.map((row, i) => this.#rungOf(row, rows[i - 1])))
    // The goal is the need of the first level above `lev`, or of the last level once all are
    // reached. With needs of 10, 20 and 30, a progress of 25 reads 25/30, and 45 is capped to
    // 30/30.
    const goal = goalOf(rows.find(({ level }) => level > lev) ?? rows.at(-1))
    this.need("progress/ProgressBar", ProgressBar).progress = shareOf(process, goal)
    this.need("progress/ProgressBar/txtProgress", Label).text = `${Math.min(process, goal)}/${goal}`
    const isClaimable = cache.checkRewardRP(this.#fund) >= 0
    this.need("btnAll", Button).grey = !isClaimable
    this.need("btnAll/red").active = isClaimable
    this.#showHeads()
  }

  #showHeads(): void {
    const shop = ISN("PayDataCache")
    const heads = tracks.map((track, i) => {
      const name = GetLanguage(trackNames[i]!)
      // An unlocked track gets a name only; the price and the buy action are added just for tracks
      // still on sale.
      if (this.#isUnlocked(track)) return { name }
      const { cost_level = 0 } = configPay_mall.getDataByKey(this.#bundleOf(track)) ?? {}
      return { name, price: shop.GetPriceString(cost_level), buy: () => this.#buy(track) }
    })
    showHeads(this, "heads", heads)
  }

  #rungOf(row: Row<"Fund_reward">, before?: Row<"Fund_reward">): Rung {
    const { level, reward, mid_reward, high_reward } = row
    const { process = 0, lev = 0, states } = ISN("FundDataCache").getFundInfoByFundID(this.#fund) ?? {}
    // Measures progress within the stretch from the previous level's need to this one's. At a
    // progress of 25, a row needing 30 after one needing 20 passes 5 of 10. The first row has no
    // `before`, so its stretch starts at 0, and for rows further ahead the first number is
    // negative.
    const done = shareOf(process - goalOf(before), goalOf(row) - goalOf(before))
    // Longer reward lists in the table are cut here, so goods past these counts don't appear on
    // the rung.
    const goods = {
      [FundTrack.Free]: reward.slice(0, 1),
      [FundTrack.Mid]: mid_reward.slice(0, 2),
      [FundTrack.High]: high_reward.slice(0, 3),
    }
    return {
      mark: textWith(Texts.PlainValue, goalOf(row)),
      isAhead: level > lev,
      line: lineOf(level, lev, done),
      tracks: tracks.map(track => ({
        goods: goods[track],
        state: states?.[track][level - 1] ?? RungState.Ahead,
        isLocked: !this.#isUnlocked(track),
      })),
    }
  }

  /**
   * Pairs High with `pay_status` and Mid with `pay_status_2`, as `progressOf` does when it sets
   * the states. Without a record both paid tracks count as locked.
   */
  #isUnlocked(track: FundTrack): boolean {
    const { pay_status, pay_status_2 } = ISN("FundDataCache").getFundInfoByFundID(this.#fund) ?? {}
    return track === FundTrack.Free || !!(track === FundTrack.High ? pay_status : pay_status_2)
  }

  /**
   * Meant for paid tracks only: anything but High gets the bundle of Mid. The fund must have a row
   * in `Fund`.
   */
  #bundleOf(track: FundTrack): number {
    const { gift_id, mid_gift_id } = configFund.getDataByKey(this.#fund)!
    return track === FundTrack.High ? gift_id : mid_gift_id
  }

  /**
   * The click handlers on the heads stay registered after a purchase, so this check is what stops
   * a second one. The last argument of `FundBuyView` is true for Mid and false for High.
   */
  #buy(track: FundTrack): void {
    if (this.#isUnlocked(track)) return
    buyTrack(this.#bundleOf(track), () => uiMgr.openView("FundBuyView", this.#fund, track === FundTrack.Mid))
  }
}

/** Returns the progress that a level needs. */
function goalOf(row: Row<"Fund_reward"> | undefined): number {
  // The same column that `progressOf` compares with the progress, so the bar and the reward states
  // agree.
  return row?.condition[2] ?? 0
}
