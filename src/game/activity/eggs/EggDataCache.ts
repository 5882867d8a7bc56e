import type { Reward } from "../../../../build/generated/messages"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import { ActivityType } from "../../../config/contract/activities"
import type { Row } from "../../../config/Tables"
import { owned } from "../../shared/prices"
import { isOpen } from "../common/gate"
import { ofRound } from "../framework/rounds"
import { EggEvent } from "./EggDefine"
import { EGGS_AT_MOST } from "./eggLayout"

declare global {
  interface Singletons {
    EggDataCache: EggDataCache
  }
}

export interface EggInfo {
  /** The floor, from 1. */
  ceng: number
  /** The contents of the broken eggs, by position. */
  pos_rewards: Map<number, { goods_id: number; goods_num: number }>
  /** The goods that can be chosen as the grand prize. */
  choose_list: readonly Reward[]
  /** The chosen grand prize. Undefined until the player has chosen. */
  choose_goods: Reward | undefined
  /** The number of eggs broken on all floors. */
  total: number
  /** Row ids of the claimed rewards for the number of eggs. */
  sum_rewards: Set<number>
}

const EGGS = ActivityType.FrogEgg

/** The received state of the golden eggs, by activity type. */
export class EggDataCache {
  readonly #infos = new Map<number, EggInfo>()

  constructor() {
    netManager.addEventListener("act.act_break_gold_egg_info_s2c", ({ act_type, ...info }) => {
      this.#infos.set(act_type, {
        ...info,
        pos_rewards: new Map(info.pos_rewards.map(egg => [egg.pos, egg])),
        choose_goods: chosen(info.choose_goods),
        sum_rewards: new Set(info.sum_rewards),
      })
      normalEvent.emit(EggEvent.OnActivityEggUpdate)
    })
    netManager.addEventListener("act.act_break_gold_egg_choose_s2c", ({ act_type, reward }) => {
      const info = this.getEggInfo(act_type)
      if (!info) return
      info.choose_goods = chosen(reward)
      normalEvent.emit(EggEvent.OnActivityEggUpdate)
    })
    netManager.addEventListener("act.act_break_gold_egg_break_s2c", reply => {
      const info = this.getEggInfo(reply.act_type)
      if (!info) return
      info.total = reply.total
      for (const egg of reply.pos_rewards) info.pos_rewards.set(egg.pos, egg)
      normalEvent.emit(EggEvent.OnActivityEggOpen, reply)
    })
    netManager.addEventListener("act.act_gold_egg_count_reward_s2c", ({ act_type, sum_rewards }) => {
      const info = this.getEggInfo(act_type)
      if (!info) return
      for (const row of sum_rewards) info.sum_rewards.add(row)
      normalEvent.emit(EggEvent.OnActivityEggReward)
    })
  }

  send_egg_info(act_type: ActivityType): void {
    netManager.send("act.act_break_gold_egg_info_c2s", { act_type }, true)
  }

  /** Breaks the egg at a position. 0 breaks all eggs that are left. */
  send_egg_open(act_type: ActivityType, pos: number): void {
    netManager.send("act.act_break_gold_egg_break_c2s", { act_type, pos }, true)
  }

  send_egg_choose(act_type: ActivityType, goods_id: number): void {
    netManager.send("act.act_break_gold_egg_choose_c2s", { act_type, goods_id }, true)
  }

  send_egg_next(act_type: ActivityType): void {
    netManager.send("act.act_break_gold_egg_next_c2s", { act_type }, true)
  }

  send_egg_reward(act_type: ActivityType, reward_id: number): void {
    netManager.send("act.act_gold_egg_count_reward_c2s", { act_type, reward_id }, true)
  }

  getEggInfo(type: ActivityType): EggInfo | undefined {
    return this.#infos.get(type)
  }

  /** The price of breaking one egg. */
  costOf(type: ActivityType): readonly [gtid: number, count: number] {
    const [gtid = 0, count = 1] = ConfigGlobal.break_gold_egg_expend.find(([other]) => other === type)?.[1] ?? []
    return [gtid, count]
  }

  /** The number of eggs on a floor. */
  eggsOn(type: ActivityType, floor: number): number {
    return rowsOnFloor(type, floor, configBreak_gold_egg_layers.rows)[0]?.num ?? 0
  }

  /** The next reward for the number of broken eggs. If all are claimed, the last one. */
  nextStep(
    type: ActivityType,
  ): { row: Row<"Break_cumulative_times">; isClaimed: boolean; isReady: boolean } | undefined {
    const rows = configBreak_cumulative_times.rows.filter(row => row.type === type)
    const { sum_rewards, total = 0 } = this.getEggInfo(type) ?? {}
    const next = rows.find(({ id }) => !sum_rewards?.has(id))
    const row = next ?? rows.at(-1)
    return row && { row, isClaimed: !next, isReady: !!next && total >= row.cumulative_times }
  }

  /** 1 if the player owns enough spoons for the largest floor, or can claim a reward. Else 0. */
  getEggRed(): number {
    if (!isOpen(EGGS)) return 0
    const hasSpoons = owned(this.costOf(EGGS)[0]) >= EGGS_AT_MOST
    return hasSpoons || (this.getEggInfo(EGGS) && this.nextStep(EGGS)?.isReady) ? 1 : 0
  }
}

/** The server sends goods with the id 0 if nothing is chosen. */
function chosen(prize: Reward | null | undefined): Reward | undefined {
  return prize?.gtid ? prize : undefined
}

/** The rows of a floor in the current round, sorted by id. Floors without rows repeat the highest one. */
export function rowsOnFloor<T extends { id: number; type: ActivityType; group_id: number; layers: number }>(
  type: ActivityType,
  floor: number,
  rows: readonly T[] = [],
): T[] {
  const own = ofRound(rows, type)
  const layer = own.some(({ layers }) => layers === floor) ? floor : Math.max(...own.map(({ layers }) => layers))
  return own.filter(({ layers }) => layers === layer).sort((a, b) => a.id - b.id)
}
