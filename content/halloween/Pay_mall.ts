/*
 * Defines the bundles of the Halloween festival: four for the wheel, one under an activity type of
 * its own, and the pass.
 */
import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import { eventBundle, passBundle } from "../payment/bundle"

/**
 * The wheel's bundles all contain candle stubs, from 1 in the smallest to 65 in the largest.
 */
const wheel = ActivityType.HalloweenTurn

/**
 * Ids don't follow the order of the list: 49006 stands before the pass, 49005. New rows need an
 * unused id rather than the next one after the last row.
 */
export default [
  eventBundle(wheel, 1, 49001, 0, "Found in a drawer", "In einer Schublade gefunden", [[Goods.CandleStub, 1]]),
  eventBundle(wheel, 3, 49002, 1, "A handful of candles", "Eine Handvoll Kerzen", [
    [Goods.CandleStub, 5],
    [Goods.PumpkinSeed, 2],
  ]),
  eventBundle(wheel, 3, 49003, 5, "A box of candles", "Eine Kiste Kerzen", [
    [Goods.CandleStub, 30],
    [Goods.MidnightSweet, 30],
    [Goods.Box, 50],
  ]),
  eventBundle(wheel, 0, 49004, 10, "Light for the whole night", "Licht für die ganze Nacht", [
    [Goods.CandleStub, 65],
    [Goods.MidnightSweet, 60],
    [Goods.Diamond, 600],
  ]),
  eventBundle(ActivityType.HalloweenGift, 1, 49006, 3, "Trick or treat", "Süßes oder Saures", [
    [Goods.PumpkinSeed, 20],
    [Goods.CandleStub, 15],
    [Goods.Whetstone, 200],
    [Goods.Diamond, 300],
  ]),
  passBundle(49005, 5, "Night pass", "Nachtpass", [[Goods.Diamond, 300]]),
]
