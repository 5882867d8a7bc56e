/*
 * Keeps the last received record of each fund and works out from it which rewards can be claimed.
 * `progressOf` compares the progress in a message with the table `Fund_reward` and gives each
 * reward a state, which the record then carries next to the fields of the message. The queries
 * only read those states, and `setClaimed` patches them in place. Both writers emit on
 * `normalEvent` after the change, so listeners find the new state.
 */
import type { Messages } from "../../../../build/generated/messages"
import { FundTrack, RungState } from "../../../config/contract/tracks"
import { FundEventDefine, type FundInfo, type FundProgress, FundType } from "./FundDefine"

declare global {
  interface Singletons {
    FundDataCache: FundDataCache
  }
}

const tracks = [FundTrack.Free, FundTrack.High, FundTrack.Mid] as const

/** The received state of the funds. A fund has rewards for each level on a free track and on two paid ones. */
export class FundDataCache {
  readonly #funds = new Map<number, FundInfo>()

  /**
   * Replaces the whole record, so states patched by `setClaimed` are rebuilt from the lists in the
   * message.
   */
  initFundInfo(message: Messages["fund.fund_info_s2c"]): void {
    this.#funds.set(message.fund_id, { ...message, ...progressOf(message) })
    normalEvent.emit(FundEventDefine.FUND_INIT_FINISH)
  }

  /**
   * Level 3 is written to index 2. `lev` and the lists from the message stay as received, and the
   * event is emitted even for a fund without a record.
   */
  setClaimed(fund: number, levels: Readonly<Record<FundTrack, readonly number[]>>): void {
    const states = this.#funds.get(fund)?.states
    if (states)
      for (const track of tracks) for (const level of levels[track]) states[track][level - 1] = RungState.Claimed
    normalEvent.emit(FundEventDefine.FUND_UPDATE_INFO)
  }

  getFundInfoByFundID(fund: number): FundInfo | undefined {
    return this.#funds.get(fund)
  }

  /** Returns where the first claimable level stands in the fund, or -1. */
  checkRewardRP(fund: FundType): number {
    if (!isOpen(fund)) return -1
    return this.#levelsWith(fund, RungState.Claimable)[0] ?? -1
  }

  /** Returns the index of the last level with a claimed reward, -1 for none. */
  checkRewardRoll(fund: number): number {
    return this.#levelsWith(fund, RungState.Claimed).at(-1) ?? -1
  }

  /** Whether all rewards of a fund are claimed. */
  checkGetAllReward(fund: number): boolean {
    const states = this.#funds.get(fund)?.states
    return !!states && isOpen(fund) && tracks.every(track => states[track].every(state => state === RungState.Claimed))
  }

  /** Whether any fund has a claimable reward. */
  checkFund(): boolean {
    return [FundType.Level, FundType.Box].some(fund => this.checkRewardRP(fund) >= 0)
  }

  /**
   * Looks only at the first `lev` indexes, so levels must run 1, 2, 3 in table order. One matching
   * track is enough for an index to count.
   */
  #levelsWith(fund: number, wanted: RungState): number[] {
    const { states, lev = 0 } = this.#funds.get(fund) ?? {}
    if (!states) return []
    return Array.from({ length: lev }, (_, i) => i).filter(i => tracks.some(track => states[track][i] === wanted))
  }
}

function isOpen(fund: number): boolean {
  const condition = configFund.getDataByKey(fund)?.open_condition
  return !condition || ISN("RoleDataCache").CheckFuncOpen(condition)
}

function progressOf(message: Messages["fund.fund_info_s2c"]): FundProgress {
  const rows = configFund_reward.getDataListByKey(message.fund_id) ?? []
  // Needs rows sorted by rising `condition[2]`. With needs of 10, 20 and 30 and a progress of 25,
  // `ahead` is 2, so two rows are reached and `lev` comes from the second. If no row is ahead,
  // `findIndex` gives -1 and all rows are reached.
  const ahead = rows.findIndex(({ condition }) => message.process < (condition[2] ?? 0))
  const reached = ahead < 0 ? rows.length : ahead
  const statesOf = (isBought: boolean, claimed: readonly number[]) =>
    rows.map(({ level }, i) => {
      // Checked first, so a claimed reward stays claimed whatever the progress or the purchase
      // says.
      if (claimed.includes(level)) return RungState.Claimed
      return isBought && i < reached ? RungState.Claimable : RungState.Ahead
    })
  const { pay_status, pay_status_2, free_got_reward, high_got_reward, high_got_reward_2 } = message
  return {
    lev: rows[reached - 1]?.level ?? 0,
    states: {
      [FundTrack.Free]: statesOf(true, free_got_reward),
      [FundTrack.High]: statesOf(!!pay_status, high_got_reward),
      [FundTrack.Mid]: statesOf(!!pay_status_2, high_got_reward_2),
    },
  }
}
