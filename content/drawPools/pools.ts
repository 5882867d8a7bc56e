/*
 * Defines the four draw pools and the prizes in each. The tables beside it run over pools, so an
 * entry added here gets rows in each of them. prizesOf fills the same fifteen slots for every pool
 * and varies only the grand prize, the food and the limits. The weights add up to 1000, so the
 * grand prize's 5 is 0.5 % of the total.
 */
import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import type { Prize } from "../activities/drawPrizes"
import type { Both } from "../both"

interface Pool {
  /**
   * Row ids in the other tables are computed from it, so two pools must not share a type.
   */
  readonly type: ActivityType
  readonly name: Both
  readonly icon: string
  readonly view: string
  /**
   * Only the first forge sets sure. prizesOf adds the weight, the quality and isShown.
   */
  readonly grand: Pick<Prize, "goods" | "sure">
  /** The goods that upgrade the grand prize. */
  readonly food: number
  /** Whether some prizes are limited. */
  readonly isLimited?: boolean
  /** The scale of the grand prize in the large display. */
  readonly scale?: number
}

/**
 * The order here is the row order of the derived tables. Both forges share name, icon and view,
 * and are told apart by type.
 */
export const pools: readonly Pool[] = [
  {
    type: ActivityType.HorseCarnival,
    name: ["Carnival", "Karneval"],
    icon: "carousel",
    view: "HorseCarnivalView",
    grand: { goods: [27103, 1] },
    food: Goods.Oats,
    scale: 1.9,
    isLimited: true,
  },
  {
    type: ActivityType.Artifact,
    name: ["Forge", "Schmiede"],
    icon: "anvil-impact",
    view: "ActivityArtifactView",
    grand: { goods: [28103, 1], sure: 80 },
    food: Goods.WakingSplinter,
    scale: 2.4,
  },
  {
    type: ActivityType.Artifact1,
    name: ["Forge", "Schmiede"],
    icon: "anvil-impact",
    view: "ActivityArtifactView",
    grand: { goods: [28102, 1] },
    food: Goods.WakingSplinter,
    scale: 2.4,
    isLimited: true,
  },
  {
    type: ActivityType.Fate,
    name: ["Stars", "Sterne"],
    icon: "star-formation",
    view: "ActivityFateView",
    grand: { goods: [30505, 1] },
    food: Goods.FateDust,
  },
]

/** The prizes of the fifteen slots, starting with the grand prize. */
export const prizesOf = ({ grand, food, isLimited }: Pool): readonly Prize[] => [
  { ...grand, weight: 5, quality: 1, isShown: true },
  { goods: [food, 10], weight: 120, quality: 3 },
  { goods: [Goods.Box, 10], weight: 130, quality: 3 },
  { goods: [Goods.Diamond, 100], weight: 60, quality: 2 },
  { goods: [Goods.Whistle, 5], weight: 90, quality: 3 },
  { goods: [food, 30], weight: 60, quality: 2 },
  { goods: [Goods.Hourglass, 5], weight: 90, quality: 3 },
  { goods: [Goods.Diamond, 1000], weight: 8, quality: 1, num: isLimited ? 3 : 0 },
  { goods: [Goods.Scroll, 5], weight: 90, quality: 3 },
  { goods: [food, 20], weight: 80, quality: 3 },
  { goods: [Goods.Whetstone, 50], weight: 70, quality: 3 },
  { goods: [Goods.CarnivalTicket, 3], weight: 25, quality: 2, num: isLimited ? 10 : 0 },
  { goods: [Goods.Box, 30], weight: 52, quality: 2 },
  { goods: [food, 100], weight: 20, quality: 1, num: isLimited ? 5 : 0 },
  { goods: [Goods.Feather, 20], weight: 100, quality: 3 },
]
