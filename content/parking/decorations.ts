/*
 * Holds the data behind the parking decorations: four positions, and three decorations for each of
 * them. `Parking_design` joins the two tables by `position` and builds the level rows. It finds
 * the start of a group by looking at the entry before, so entries of one position must be
 * neighbours, with the initial one in front.
 */
import { Goods } from "../../build/generated/goods"
import { AttribDefine } from "../../src/config/contract/attributes"
import type { Both } from "../both"

export interface Decoration {
  /**
   * Shared by all level rows of a decoration, so a row is only identified together with its level.
   */
  readonly id: number
  /** 1 house, 2 ground, 3 fence, 4 lamps. */
  readonly position: number
  /**
   * English first, then German.
   */
  readonly name: Both
  /** The second part of the picture name `<thing>_<style>`. */
  readonly style: string
  /**
   * Used unchanged, unlike `style`, which is joined with the position's picture name, as in
   * `door_barn`.
   */
  readonly icon: string
  /**
   * Multiplies the cost, attributes, bonuses and power. With quality 6, level 1 costs 6 items and
   * level 5 costs 30, so all five cost 90.
   */
  readonly quality: number
}

/** By position: the first part of the picture name, the cost item, and the keys of the two bonuses. */
export const positions: Readonly<
  Record<number, { thing: string; goods: number; bonus: "coin" | "exp" | "spec"; defence: AttribDefine }>
> = {
  1: { thing: "door", goods: Goods.Brick, bonus: "coin", defence: AttribDefine.hp },
  2: { thing: "yard", goods: Goods.Straw, bonus: "exp", defence: AttribDefine.hp },
  3: { thing: "fence", goods: Goods.FenceBoard, bonus: "coin", defence: AttribDefine.def },
  4: { thing: "light", goods: Goods.LampFlame, bonus: "spec", defence: AttribDefine.att },
}

/** The first decoration of each position is the initial one. */
export const decorations: readonly Decoration[] = [
  { id: 10001, position: 1, name: ["Old Barn", "Alte Scheune"], style: "barn", icon: "barn", quality: 2 },
  { id: 10002, position: 1, name: ["Rose Lodge", "Rosenhof"], style: "rose", icon: "house", quality: 4 },
  { id: 10003, position: 1, name: ["Little Keep", "Kleine Burg"], style: "keep", icon: "castle", quality: 6 },
  { id: 20001, position: 2, name: ["Green Meadow", "Grüne Wiese"], style: "meadow", icon: "high-grass", quality: 2 },
  { id: 20002, position: 2, name: ["Maple Hill", "Ahornhügel"], style: "autumn", icon: "maple-leaf", quality: 4 },
  { id: 20003, position: 2, name: ["Snowy Pass", "Schneepass"], style: "snow", icon: "snowflake-1", quality: 6 },
  { id: 30001, position: 3, name: ["Plank Fence", "Bretterzaun"], style: "plank", icon: "wooden-fence", quality: 2 },
  {
    id: 30002,
    position: 3,
    name: ["White Pickets", "Weiße Latten"],
    style: "picket",
    icon: "stakes-fence",
    quality: 4,
  },
  { id: 30003, position: 3, name: ["Rose Hedge", "Rosenhecke"], style: "hedge", icon: "flowers", quality: 6 },
  { id: 40001, position: 4, name: ["Yard Lamps", "Hoflaternen"], style: "lantern", icon: "street-light", quality: 2 },
  {
    id: 40002,
    position: 4,
    name: ["Feast Lamps", "Festlaternen"],
    style: "lampion",
    icon: "paper-lantern",
    quality: 4,
  },
  { id: 40003, position: 4, name: ["Ice Lights", "Eislichter"], style: "crystal", icon: "crystal-cluster", quality: 6 },
]
