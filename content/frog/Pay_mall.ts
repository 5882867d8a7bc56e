import { bundle, eventBundle } from "../payment/bundle"

const PASS = 10
const [pads, eggs] = [115, 117]
const [diamond, box, fly, dewdrop, spoon, lily, shell] = [2, 1001, 1145, 1146, 1148, 1149, 1150]

export default [
  eventBundle(pads, 1, 111001, 0, "Caught by chance", "Zufällig gefangen", [[fly, 1]]),
  eventBundle(pads, 3, 111002, 1, "A jar of flies", "Ein Glas Fliegen", [
    [fly, 5],
    [dewdrop, 2],
  ]),
  eventBundle(pads, 3, 111003, 5, "A humming basket", "Ein summender Korb", [
    [fly, 30],
    [lily, 30],
    [box, 50],
  ]),
  eventBundle(pads, 0, 111004, 10, "The whole swarm", "Der ganze Schwarm", [
    [fly, 65],
    [lily, 60],
    [diamond, 600],
  ]),
  eventBundle(eggs, 1, 111011, 0, "A borrowed spoon", "Ein geliehener Löffel", [[spoon, 2]]),
  eventBundle(eggs, 3, 111012, 1, "A drawer of spoons", "Eine Schublade Löffel", [
    [spoon, 8],
    [dewdrop, 2],
  ]),
  eventBundle(eggs, 0, 111013, 5, "Silver for a banquet", "Silber für ein Bankett", [
    [spoon, 40],
    [shell, 40],
  ]),
  { ...bundle(111005, PASS, 5, "Pond pass", "Teichpass", [[diamond, 300]]), buy_times: 1 },
  { ...bundle(111006, PASS, 10, "Pond pass in gold", "Teichpass in Gold", [[diamond, 600]]), buy_times: 1 },
]
