import { bundle, eventBundle } from "../payment/bundle"

const PASS = 10
const wheel = 30
const [diamond, box, ticket, clip, star] = [2, 1001, 1034, 1035, 1036]

export default [
  eventBundle(wheel, 1, 29001, 0, "Half a sandwich", "Ein halbes Pausenbrot", [[ticket, 1]]),
  eventBundle(wheel, 3, 29002, 1, "Sandwich and apple", "Pausenbrot und Apfel", [
    [ticket, 5],
    [star, 2],
  ]),
  eventBundle(wheel, 3, 29003, 5, "The whole lunchbox", "Die ganze Brotdose", [
    [ticket, 30],
    [clip, 30],
    [box, 50],
  ]),
  eventBundle(wheel, 0, 29004, 10, "Lunch for the class", "Mittagessen für die Klasse", [
    [ticket, 65],
    [clip, 60],
    [diamond, 600],
  ]),
  { ...bundle(29005, PASS, 5, "Report book", "Zeugnisheft", [[diamond, 300]]), buy_times: 1 },
]
