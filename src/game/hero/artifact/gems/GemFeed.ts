import { type GemLevel, gemLevel, upgradedGem, usedUpExp } from "../../../../config/gemExp"
import { CLOTH, type GemInfo } from "../ArtifactDefine"

/** Shares are kept in parts of this many. */
const WHOLE = 10_000

/** What is chosen to be fed to a gem, other gems and polishing cloths, and what comes of it. */
export class GemFeed {
  readonly gems = new Map<number, GemInfo>()
  /** Places of the chosen cloths in the list. */
  readonly cloths = new Set<number>()
  /** What the chosen gems give together. */
  #worth = 0

  clear(): void {
    this.gems.clear()
    this.cloths.clear()
    this.#worth = 0
  }

  /** Gives back what the gem is worth as food. */
  add(gem: GemInfo): number {
    const worth = usedUpExp(tables(), gem)
    this.gems.set(gem.id, gem)
    this.#worth += worth
    return worth
  }

  remove(gem: GemInfo): void {
    this.gems.delete(gem.id)
    this.#worth -= usedUpExp(tables(), gem)
  }

  /** Some of the gems give less than it took to raise them. */
  get losesExperience(): boolean {
    return [...this.gems.values()].some(({ quality, lv }) => (gemLevel(tables(), quality, lv)?.weaken ?? WHOLE) < WHOLE)
  }

  /** What the gem becomes. */
  outcome(gem: GemLevel): { lv: number; exp: number } {
    return upgradedGem(tables(), gem, this.cloths.size * clothWorth() + this.#worth, [])
  }

  /** Experience up to the highest level, beyond what is chosen. */
  missing(gem: GemLevel): number {
    const { lv, exp } = this.outcome(gem)
    let missing = -exp
    for (let level = lv; level < topOf(gem); level++) missing += neededAt(gem.quality, level)
    return missing
  }
}

/** The highest level that a gem can reach. */
export function topOf({ quality }: GemLevel): number {
  return configArtifact_gemquality.getDataByKey(quality)?.max_level ?? 1
}

/** The experience that leads from a level to the next. */
export function neededAt(quality: number, level: number): number {
  return gemLevel(tables(), quality, level)?.exp || 1
}

export function clothWorth(): number {
  return Number(configGoods.getDataByKey(CLOTH)?.effect[0] ?? 0)
}

function tables() {
  return ISN("ConfigMgr").tables
}
