import type { GoodsStack } from "../../../../build/generated/messages"
import { printLogErr } from "../../../base/log"
import { FIRST_ITEM, GoodsType } from "../../../config/contract/goods"
import type { Row } from "../../../config/Tables"
import type { Node } from "../../../engine/Node"
import type { Opening } from "../../../ui/view/enterViews"
import { UIViewState } from "../../../ui/view/ViewDefine"
import { countOf } from "./BagDefine"

const openingStates: readonly unknown[] = [UIViewState.Loading, UIViewState.Init, UIViewState.Opening]

declare global {
  interface Singletons {
    BagModel: BagModel
  }
}

/** Reads the amounts of goods, and opens their details. */
export class BagModel {
  /** Returns how many of some goods the player owns. */
  getGoodsCountByGoodsGtid(gtid: number): number {
    if (gtid < FIRST_ITEM) return countOf(gtid, Number(ISN("RoleDataCache").GetRoleAttr(gtid) ?? 0))
    return this.getGoodsInfosByGoodsGtid(gtid)?.reduce((sum, stack) => sum + stack.num, 0) ?? 0
  }

  getGoodsInfoByGoodsId(id: number): GoodsStack | undefined {
    return ISN("BagDataCache").goodsIdToInfo.get(id)
  }

  getGoodsCountByGoodsId(id: number): number {
    return this.getGoodsInfoByGoodsId(id)?.num ?? 0
  }

  getGoodsInfos(): ReadonlyMap<number, GoodsStack> {
    return ISN("BagDataCache").goodsIdToInfo
  }

  /** Returns all stacks of some goods. Undefined if there are none. */
  getGoodsInfosByGoodsGtid(gtid: number): GoodsStack[] | undefined {
    const { goodsGtidToIds, goodsIdToInfo } = ISN("BagDataCache")
    const ids = goodsGtidToIds.get(gtid)
    return ids?.length ? ids.map(id => goodsIdToInfo.get(id)!) : undefined
  }

  /** Shows the details of some goods, in the view for their type. `anchor` is the tapped node. */
  OpenItemTips(gtid: number, anchor: Node): void {
    // This is the second tap on a reward that was just claimed: the view that shows it is opening.
    if (openingStates.includes(uiMgr.getView("GoodsGetView")?.state)) return
    const goods = configGoods.getDataByKey(gtid)
    if (!goods) {
      printLogErr(`there are no goods ${gtid}`)
      return
    }
    uiMgr.openAs(screenOf(goods) ?? ["ItemTipsView", gtid, anchor])
  }
}

/** Returns the view for the type of some goods, with its arguments. */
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
