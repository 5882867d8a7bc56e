import { eventBundle } from "../payment/bundle"
import { MEDAL, races } from "./races"

const diamond = 2

export default races
  .filter(({ isOfGuilds }) => !isOfGuilds)
  .flatMap(({ type, goods }) => {
    const id = 11000 + type * 10
    return [
      eventBundle(type, 1, id, 0, "On your marks", "Auf die Plätze", [[goods, 5]]),
      eventBundle(type, 3, id + 1, 1, "Get set", "Fertig", [
        [goods, 20],
        [MEDAL, 20],
      ]),
      eventBundle(type, 3, id + 2, 5, "Go!", "Los!", [
        [goods, 110],
        [MEDAL, 100],
        [diamond, 300],
      ]),
    ]
  })
