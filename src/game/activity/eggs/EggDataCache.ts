import type { Reward } from "../../../../build/generated/messages"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import type { Row } from "../../../config/Tables"
import { owned } from "../../shared/prices"
import { isOpen } from "../common/gate"
import { ActivityType } from "../framework/ActivityDefine"
import { EggEvent } from "./EggDefine"

declare global {
  interface Singletons {
    EggDataCache: EggDataCache
  }
}

export interface EggInfo {
  ceng: number
  /** By place: what was in the eggs that are open. */
  pos_rewards: Map<number, { goods_id: number; goods_num: number }>
  choose_list: readonly Reward[]
  /** The grand prize, once it is chosen. */
  choose_goods: Reward | undefined
  total: number
  sum_rewards: Set<number>
}

const EGGS = ActivityType.FrogEgg

/** Floors of golden eggs, by activity: the server knows what is in them. */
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
      if (info) info.choose_goods = chosen(reward)
      normalEvent.emit(EggEvent.OnActivityEggUpdate)
    })
    netManager.addEventListener("act.act_break_gold_egg_break_s2c", answer => {
      const info = this.getEggInfo(answer.act_type)
      if (!info) return
      info.total = answer.total
      for (const egg of answer.pos_rewards) info.pos_rewards.set(egg.pos, egg)
      normalEvent.emit(EggEvent.OnActivityEggOpen, answer)
    })
    netManager.addEventListener("act.act_gold_egg_count_reward_s2c", ({ act_type, sum_rewards }) => {
      for (const row of sum_rewards) this.getEggInfo(act_type)?.sum_rewards.add(row)
      normalEvent.emit(EggEvent.OnActivityEggReward)
    })
  }

  send_egg_info(act_type: number): void {
    netManager.send("act.act_break_gold_egg_info_c2s", { act_type }, true)
  }

  /** Breaks an egg, or with 0 all that are left. */
  send_egg_open(act_type: number, pos: number): void {
    netManager.send("act.act_break_gold_egg_break_c2s", { act_type, pos }, true)
  }

  send_egg_choose(act_type: number, goods_id: number): void {
    netManager.send("act.act_break_gold_egg_choose_c2s", { act_type, goods_id }, true)
  }

  send_egg_next(act_type: number): void {
    netManager.send("act.act_break_gold_egg_next_c2s", { act_type }, true)
  }

  send_egg_reward(act_type: number, reward_id: number): void {
    netManager.send("act.act_gold_egg_count_reward_c2s", { act_type, reward_id }, true)
  }

  getEggInfo(type: number): EggInfo | undefined {
    return this.#infos.get(type)
  }

  /** What one egg costs. */
  costOf(type: number): readonly [gtid: number, count: number] {
    const [gtid = 0, count = 1] = ConfigGlobal.break_gold_egg_expend.find(([of]) => of === type)?.[1] ?? []
    return [gtid, count]
  }

  /** How many eggs lie on a floor; the last one of the table goes on for ever. */
  eggsOn(type: number, floor: number): number {
    return rowsOnFloor(type, floor, configBreak_gold_egg_layers.getDatas())[0]?.num ?? 0
  }

  /** The next reward for the number of eggs, or the last when all are claimed. */
  nextStep(type: number): { row: Row<"Break_cumulative_times">; isClaimed: boolean; isReady: boolean } | undefined {
    const rows = (configBreak_cumulative_times.getDatas() ?? []).filter(row => row.type === type)
    const { sum_rewards, total = 0 } = this.getEggInfo(type) ?? {}
    const next = rows.find(({ id }) => !sum_rewards?.has(id))
    const row = next ?? rows.at(-1)
    return row && { row, isClaimed: !next, isReady: !!next && total >= row.cumulative_times }
  }

  /** 1 while there is enough for the fullest floor, or a reward waits. */
  getEggRed(): number {
    if (!isOpen(EGGS)) return 0
    const isRich = owned(this.costOf(EGGS)[0]) >= ConfigGlobal.one_click_break_gold_egg
    return isRich || (this.getEggInfo(EGGS) && this.nextStep(EGGS)?.isReady) ? 1 : 0
  }
}

/** Goods 0 are no choice. */
function chosen(prize: Reward | null | undefined): Reward | undefined {
  return prize?.gtid ? prize : undefined
}

/** The rows of an activity's round for a floor; above the last one they stay as they are. */
export function rowsOnFloor<T extends { type: number; group_id: number; layers: number }>(
  type: number,
  floor: number,
  rows: readonly T[] = [],
): T[] {
  const group = ISN("ActivityDataCache").GetActivityInfo(type)?.roundCfg?.group_id
  const own = rows.filter(row => row.type === type && row.group_id === group)
  const last = own.some(({ layers }) => layers === floor) ? floor : own.at(-1)?.layers
  return own.filter(({ layers }) => layers === last)
}
