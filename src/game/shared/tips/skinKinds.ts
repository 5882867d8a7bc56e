import { Texts } from "../../../../build/generated/texts"
import { GoodsType } from "../../hero/bag/BagDefine"
import { artifacts, type Looks, mounts } from "../looks/looks"

/** What the preview of a look needs to know of its kind. */
export interface SkinKind {
  looks: Looks
  /** Texts of the window, its skill and its bonus. */
  title: Texts
  skillTitle: Texts
  effectTitle: Texts
  /** Where the look is shown. */
  node: string
  /** Shows the look in use. */
  preview(id: number): void
}

const artifact: SkinKind = {
  looks: artifacts,
  title: Texts.ArtifactKind,
  skillTitle: Texts.ArtifactSkill,
  effectTitle: Texts.ArtifactBlessing,
  node: "Artifacticon",
  preview: id => ISN("ArtifactControl").previewBattle(id),
}

const mount: SkinKind = {
  looks: mounts,
  title: Texts.MountKind,
  skillTitle: Texts.MountSkill,
  effectTitle: Texts.MountBlessing,
  node: "HorseIcon",
  preview: id => uiMgr.openView("ItemMountPreviewView", id),
}

export function skinKindOf(goodsType: number): SkinKind {
  return goodsType === GoodsType.Mount ? mount : artifact
}
