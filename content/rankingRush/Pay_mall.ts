/*
 * Builds three bundles for each race between players; races between guilds get none.
 */
import { Goods } from "../../build/generated/goods"
import { eventBundle } from "../payment/bundle"
import { races } from "./races"

export default races
  .filter(({ isOfGuilds }) => !isOfGuilds)
  .flatMap(({ type, goods }) => {
    // Ten ids are set apart per type, of which three are taken: a type of 12 would give 11120 to
    // 11122.
    const id = 11000 + type * 10
    return [
      eventBundle(type, 1, id, 0, "On your marks", "Auf die Plätze", [[goods, 5]]),
      eventBundle(type, 3, id + 1, 1, "Get set", "Fertig", [
        [goods, 20],
        [Goods.RaceMedal, 20],
      ]),
      eventBundle(type, 3, id + 2, 5, "Go!", "Los!", [
        [goods, 110],
        [Goods.RaceMedal, 100],
        [Goods.Diamond, 300],
      ]),
    ]
  })
