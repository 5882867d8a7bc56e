import type { ViewTaking } from "../../../ui/view/enterViews"
import { GoodsType } from "../../hero/bag/BagDefine"
import { artifacts, type LookPicture, type Looks, mounts, wings } from "../../shared/looks/looks"

/** Which screen shows a prize by itself; what isn't here has a plain one. */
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

/** What goods look like that become a mount, an artifact or wings. */
export function lookOf(gtid: number): LookPicture | undefined {
  const goods = configGoods.getDataByKey(gtid)
  return looks[goods?.type as GoodsType]?.pictureOf(Number(goods?.effect[0]))
}

/** Shows a special prize by itself. */
export function showPrize(gtid: number): void {
  const goods = configGoods.getDataByKey(gtid)
  const screen = screens[goods?.type as GoodsType]
  if (screen) uiMgr.openView(screen, Number(goods?.effect[0]), true)
  else uiMgr.openView(PLAIN, gtid)
}
