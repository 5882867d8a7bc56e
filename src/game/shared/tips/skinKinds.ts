import { Texts } from "../../../../build/generated/texts"
import { GoodsType } from "../../../config/contract/goods"
import { artifacts, type Looks, mounts } from "../looks/looks"

/** What `ItemPreviewView` needs for mounts or artifacts. */
export interface SkinKind {
  looks: Looks
  /** Titles of the window, the skill and the bonus. */
  title: Texts
  skillTitle: Texts
  effectTitle: Texts
  /** Name of the node that holds the look. */
  node: string
  /** Shows the look in action. */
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
