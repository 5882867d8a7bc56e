import { Goods } from "../../build/generated/goods"
import type { Both } from "../both"
import { both } from "../both"

const DEN = 121

/** Five thieves, each a little stronger; whoever beats one may learn one of three tricks. */
const thieves: readonly (readonly [name: Both, tricks: readonly number[]])[] = [
  [
    ["The one on guard", "Wer Wache hält"],
    [1511, 1515, 1518],
  ],
  [
    ["The one who carries", "Wer alles trägt"],
    [1512, 1514, 1515],
  ],
  [
    ["The one with the key", "Wer den Schlüssel hat"],
    [1512, 1517, 1518],
  ],
  [
    ["The one who planned it", "Wer alles geplant hat"],
    [1513, 1514, 1517],
  ],
  [
    ["The sweetest tooth of all", "Das größte Leckermaul"],
    [1513, 1516, 1517],
  ],
]

export default thieves.map(([name, skills], i) => ({
  chapter_id: DEN * 100 + i + 1,
  type: DEN,
  name: both(name),
  skills,
  reward: [
    [Goods.WrappedSweet, 10 * (i + 1)],
    [Goods.Diamond, 10 * (i + 1)],
    [Goods.Battery, 1],
  ],
}))
