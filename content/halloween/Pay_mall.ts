import { bundle, eventBundle } from "../payment/bundle"

const PASS = 10
const [wheel, gift] = [53, 55]
const [diamond, box, whetstone, candle, sweet, seed] = [2, 1001, 1017, 1058, 1059, 1060]

export default [
  eventBundle(wheel, 1, 49001, 0, "Found in a drawer", "In einer Schublade gefunden", [[candle, 1]]),
  eventBundle(wheel, 3, 49002, 1, "A handful of candles", "Eine Handvoll Kerzen", [
    [candle, 5],
    [seed, 2],
  ]),
  eventBundle(wheel, 3, 49003, 5, "A box of candles", "Eine Kiste Kerzen", [
    [candle, 30],
    [sweet, 30],
    [box, 50],
  ]),
  eventBundle(wheel, 0, 49004, 10, "Light for the whole night", "Licht für die ganze Nacht", [
    [candle, 65],
    [sweet, 60],
    [diamond, 600],
  ]),
  eventBundle(gift, 1, 49006, 3, "Trick and treat", "Süßes und Saures", [
    [seed, 20],
    [candle, 15],
    [whetstone, 200],
    [diamond, 300],
  ]),
  { ...bundle(49005, PASS, 5, "Night pass", "Nachtpass", [[diamond, 300]]), buy_times: 1 },
]
