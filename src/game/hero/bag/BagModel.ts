import type { GoodsStack } from "../../../../build/generated/messages"
import { printLogErr } from "../../../base/log"
import type { Row } from "../../../config/Tables"
import type { Node } from "../../../engine/Node"
import type { Opening } from "../../../ui/view/enterViews"
import { UIViewState } from "../../../ui/view/ViewDefine"
import { BagDataCache } from "./BagDataCache"
import { countOf, GoodsType } from "./BagDefine"

const coming: readonly unknown[] = [UIViewState.Loading, UIViewState.Init, UIViewState.Opening]

declare global {
  interface Singletons {
    BagModel: BagModel
  }
}

/** Currencies are kept with the role, all else in stacks. */
const FIRST_ITEM = 1000

/** What everybody asks about goods: how many there are, and what they are. */
export class BagModel {
  /** How many of a template the player owns. */
  getGoodsCountByGoodsGtid(gtid: number): number {
    if (gtid < FIRST_ITEM) return countOf(gtid, Number(ISN("RoleDataCache").GetRoleAttr(gtid) ?? 0))
    return this.getGoodsInfosByGoodsGtid(gtid)?.reduce((sum, stack) => sum + stack.num, 0) ?? 0
  }

  getGoodsInfoByGoodsId(id: number): GoodsStack | undefined {
    return IS(BagDataCache).goodsIdToInfo.get(id)
  }

  getGoodsCountByGoodsId(id: number): number {
    return this.getGoodsInfoByGoodsId(id)?.num ?? 0
  }

  getGoodsInfos(): ReadonlyMap<number, GoodsStack> {
    return IS(BagDataCache).goodsIdToInfo
  }

  /** All stacks of a template; nothing when there is none. */
  getGoodsInfosByGoodsGtid(gtid: number): GoodsStack[] | undefined {
    const { goodsGtidToIds, goodsIdToInfo } = IS(BagDataCache)
    const ids = goodsGtidToIds.get(gtid)
    return ids?.length ? ids.map(id => goodsIdToInfo.get(id)!) : undefined
  }

  /** Tells the player what a template is, in the view that suits it. `anchor` is what was tapped. */
  OpenItemTips(gtid: number, anchor: Node): void {
    // A second tap on what has just been claimed: it is about to be shown.
    if (coming.includes(uiMgr.getView("GoodsGetView")?.state)) return
    const goods = configGoods.getDataByKey(gtid)
    if (!goods) {
      printLogErr(`there are no goods ${gtid}`)
      return
    }
    uiMgr.openAs(screenOf(goods) ?? ["ItemTipsView", gtid, anchor])
  }
}

/** The screen for goods of a kind, and what it is opened with. */
function screenOf({ id, type, effect }: Row<"Goods">): Opening | undefined {
  const [first = 0, second] = effect as readonly number[]
  switch (type as GoodsType) {
    case GoodsType.Artifact:
    case GoodsType.Mount:
      return ["ItemPreviewView", id]
    case GoodsType.Skill:
      return ["SkillInfoView", first, true]
    case GoodsType.Pet:
      return ["PetInfoView", first, true]
    case GoodsType.Equip:
      return ["EquipDetailView", id, true]
    case GoodsType.Dress:
      return ["PlayerSkinLookView", id]
    case GoodsType.Fate:
      return ["FateInfoView", first, second]
    case GoodsType.Group:
      return ["ItemMultiTipsView", id]
    default:
      return undefined
  }
}
