import { bundle, eventBundle } from "../payment/bundle"

const PASS = 10
const wheel = 46
const [diamond, box, ticket, marble, star] = [2, 1001, 1055, 1056, 1057]

export default [
  eventBundle(wheel, 1, 45001, 0, "A balloon for you", "Ein Ballon für dich", [[ticket, 1]]),
  eventBundle(wheel, 3, 45002, 1, "A bunch of balloons", "Ein Bund Ballons", [
    [ticket, 5],
    [star, 2],
  ]),
  eventBundle(wheel, 3, 45003, 5, "A sky full of balloons", "Ein Himmel voll Ballons", [
    [ticket, 30],
    [marble, 30],
    [box, 50],
  ]),
  eventBundle(wheel, 0, 45004, 10, "The whole toy shop", "Der ganze Spielzeugladen", [
    [ticket, 65],
    [marble, 60],
    [diamond, 600],
  ]),
  { ...bundle(45005, PASS, 5, "Toy pass", "Spielzeugpass", [[diamond, 300]]), buy_times: 1 },
]
