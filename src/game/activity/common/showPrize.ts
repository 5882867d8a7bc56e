import { GoodsType } from "../../../config/contract/goods"
import type { ViewTaking } from "../../../ui/view/enterViews"
import { artifacts, type LookPicture, type Looks, mounts, wings } from "../../shared/looks/looks"

/** The screens that present a single prize, by type of goods. All others use `PLAIN`. */
const screens: Readonly<Partial<Record<GoodsType, ViewTaking<[id: number, isPrize: true]>>>> = {
  [GoodsType.Artifact]: "ArtifactGetView",
  [GoodsType.Mount]: "HorseGetView",
  [GoodsType.Dress]: "PlayerSkinGetView",
  [GoodsType.Fate]: "FateNewView",
  [GoodsType.Wing]: "WingGetView",
}
const PLAIN = "GoodsGetView2"

export const prizeScreens: readonly string[] = [...Object.values(screens), PLAIN]

const looks: Readonly<Partial<Record<GoodsType, Looks>>> = {
  [GoodsType.Artifact]: artifacts,
  [GoodsType.Mount]: mounts,
  [GoodsType.Wing]: wings,
}

/** The picture of the mount, artifact or wings that goods unlock. */
export function lookOf(gtid: number): LookPicture | undefined {
  const goods = configGoods.getDataByKey(gtid)
  return looks[goods?.type as GoodsType]?.pictureOf(Number(goods?.effect[0]))
}

/** The atlas and the picture of the mount, artifact or wings that goods unlock. */
export function lookIconOf(gtid: number): [atlas: string, picture: string | undefined] | undefined {
  const goods = configGoods.getDataByKey(gtid)
  const look = Number(goods?.effect[0])
  if (goods?.type === GoodsType.Mount) return ["icon_mount", configMount.getDataByKey(look)?.icon]
  if (goods?.type === GoodsType.Artifact) return ["icon_artifact", configArtifact.getDataByKey(look)?.icon]
  if (goods?.type === GoodsType.Wing) return ["icon_item", configBack_decoration.getDataByKey(look)?.icon_small]
  return undefined
}

/** Presents a single prize on a screen of its own. */
export function showPrize(gtid: number): void {
  const goods = configGoods.getDataByKey(gtid)
  const screen = screens[goods?.type as GoodsType]
  if (screen) uiMgr.openView(screen, Number(goods?.effect[0]), true)
  else uiMgr.openView(PLAIN, gtid)
}
