import { eventBundle, type Goods } from "../payment/bundle"

const [diamond, box, hourglass, scroll, whistle, whetstone, oats] = [2, 1001, 1002, 1012, 1013, 1017, 1008]
const [FIRST_WEEK, TRIAL] = [56, 84]

/** What each day is about. */
const themes: readonly (readonly [en: string, de: string, gtid: number, count: number])[] = [
  ["boxes", "Kisten", box, 40],
  ["pets", "Begleiter", whistle, 10],
  ["the mine", "die Mine", hourglass, 15],
  ["skills", "Fertigkeiten", scroll, 10],
  ["mounts", "Reittiere", oats, 60],
  ["sharp blades", "scharfe Klingen", whetstone, 200],
  ["everything", "alles", box, 80],
]

/** Each day has something for nothing, and two bundles round its theme. */
const bundles = (first: number) =>
  themes.flatMap(([en, de, gtid, count], i) => {
    const type = first + i
    const id = type * 100
    const more = (times: number): Goods => [
      [gtid, count * times],
      [diamond, 100 * times],
    ]
    return [
      eventBundle(type, 1, id + 1, 0, `A taste of ${en}`, `Kostprobe: ${de}`, [[gtid, Math.ceil(count / 10)]]),
      { ...eventBundle(type, 1, id + 2, 1, `More of ${en}`, `Mehr davon: ${de}`, more(1)), ratio: 3 },
      { ...eventBundle(type, 2, id + 3, 5, `All about ${en}`, `Rundum: ${de}`, more(5)), ratio: 2 },
    ]
  })

export default [...bundles(FIRST_WEEK), ...bundles(TRIAL)]
