import { WHOLE } from "../base/shares"
import type { Row, Tables } from "./Tables"

/** The values of a gem that its experience is computed from. */
export interface GemLevel {
  readonly quality: number
  readonly lv: number
  /** Experience above the start of the level. */
  readonly exp: number
}

/** Returns level and experience of a gem after an upgrade with other gems and `extra` experience. */
export function upgradedGem(tables: Tables, gem: GemLevel, extra: number, used: readonly GemLevel[]) {
  let own = gem.exp
  for (let lv = 1; lv < gem.lv; lv++) own += gemLevel(tables, gem.quality, lv)?.exp ?? 0
  return levelOf(tables, gem.quality, own + extra + used.reduce((sum, other) => sum + usedUpExp(tables, other), 0))
}

/** Returns the experience that a gem gives when it is used up. Each level's share is rounded down. */
export function usedUpExp(tables: Tables, gem: GemLevel): number {
  const { quality, lv, exp } = gem
  const { quality_exp = 0 } = tables.Artifact_gemquality.getDataByKey(quality) ?? {}
  let total = quality_exp + passedOn(exp, gemLevel(tables, quality, lv)?.weaken)
  for (let level = 1; level < lv; level++) {
    const row = gemLevel(tables, quality, level)
    if (row) total += passedOn(row.exp, row.weaken)
  }
  return total
}

export function gemLevel(tables: Tables, quality: number, level: number): Row<"Artifact_gemlevel"> | undefined {
  return tables.Artifact_gemlevel.getDataByKeys("quality", quality, "level", level)
}

/** Converts total experience to a level. The highest level keeps the excess. */
function levelOf(tables: Tables, quality: number, exp: number): { lv: number; exp: number } {
  const { max_level = 1 } = tables.Artifact_gemquality.getDataByKey(quality) ?? {}
  let lv = 1
  for (; lv < max_level; lv++) {
    const needed = gemLevel(tables, quality, lv)?.exp ?? Number.POSITIVE_INFINITY
    if (exp < needed) break
    exp -= needed
  }
  return { lv, exp }
}

function passedOn(exp: number, weaken = WHOLE): number {
  return Math.floor((exp * weaken) / WHOLE)
}
