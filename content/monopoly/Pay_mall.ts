/*
 * Defines the bundles of the dice event through `eventBundle`.
 */
import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import { GiftType } from "../../src/config/contract/bundles"
import { eventBundle } from "../payment/bundle"

const town = ActivityType.Monopoly

/**
 * In the rows with a spread, `type` comes after it and so replaces any type from the helper. Those
 * two rows, the card and the extra round, pass no goods.
 */
export default [
  { ...eventBundle(town, 1, 19015, 10, "Double card", "Doppelkarte", []), type: GiftType.Privilege },
  eventBundle(town, 1, 400301, 0, "A welcome gift", "Ein Willkommensgeschenk", [[Goods.LuckySprig, 2]]),
  { ...eventBundle(town, 3, 400302, 3, "One more round", "Noch eine Runde", []), type: GiftType.Custom },
  eventBundle(town, 0, 400303, 10, "The mayor's purse", "Der Beutel des Bürgermeisters", [
    [Goods.LuckySprig, 40],
    [Goods.TownCoin, 250],
    [Goods.Box, 50],
    [Goods.Diamond, 600],
  ]),
]
