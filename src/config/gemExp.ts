import type { Row, Tables } from "./Tables"

/** As much of a gem as its level depends on. */
export interface GemLevel {
  readonly quality: number
  readonly lv: number
  /** Experience gained since that level. */
  readonly exp: number
}

/** One share in parts of this many. */
const WHOLE = 10000

/** What a gem becomes that is fed others and `extra` experience; server and client reckon alike. */
export function fedGem(tables: Tables, gem: GemLevel, extra: number, fed: readonly GemLevel[]) {
  let own = gem.exp
  for (let lv = 1; lv < gem.lv; lv++) own += gemLevel(tables, gem.quality, lv)?.exp ?? 0
  return levelOf(tables, gem.quality, own + extra + fed.reduce((sum, other) => sum + worthOf(tables, other), 0))
}

/** What a gem gives when it is used up. Every part of it is cut to a whole number. */
export function worthOf(tables: Tables, gem: GemLevel): number {
  const { quality, lv, exp } = gem
  const { quality_exp = 0 } = tables.Artifact_gemquality.getDataByKey(quality) ?? {}
  let worth = quality_exp + kept(exp, gemLevel(tables, quality, lv)?.weaken)
  for (let level = 1; level < lv; level++) {
    const row = gemLevel(tables, quality, level)
    if (row) worth += kept(row.exp, row.weaken)
  }
  return worth
}

export function gemLevel(tables: Tables, quality: number, level: number): Row<"Artifact_gemlevel"> | undefined {
  return tables.Artifact_gemlevel.getDataByKeys("quality", quality, "level", level)
}

/** What the experience comes to; what is too much stays at the highest level. */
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

function kept(exp: number, weaken = WHOLE): number {
  return Math.floor((exp * weaken) / WHOLE)
}
