import { bundle, eventBundle } from "../payment/bundle"

const opening = 1
const PASS = 10
const [diamond, box, hourglass, whistle, scroll] = [2, 1001, 1002, 1013, 1012]

export default [
  eventBundle(opening, 1, 11001, 0, "A parcel for newcomers", "Ein Päckchen für Neue", [
    [box, 20],
    [hourglass, 2],
  ]),
  eventBundle(opening, 1, 11002, 1, "First steps", "Erste Schritte", [
    [diamond, 120],
    [box, 40],
    [scroll, 5],
  ]),
  eventBundle(opening, 3, 11003, 5, "Travelling light", "Leichtes Gepäck", [
    [diamond, 500],
    [box, 100],
    [whistle, 10],
  ]),
  eventBundle(opening, 3, 11004, 10, "Packed to the brim", "Bis oben hin voll", [
    [diamond, 1100],
    [box, 200],
    [whistle, 15],
    [scroll, 15],
  ]),
  { ...bundle(11005, PASS, 5, "Leaf pass in silver", "Blätterpass in Silber", [[diamond, 300]]), buy_times: 1 },
  { ...bundle(11006, PASS, 10, "Leaf pass in gold", "Blätterpass in Gold", [[diamond, 600]]), buy_times: 1 },
]
