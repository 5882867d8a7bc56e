import type { Prize } from "../activities/drawPrizes"
import type { Both } from "../both"

const [diamond, box, scroll, whistle, whetstone, hourglass] = [2, 1001, 1012, 1013, 1017, 1002]
const [oats, feather, dust, splinter] = [1008, 1084, 1020, 1024]
/** All pools take it. */
export const TICKET = 1018

interface Pool {
  readonly type: number
  readonly name: Both
  readonly icon: string
  readonly view: string
  readonly grand: Pick<Prize, "goods" | "sure">
  /** What raises the grand prize and its like. */
  readonly food: number
  /** Some of the prizes are limited. */
  readonly isLimited?: boolean
  /** How large the grand prize stands on its stage. */
  readonly scale?: number
}

export const pools: readonly Pool[] = [
  {
    type: 5,
    name: ["Carnival", "Karneval"],
    icon: "carousel",
    view: "HorseCarnivalView",
    grand: { goods: [27103, 1] },
    food: oats,
    scale: 2.2,
    isLimited: true,
  },
  {
    type: 15,
    name: ["Forge", "Schmiede"],
    icon: "anvil-impact",
    view: "ActivityArtifactView",
    grand: { goods: [28103, 1], sure: 80 },
    food: splinter,
    scale: 2.4,
  },
  {
    type: 16,
    name: ["Forge", "Schmiede"],
    icon: "anvil-impact",
    view: "ActivityArtifactView",
    grand: { goods: [28102, 1] },
    food: splinter,
    scale: 2.4,
    isLimited: true,
  },
  {
    type: 17,
    name: ["Stars", "Sterne"],
    icon: "star-formation",
    view: "ActivityFateView",
    grand: { goods: [30505, 1] },
    food: dust,
  },
]

/** What the fifteen places hold, the grand prize first. */
export const prizesOf = ({ grand, food, isLimited }: Pool): readonly Prize[] => [
  { ...grand, weight: 5, quality: 1, isShown: true },
  { goods: [food, 10], weight: 120, quality: 3 },
  { goods: [box, 10], weight: 130, quality: 3 },
  { goods: [diamond, 100], weight: 60, quality: 2 },
  { goods: [whistle, 5], weight: 90, quality: 3 },
  { goods: [food, 30], weight: 60, quality: 2 },
  { goods: [hourglass, 5], weight: 90, quality: 3 },
  { goods: [diamond, 1000], weight: 8, quality: 1, num: isLimited ? 3 : 0 },
  { goods: [scroll, 5], weight: 90, quality: 3 },
  { goods: [food, 20], weight: 80, quality: 3 },
  { goods: [whetstone, 50], weight: 70, quality: 3 },
  { goods: [TICKET, 3], weight: 25, quality: 2, num: isLimited ? 10 : 0 },
  { goods: [box, 30], weight: 52, quality: 2 },
  { goods: [food, 100], weight: 20, quality: 1, num: isLimited ? 5 : 0 },
  { goods: [feather, 20], weight: 100, quality: 3 },
]
