import { bundle, eventBundle } from "../payment/bundle"

const PASS = 10
const [wheel, gift] = [38, 42]
const [diamond, box, whetstone] = [2, 1001, 1017]
const [ticket, cake, sprig, pebble] = [1040, 1041, 1042, 1043]

export default [
  eventBundle(wheel, 1, 34001, 0, "A lantern to begin with", "Eine Laterne zum Anfang", [[ticket, 1]]),
  eventBundle(wheel, 3, 34002, 1, "A handful of tickets", "Eine Handvoll Lose", [
    [ticket, 5],
    [pebble, 10],
  ]),
  eventBundle(wheel, 3, 34003, 5, "A box of tickets", "Eine Kiste Lose", [
    [ticket, 30],
    [cake, 30],
    [box, 50],
  ]),
  eventBundle(wheel, 0, 34004, 10, "The whole stall", "Der ganze Stand", [
    [ticket, 65],
    [cake, 60],
    [diamond, 600],
  ]),
  eventBundle(gift, 1, 34005, 3, "Under the full moon", "Unter dem Vollmond", [
    [sprig, 20],
    [ticket, 15],
    [whetstone, 200],
    [diamond, 300],
  ]),
  { ...bundle(34006, PASS, 5, "Moon pass", "Mondpass", [[diamond, 300]]), buy_times: 1 },
]
