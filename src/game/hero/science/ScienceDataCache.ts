import type { ScienceNode, ScienceTree } from "../../../../build/generated/messages"
import { OpenFunction } from "../../../config/contract/functions"
import { RESEARCH_TREE } from "../../../config/contract/science"
import { countReds } from "../../../ui/red/countRed"
import { PanelTabType } from "../../../ui/view/PanelTabType"
import { firstOf, owned } from "../../shared/prices"
import { ScienceEventDefine } from "./ScienceDefine"
import { firstRowsOf, layOutTree, type ScienceEntry } from "./treeLayout"

declare global {
  interface Singletons {
    ScienceDataCache: ScienceDataCache
  }
}

interface ScienceTreeInfo {
  type: number
  /** Id of the science being researched; 0: none. */
  doing: number
  /** End of the research, in server seconds. */
  etime: number
  scienceIdToInfo: Map<number, ScienceNode>
}

const TREES = [1, 2]
const TREE_DOT = `MainView/tab-${PanelTabType.Main_Mystery}/science`

/** Returns the path of a science's red dot. */
export const dotOf = (scienceId: number) => `${TREE_DOT}/scienceItem-${scienceId}`

/** The received state of the research trees, their layout, and their red dots. */
export class ScienceDataCache {
  readonly typeToScienceTreeInfo = new Map<number, ScienceTreeInfo>()
  /** The first row of every science by tree, including sciences that aren't drawn. */
  readonly cacheCfgList = new Map(TREES.map(type => [type, firstRowsOf(configScience.rows, type)]))
  readonly cacheScienceList: ReadonlyMap<number, ReadonlyMap<number, ScienceEntry>> = new Map(
    TREES.map(type => [type, layOutTree(this.cacheCfgList.get(type)!)]),
  )

  initScienceTreeByType({ type, doing, etime, science_list }: ScienceTree): void {
    const scienceIdToInfo = new Map(science_list.map(node => [node.science_id, node]))
    this.typeToScienceTreeInfo.set(type, { type, doing, etime, scienceIdToInfo })
    normalEvent.emit(ScienceEventDefine.SCIENCE_TREE_UPDATE, type)
  }

  /** Merges an update. Sciences that it leaves out keep their levels. */
  updateScienceTreeByType({ type, doing, etime, science_list }: ScienceTree): void {
    const scienceIdToInfo = this.typeToScienceTreeInfo.get(type)?.scienceIdToInfo ?? new Map<number, ScienceNode>()
    this.typeToScienceTreeInfo.set(type, { type, doing, etime, scienceIdToInfo })
    for (const node of science_list) {
      scienceIdToInfo.set(node.science_id, node)
      normalEvent.emit(ScienceEventDefine.SCIENCE_ITEM_UPDATE, node.science_id)
    }
    normalEvent.emit(ScienceEventDefine.SCIENCE_TREE_UPDATE, type)
  }

  /** Returns whether the conditions of the next level are met, and whether the player can also pay for it. */
  checkScienceCanUpgrade(scienceId: number): { canUpgrade: boolean; conditionOk: boolean } {
    const model = ISN("ScienceModel")
    const next = configScience.getDataByKeys(
      ...(["id", scienceId, "level", model.getScienceLevelByScienceId(scienceId) + 1] as const),
    )
    const conditionOk = !!next?.condition.every(([id, level]) => model.getScienceLevelByScienceId(id) >= level)
    const [gtid, count] = firstOf(next?.cost)
    return { canUpgrade: conditionOk && owned(gtid) >= count, conditionOk }
  }

  getScienceRedPoint(scienceId: number): number {
    const tree = this.typeToScienceTreeInfo.get(RESEARCH_TREE)
    const isOpen = ISN("RoleDataCache").CheckFuncOpen(OpenFunction.FUNC_SCIENCE_AND_TECHNOLOGY)
    return Number(isOpen && !!tree && !tree.doing && this.checkScienceCanUpgrade(scienceId).canUpgrade)
  }
}

countReds(
  () => ISN("ScienceDataCache").cacheCfgList.get(RESEARCH_TREE)!.keys(),
  dotOf,
  id => ISN("ScienceDataCache").getScienceRedPoint(id),
)
