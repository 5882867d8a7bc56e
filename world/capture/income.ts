import { Goods } from "../../build/generated/goods"
import { TaskKind } from "../../content/tasks/kinds"
import { MINUTE } from "../../src/base/seconds"
import { WHOLE } from "../../src/base/shares"
import { ConfigGlobal } from "../../src/config/ConfigGlobal"
import { IncomeType } from "../../src/config/contract/capture"
import { countOf } from "../counts"
import type { GoodsPair } from "../economy"
import type { Player } from "../Player"
import { captivitiesUnder } from "./captivity"

export interface Income {
  /** Time in which at least one captive has worked. */
  seconds: number
  coins: number
}

/** Returns a captive's income in coins per minute: a share of its idle rewards. */
export function wageOf(captive: Player): number {
  const part = (countOf(captive, [TaskKind.Parts]) ?? 0) + 1
  const road = captive.world.tables.Chapter.getDataByKey(part)?.online_reward1[0]?.[1] ?? 0
  return Math.round((road * ConfigGlobal.capture_slave_reward_rate) / WHOLE)
}

/** Adds the income since the last call. Call it before the captives change. */
export function countIncome(master: Player, kind = master.isOnline ? IncomeType.Online : IncomeType.Offline): void {
  const { world } = master
  const record = master.data("capture")
  const income = record.income[kind]
  const now = world.seconds()
  const room = ConfigGlobal.capture_slave_reward_limit - income.seconds
  const end = Math.min(now, record.paidUntil + room)
  let longest = 0
  for (const { captive, since, until } of captivitiesUnder(master)) {
    const worked = Math.min(end, until) - Math.max(record.paidUntil, since)
    const worker = world.people.find(captive)
    if (worked <= 0 || !worker) continue
    income.coins += (wageOf(worker) * worked) / MINUTE
    longest = Math.max(longest, worked)
  }
  income.seconds += longest
  record.paidUntil = now
}

/** Returns the income as goods: coins, and a chest for each completed period. */
export function goodsOf({ seconds, coins }: Income): GoodsPair[] {
  const finds = Math.floor(seconds / ConfigGlobal.capture_slave_output_time)
  return [
    [Goods.Gold, Math.floor(coins)],
    [Goods.Box, finds],
  ].filter(([, count]) => count)
}
