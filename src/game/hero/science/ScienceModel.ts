import type { ScienceNode } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { tip } from "../../../ui/text/tip"
import { ScienceDataCache } from "./ScienceDataCache"
import { FIRST_SCIENCE, TREE } from "./ScienceDefine"
import type { ScienceEntry } from "./treeLayout"

declare global {
  interface Singletons {
    ScienceModel: ScienceModel
  }
}

/** What everybody asks about research, and the news that one is finished. */
export class ScienceModel {
  /** Finished before the main screen was there to say so. */
  waitRemindScienceId: number | undefined
  hasTryRemind = false
  readonly #cache = IS(ScienceDataCache)

  getScienceTreeByType(type: number) {
    return this.#cache.typeToScienceTreeInfo.get(type)
  }

  getScienceInfoByScienceId(scienceId: number): ScienceNode | undefined {
    const type = configScience.getDataByKeys("id", scienceId, "level", 1)?.type
    return type ? this.getScienceTreeByType(type)?.scienceIdToInfo.get(scienceId) : undefined
  }

  getScienceLevelByScienceId(scienceId: number): number {
    return this.getScienceInfoByScienceId(scienceId)?.science_lv ?? 0
  }

  getCacheScienceList(type: number): ReadonlyMap<number, ScienceEntry> | undefined {
    return this.#cache.cacheScienceList.get(type)
  }

  getScienceCacheInfoById(scienceId: number, type: number): ScienceEntry | undefined {
    return this.getCacheScienceList(type)?.get(scienceId)
  }

  /** What runs, else the deepest science that can be researched, or at least paid for later. */
  getRecommondScienceByType(type: number): ScienceEntry | undefined {
    const doing = this.getScienceTreeByType(type)?.doing
    if (doing) return this.getScienceCacheInfoById(doing, type)
    const deepestFirst = [...(this.getCacheScienceList(type)?.values() ?? [])].sort(
      (a, b) => b.index - a.index || a.id - b.id,
    )
    const check = ({ id }: ScienceEntry) => this.#cache.checkScienceCanUpgrade(id)
    return (
      deepestFirst.find(entry => check(entry).canUpgrade) ??
      deepestFirst.find(entry => check(entry).conditionOk) ??
      this.getScienceCacheInfoById(FIRST_SCIENCE, type)
    )
  }

  checkIsUpgrading(): boolean {
    return !!this.getScienceTreeByType(TREE)?.doing
  }

  /** A research has ended. */
  remindOf(scienceId: number): void {
    if (!scienceId) return
    if (this.hasTryRemind) tip(Texts.ResearchFinished)
    else this.waitRemindScienceId = scienceId
  }

  /** The main screen is there. */
  tryRemindScienceUp(): void {
    this.hasTryRemind = true
    if (this.waitRemindScienceId) tip(Texts.ResearchFinished)
    this.waitRemindScienceId = undefined
  }
}
