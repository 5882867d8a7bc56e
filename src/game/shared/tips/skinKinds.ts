import { GoodsType } from "../../hero/bag/BagDefine"
import { artifacts, type Looks, mounts } from "../looks/looks"

/** What the preview of a look needs to know of its kind. */
export interface SkinKind {
  looks: Looks
  /** Texts of the window, its skill and its bonus. */
  title: number
  skillTitle: number
  effectTitle: number
  /** Where the look is shown. */
  node: string
  /** Shows the look in use. */
  preview(id: number): void
}

const artifact: SkinKind = {
  looks: artifacts,
  title: 999100083,
  skillTitle: 201341,
  effectTitle: 201342,
  node: "Artifacticon",
  preview: id => ISN("ArtifactControl").previewBattle(id),
}

const mount: SkinKind = {
  looks: mounts,
  title: 999100084,
  skillTitle: 201343,
  effectTitle: 201344,
  node: "HorseIcon",
  preview: id => uiMgr.openView("ItemMountPreviewView", id),
}

export function skinKindOf(goodsType: number): SkinKind {
  return goodsType === GoodsType.Mount ? mount : artifact
}
