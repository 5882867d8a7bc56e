import type { GemInfo } from "../../../../../build/generated/messages"
import { WHOLE } from "../../../../base/shares"
import { CLOTH } from "../../../../config/contract/goods"
import { type GemLevel, gemLevel, upgradedGem, usedUpExp } from "../../../../config/gemExp"

/** The selected material for the upgrade of a gem: other gems and polishing cloths. Computes the result. */
export class GemFeed {
  readonly gems = new Map<number, GemInfo>()
  /** List positions of the selected cloths. */
  readonly cloths = new Set<number>()
  /** Experience that the selected gems give. */
  #gemExp = 0

  clear(): void {
    this.gems.clear()
    this.cloths.clear()
    this.#gemExp = 0
  }

  /** Selects a gem. Returns the experience that it gives. */
  add(gem: GemInfo): number {
    const worth = usedUpExp(tables(), gem)
    this.gems.set(gem.id, gem)
    this.#gemExp += worth
    return worth
  }

  remove(gem: GemInfo): void {
    this.gems.delete(gem.id)
    this.#gemExp -= usedUpExp(tables(), gem)
  }

  /** Whether a selected gem gives less experience than its upgrades have cost. */
  get losesExperience(): boolean {
    return [...this.gems.values()].some(({ quality, lv }) => (gemLevel(tables(), quality, lv)?.weaken ?? WHOLE) < WHOLE)
  }

  /** Returns level and experience of the gem after the upgrade. */
  outcome(gem: GemLevel): { lv: number; exp: number } {
    return upgradedGem(tables(), gem, this.cloths.size * clothWorth() + this.#gemExp, [])
  }

  /** Returns the experience that is still missing for the highest level. */
  missing(gem: GemLevel): number {
    const { lv, exp } = this.outcome(gem)
    let missing = -exp
    for (let level = lv; level < topOf(gem); level++) missing += neededAt(gem.quality, level)
    return missing
  }
}

/** Returns the highest level of a gem. */
export function topOf({ quality }: GemLevel): number {
  return configArtifact_gemquality.getDataByKey(quality)?.max_level ?? 1
}

/** Returns the experience that leads from a level to the next. */
export function neededAt(quality: number, level: number): number {
  return gemLevel(tables(), quality, level)?.exp || 1
}

export function clothWorth(): number {
  return Number(configGoods.getDataByKey(CLOTH)?.effect[0] ?? 0)
}

function tables() {
  return ISN("ConfigMgr").tables
}
