import { eventBundle } from "../payment/bundle"

const party = 2004
const [diamond, box, ticket, slipper, pillow] = [2, 1001, 1028, 1029, 1030]

export default [
  eventBundle(party, 1, 200411, 0, "Warm milk", "Warme Milch", [[ticket, 1]]),
  eventBundle(party, 3, 200412, 1, "Milk and cookies", "Milch und Kekse", [
    [ticket, 5],
    [pillow, 10],
  ]),
  eventBundle(party, 3, 200413, 5, "The whole cookie jar", "Die ganze Keksdose", [
    [ticket, 30],
    [slipper, 30],
    [box, 50],
  ]),
  eventBundle(party, 0, 200414, 10, "Breakfast in bed", "Frühstück im Bett", [
    [ticket, 65],
    [pillow, 100],
    [diamond, 600],
  ]),
]
