import { GoodsType } from "../../bag/BagDefine"

interface SkinLevel {
  expend: readonly (readonly number[])[]
  skin_skill: readonly (readonly number[])[]
  attr: readonly (readonly number[])[]
}

/** What the preview of a look needs to know of its kind. */
export interface SkinKind {
  /** Texts of the window, its skill and its bonus. */
  title: number
  skillTitle: number
  effectTitle: number
  /** Where the look is shown. */
  node: string
  /** The player's level of the look; 0 when it isn't owned. */
  levelOf(id: number): number
  rowOf(id: number, level: number): SkinLevel | undefined
  lookOf(id: number): { name: string; path: string } | undefined
  /** Shows the look in use. */
  preview(id: number): void
}

const artifact: SkinKind = {
  ...{ title: 999100083, skillTitle: 201341, effectTitle: 201342, node: "Artifacticon" },
  levelOf: id => ISN("ArtifactDataCache")?.getSkinLevelByID(id) ?? 0,
  rowOf: (id, level) => configArtifact_skin.getDataByKeys("artifact_id", id, "skin_level", level),
  lookOf: id => configArtifact.getDataByKey(id),
  preview: id => ISN("ArtifactControl")?.previewBattle(id),
}

const mount: SkinKind = {
  ...{ title: 999100084, skillTitle: 201343, effectTitle: 201344, node: "HorseIcon" },
  levelOf: id => ISN("HorseDataCache")?.getSkinLevelByID(id) ?? 0,
  rowOf: (id, level) => configMount_skin.getDataByKeys("mount_id", id, "skin_level", level),
  lookOf: id => configMount.getDataByKey(id),
  preview: id => uiMgr.openView("ItemMountPreviewView", id),
}

export function skinKindOf(goodsType: number): SkinKind {
  return goodsType === GoodsType.Mount ? mount : artifact
}
