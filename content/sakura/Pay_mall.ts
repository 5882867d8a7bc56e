import { bundle, eventBundle } from "../payment/bundle"

const PASS = 10
const wheel = 5002
const [diamond, box, whetstone, wish, blossom, candle, chest] = [2, 1001, 1017, 1911, 1912, 1913, 20211]

export default [
  eventBundle(wheel, 1, 50001, 0, "A wish for you", "Ein Wunsch für dich", [[wish, 1]]),
  eventBundle(wheel, 3, 50002, 1, "A handful of wishes", "Eine Handvoll Wünsche", [
    [wish, 5],
    [candle, 2],
  ]),
  eventBundle(wheel, 3, 50003, 5, "A branch full of wishes", "Ein Zweig voll Wünsche", [
    [wish, 30],
    [blossom, 30],
    [box, 50],
  ]),
  eventBundle(wheel, 0, 50004, 10, "The whole tree", "Der ganze Baum", [
    [wish, 65],
    [blossom, 60],
    [diamond, 600],
  ]),
  { ...bundle(50005, PASS, 5, "Golden lamps", "Goldene Lampen", [[diamond, 300]]), buy_times: 1 },
  {
    ...bundle(50006, PASS, 10, "Blossom lamps", "Blütenlampen", [
      [chest, 3],
      [whetstone, 300],
    ]),
    buy_times: 1,
  },
]
