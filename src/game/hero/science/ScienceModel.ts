import type { ScienceNode } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { RESEARCH_TREE } from "../../../config/contract/science"
import { tip } from "../../../ui/text/tip"
import { FIRST_SCIENCE } from "./ScienceDefine"
import type { ScienceEntry } from "./treeLayout"

declare global {
  interface Singletons {
    ScienceModel: ScienceModel
  }
}

/** Reads the research state, and shows a message when a research is finished. */
export class ScienceModel {
  /** Id of a research that finished before the main screen opened. */
  waitRemindScienceId: number | undefined
  /** Whether the main screen has opened. Messages wait for it. */
  hasTryRemind = false
  readonly #cache = ISN("ScienceDataCache")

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

  /**
   * Returns the running research. If there is none, returns the lowest science of the tree that can be researched, or
   * else the lowest one whose conditions are met, even if the player can't pay for it.
   */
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
    return !!this.getScienceTreeByType(RESEARCH_TREE)?.doing
  }

  /** Shows a message that a research is finished, or stores its id until the main screen opens. */
  onFinished(scienceId: number): void {
    if (!scienceId) return
    if (this.hasTryRemind) tip(Texts.ResearchFinished)
    else this.waitRemindScienceId = scienceId
  }

  /** Runs when the main screen has opened. Shows the message of a research that finished before. */
  tryRemindScienceUp(): void {
    this.hasTryRemind = true
    if (this.waitRemindScienceId) tip(Texts.ResearchFinished)
    this.waitRemindScienceId = undefined
  }
}
