/*
 * Creates three bundles for each of the seven days, for two series of activities, so 42 in all.
 */
import { Goods } from "../../build/generated/goods"
import { ActivityType } from "../../src/config/contract/activities"
import { type Amounts, eventBundle } from "../payment/bundle"

/** The theme of each day, and its goods. */
const themes: readonly (readonly [en: string, de: string, gtid: number, count: number])[] = [
  ["boxes", "Kisten", Goods.Box, 40],
  ["pets", "Begleiter", Goods.Whistle, 10],
  ["the mine", "die Mine", Goods.Hourglass, 15],
  ["skills", "Fertigkeiten", Goods.Scroll, 10],
  ["mounts", "Reittiere", Goods.Oats, 60],
  ["sharp blades", "scharfe Klingen", Goods.Whetstone, 200],
  ["everything", "alles", Goods.Box, 80],
]

/** Each day has a free bundle and two paid ones. */
const bundles = (first: ActivityType) =>
  themes.flatMap(([en, de, gtid, count], i) => {
    // Days have consecutive types, as in `Activity_control`, so the order of `themes` decides the
    // day.
    const type = first + i
    // The factor 100 keeps the ids of neighbouring days apart, as long as a day has fewer than 100
    // bundles.
    const id = type * 100
    const more = (times: number): Amounts => [
      [gtid, count * times],
      [Goods.Diamond, 100 * times],
    ]
    // Rounding up keeps the free amount whole and above zero: 15 Hourglass give 2. The dearest
    // bundle has five times the price and the goods of the second: 200 Box and 500 Diamond instead
    // of 40 and 100.
    return [
      eventBundle(type, 1, id + 1, 0, `A taste of ${en}`, `Kostprobe: ${de}`, [[gtid, Math.ceil(count / 10)]]),
      { ...eventBundle(type, 1, id + 2, 1, `More about ${en}`, `Mehr davon: ${de}`, more(1)), ratio: 3 },
      { ...eventBundle(type, 2, id + 3, 5, `All about ${en}`, `Rundum: ${de}`, more(5)), ratio: 2 },
    ]
  })

/**
 * The two first types must be at least seven apart, or bundles would share ids.
 */
export default [...bundles(ActivityType.Seven), ...bundles(ActivityType.Seven2)]
