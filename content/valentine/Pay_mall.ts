/*
 * Lists what is sold at the valentine festival: bundles for two activities, and the tiers of the
 * couple pass. `eventBundle` ties a bundle to its activity, while `tier` ties one to the pass and
 * to the partner's role.
 */
import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import { GiftType } from "../../src/config/contract/bundles"
import { bundle, eventBundle } from "../payment/bundle"

const festival = ActivityType.Qixi
const cart = ActivityType.QiXiSign

/** A tier of the couple pass. `who` 0: for the player, 1: for the player at the price with a partner, 2: for the partner. */
const tier = (id: number, who: 0 | 1 | 2, price: number, en: string, de: string) => ({
  ...bundle(id, GiftType.Pass, price, en, de, who === 2 ? [] : [[Goods.Diamond, 60 * price]]),
  conditon: ["fairybattlepass", 19, who],
})

/**
 * The basket starts without goods, and its type has to follow the spread to replace the one from
 * `eventBundle`. In `tier`, diamonds grow with the price: 5 gives 300 and 20 gives 1200. Tiers for
 * the partner carry no goods at all, so 21014 and 21015 have an empty list.
 */
export default [
  eventBundle(festival, 1, 21001, 0, "A single rose", "Eine einzelne Rose", [[Goods.GardenRose, 1]]),
  { ...eventBundle(festival, 3, 21002, 5, "Basket of your choice", "Korb nach Wahl", []), type: GiftType.Custom },
  eventBundle(cart, 1, 21003, 0, "Fallen petals", "Gefallene Blütenblätter", [[Goods.GardenRose, 2]]),
  eventBundle(cart, 3, 21004, 1, "A handful of roses", "Eine Handvoll Rosen", [[Goods.GardenRose, 15]]),
  eventBundle(cart, 3, 21005, 5, "The whole rose bush", "Der ganze Rosenstrauch", [
    [Goods.Bouquet, 8],
    [Goods.Box, 50],
  ]),
  eventBundle(cart, 0, 21006, 10, "The gardener's despair", "Des Gärtners Verzweiflung", [
    [Goods.Bouquet, 18],
    [Goods.Oats, 100],
  ]),
  tier(21011, 0, 5, "Our pass: a path", "Unser Pass: ein Weg"),
  tier(21012, 0, 20, "Our pass: a pavilion", "Unser Pass: ein Pavillon"),
  tier(21013, 1, 10, "Our pass: a pavilion for two", "Unser Pass: ein Pavillon für zwei"),
  tier(21014, 2, 5, "A path for your partner", "Ein Weg für deine Begleitung"),
  tier(21015, 2, 10, "A pavilion for your partner", "Ein Pavillon für deine Begleitung"),
]
