/*
 * Lists three event bundles with fixed goods, then one custom bundle per entry of `stepBundles`.
 * The latter get no goods here; `Custom_mall.ts` has their rewards under the same ids.
 */
import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import { GiftType } from "../../src/config/contract/bundles"
import { bundle, eventBundle } from "../payment/bundle"
import { stepBundles } from "./stepBundles"

const WAR = ActivityType.Reverse

/**
 * In the custom bundles the spread comes first, so that the fields after it win over any that
 * `bundle` sets.
 */
export default [
  eventBundle(WAR, 1, 83001, 0, "A bone to begin with", "Ein Knochen zum Anfang", [[Goods.Bone, 20]]),
  eventBundle(WAR, 3, 83002, 1, "A good meal", "Eine gute Mahlzeit", [
    [Goods.Bone, 60],
    [Goods.Diamond, 60],
  ]),
  eventBundle(WAR, 2, 83003, 5, "A feast for the pack", "Ein Festmahl fürs Rudel", [
    [Goods.Bone, 250],
    [Goods.Box, 100],
    [Goods.Scroll, 10],
  ]),
  ...stepBundles.map(({ id, price }) => ({
    ...bundle(id, GiftType.Custom, price, "Victor's share", "Anteil des Siegers"),
    buy_times: 1,
    ratio: 4,
    conditon: ["act_type", WAR, [1, 9999]],
  })),
]
