import type { ScienceNode, ScienceTree } from "../../../../build/generated/messages"
import { countReds } from "../../../ui/red/countRed"
import { OpenFunction } from "../../../ui/view/OpenFunction"
import { PanelTabType } from "../../../ui/view/PanelTabType"
import { firstOf, owned } from "../../shared/prices"
import { ScienceEventDefine, TREE } from "./ScienceDefine"
import { firstRowsOf, layOutTree, type ScienceEntry } from "./treeLayout"

declare global {
  interface Singletons {
    ScienceDataCache: ScienceDataCache
  }
}

interface ScienceTreeInfo {
  type: number
  /** What is being researched; 0: nothing. */
  doing: number
  /** When that ends, in server seconds. */
  etime: number
  scienceIdToInfo: Map<number, ScienceNode>
}

const TREES = [1, 2]
const HOME_DOT = `MainView/tab-${PanelTabType.Main_Mystery}/science`

export const dotOf = (scienceId: number) => `${HOME_DOT}/scienceItem-${scienceId}`

/** The trees of research as the server told them last, how they are drawn, and what can be researched now. */
export class ScienceDataCache {
  readonly typeToScienceTreeInfo = new Map<number, ScienceTreeInfo>()
  /** The first row of every science, drawn or not, by tree. */
  readonly cacheCfgList = new Map(TREES.map(type => [type, firstRowsOf(configScience.getDatas() ?? [], type)]))
  readonly cacheScienceList: ReadonlyMap<number, ReadonlyMap<number, ScienceEntry>> = new Map(
    TREES.map(type => [type, layOutTree(this.cacheCfgList.get(type)!)]),
  )

  initScienceTreeByType({ type, doing, etime, science_list }: ScienceTree): void {
    const scienceIdToInfo = new Map(science_list.map(node => [node.science_id, node]))
    this.typeToScienceTreeInfo.set(type, { type, doing, etime, scienceIdToInfo })
    normalEvent.emit(ScienceEventDefine.SCIENCE_TREE_UPDATE, type)
  }

  /** Sciences that aren't named keep their levels. */
  updateScienceTreeByType({ type, doing, etime, science_list }: ScienceTree): void {
    const scienceIdToInfo = this.typeToScienceTreeInfo.get(type)?.scienceIdToInfo ?? new Map<number, ScienceNode>()
    this.typeToScienceTreeInfo.set(type, { type, doing, etime, scienceIdToInfo })
    for (const node of science_list) {
      scienceIdToInfo.set(node.science_id, node)
      normalEvent.emit(ScienceEventDefine.SCIENCE_ITEM_UPDATE, node.science_id)
    }
    normalEvent.emit(ScienceEventDefine.SCIENCE_TREE_UPDATE, type)
  }

  /** Whether the sciences before it have come far enough, and whether the player can pay for it besides. */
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
    const tree = this.typeToScienceTreeInfo.get(TREE)
    const isOpen = ISN("RoleDataCache").CheckFuncOpen(OpenFunction.FUNC_SCIENCE_AND_TECHNOLOGY)
    return Number(isOpen && !!tree && !tree.doing && this.checkScienceCanUpgrade(scienceId).canUpgrade)
  }
}

countReds(
  () => ISN("ScienceDataCache").cacheCfgList.get(TREE)!.keys(),
  dotOf,
  id => ISN("ScienceDataCache").getScienceRedPoint(id),
)
