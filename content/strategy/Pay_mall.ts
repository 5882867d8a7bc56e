/*
 * Lists the bundles of the strategy event: three from `eventBundle`, and one from `bundle` that
 * adds its own limits. In that last one the fields after the spread replace those of the same
 * name, so the spread has to stay first.
 */
import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import { GiftType } from "../../src/config/contract/bundles"
import { bundle, eventBundle } from "../payment/bundle"
import { VICTORY_BUNDLE } from "./victoryBundle"

const EVENT = ActivityType.Strategy

export default [
  eventBundle(EVENT, 1, 40001, 0, "A first idea", "Eine erste Idee", [[Goods.Idea, 10]]),
  eventBundle(EVENT, 3, 40002, 1, "A good night's sleep", "Einmal ausgeschlafen", [
    [Goods.Idea, 40],
    [Goods.Diamond, 60],
  ]),
  eventBundle(EVENT, 2, 40003, 5, "A whole notebook", "Ein ganzes Notizbuch", [
    [Goods.Idea, 180],
    [Goods.Box, 100],
    [Goods.Whistle, 10],
  ]),
  {
    ...bundle(VICTORY_BUNDLE, GiftType.Custom, 5, "The hero's farewell", "Der Abschied des Helden"),
    buy_times: 1,
    ratio: 5,
    conditon: ["act_type", EVENT, [1, 9999]],
  },
]
