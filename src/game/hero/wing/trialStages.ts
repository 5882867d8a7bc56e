import { format } from "../../../base/format"
import { ConfigGlobal } from "../../../config/ConfigGlobal"
import type { CardType } from "../../../config/contract/privileges"
import { TrialKey } from "../../../config/contract/trials"
import type { Row } from "../../../config/Tables"

export type TrialRecord = ReturnType<typeof chapterDataCache.getDungeonInfoByID>
export type TrialStage = Row<"Dark_trial_chapter">

/** Returns a value of the record's extension list. */
export function extensionOf({ ext = [] }: TrialRecord, key: TrialKey, otherwise = 0): number {
  return ext.find(({ k }) => k === key)?.v ?? otherwise
}

export function stageOf(type: number, level: number): TrialStage | undefined {
  return stagesOf(type).find(stage => stage.level === level)
}

function stagesOf(type: number): TrialStage[] {
  return configDark_trial_chapter.rows.filter(({ part_type }) => part_type === type)
}

/** Returns how many difficulties are complete once a stage is cleared. */
function clearedBy(stage: TrialStage | undefined): number {
  if (!stage) return 0
  return stage.star >= 5 ? stage.difficulty : stage.difficulty - 1
}

/** Returns the highest difficulty that is open today. */
export function capOf(record: TrialRecord, from = extensionOf(record, TrialKey.CapFrom)): number {
  const last = configDark_trial_chapter.rows.at(-1)?.difficulty ?? 0
  const cleared = clearedBy(stageOf(record.type, from))
  return Math.min(last, cleared + ConfigGlobal.back_trial_chapter_difficulty_dailyunlock)
}

/** Returns difficulty and star, such as "3-5", or 0 without a stage. */
export function nameOfStage(stage: TrialStage | undefined): string | number {
  return stage ? format("%s-%s", stage.difficulty, stage.star) : 0
}

export function hasCard(card: CardType): boolean {
  return !!ISN("PrivilegeDataCache").getPrivilegeCardInfo(card)
}

/**
 * Returns the stage at which a quick pass ends: the record, or the next stage if it is open today. Returns 0 until three
 * difficulties are complete.
 */
export function quickPassOf(record: TrialRecord, from?: number): number {
  const best = stageOf(record.type, record.max_level)
  if (clearedBy(best) < 3) return 0
  const next = stageOf(record.type, record.max_level + 1)
  return next && next.difficulty <= capOf(record, from) ? next.level : record.max_level
}

/** Returns the daily rewards from the current stage to the record, by descending quality. A privilege card adds 50 %. */
export function quickPassRewards(
  { type, cur_level, max_level }: TrialRecord,
  hasBonus: boolean,
): [gtid: number, num: number][] {
  const sums = new Map<number, number>()
  for (const { level, daily_reward } of stagesOf(type))
    if (level >= cur_level && level <= max_level)
      for (const [gtid, num] of daily_reward) sums.set(gtid, (sums.get(gtid) ?? 0) + num)
  const qualityOf = (gtid: number) => configGoods.getDataByKey(gtid)?.quality ?? 0
  return [...sums]
    .map(([gtid, num]): [number, number] => [gtid, hasBonus ? Math.floor(1.5 * num) : num])
    .sort(([a], [b]) => qualityOf(b) - qualityOf(a) || a - b)
}
