import { event } from "../../../base/event"
import { FixMath } from "../../../base/FixMath"

/** On `normalEvent`. */
export const BagEventDefine = {
  /** With a stack's id and its template: it has changed, or is gone. */
  GOODS_INFO_UPDATE: event<[stack: number, gtid: number]>("GOODS_INFO_UPDATE"),
  /** A whole list of stacks has been taken in. */
  GOODS_LIST_UPDATE: event("GOODS_LIST_UPDATE"),
  /** Boxes that flew to the box button have landed there. */
  GOODS_BOX_UPDATE: event("GOODS_BOX_UPDATE"),
}

/** Goods that the program itself knows. */
export enum ItemIdDefine {
  Gold = 1,
  Diamond = 2,
  GuildExp = 8,
  /** Credit that pays for bundles, kept in hundredths. */
  FakeRechare = 999,
}

/** An amount of some goods as players count it. */
export function countOf(gtid: number, amount: number): number {
  return gtid === ItemIdDefine.FakeRechare ? FixMath.round(amount / 100) : amount
}

/** What a goods template stands for. */
export enum GoodsType {
  Normal = 1,
  Equip = 2,
  Skill = 3,
  Pet = 4,
  Skin = 5,
  Privilege = 6,
  Dress = 11,
  Fate = 12,
  /** One of several goods. */
  Group = 13,
  Mount = 27,
  Artifact = 28,
  Wing = 32,
}
