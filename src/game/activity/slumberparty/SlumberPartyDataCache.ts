import type { Messages } from "../../../../build/generated/messages"
import { update } from "../../../base/update"
import type { ActivityType } from "../../../config/contract/activities"
import { RungState } from "../../../config/contract/tracks"
import { ofRound } from "../framework/rounds"
import { type PillowFightInfo, SlumberPartyEvent } from "./SlumberPartyDefine"

/** The received state of the pillow fight. */
export class SlumberPartyDataCache {
  /** The number of claimable rewards of the pillow fight. */
  FightRed = 0
  readonly #fight: PillowFightInfo = {
    lev: 0,
    lev_succ: 0,
    boss_id: 0,
    hp: 0,
    hp_max: 0,
    times: 0,
    score_list_self: new Map(),
    score_list_serv: new Map(),
  }

  updateFightInfo(message: Messages["act.act_pillow_info_s2c"]): void {
    const { lev, lev_succ, boss_id, hp, hp_max, times, score_list_self, score_list_serv } = message
    update(this.#fight, { lev, lev_succ, boss_id, hp, hp_max, times })
    for (const [scores, received] of [
      [this.#fight.score_list_self, score_list_self],
      [this.#fight.score_list_serv, score_list_serv],
    ] as const)
      for (const { id, status, reward_list } of received) scores.set(id, { status, reward: reward_list[0] })
    const ready = [...score_list_self, ...score_list_serv].filter(({ status }) => status === RungState.Claimable)
    this.FightRed = ready.length
    normalEvent.emit(SlumberPartyEvent.OnPartyFightInfoUpdate)
  }

  getFightInfo(): Readonly<PillowFightInfo> {
    return this.#fight
  }

  /** Returns the row with the boss and the cost of a pillow in the current round. */
  getBoss(type: ActivityType) {
    return ofRound(configActivity_boss.rows, type).at(0)
  }

  /** Returns the `gtid` and count that one throw costs. */
  GetFightCost(type: ActivityType): readonly number[] {
    return this.getBoss(type)?.expend ?? []
  }
}
