import type { ActivityType } from "../../src/config/contract/activities"
import { GiftType } from "../../src/config/contract/bundles"

export type Amounts = [gtid: number, count: number][]

/** Returns a row with the columns that all bundles have. */
export const bundle = (id: number, type: GiftType, price: number, en: string, de: string, reward: Amounts = []) => ({
  id,
  type,
  price,
  cost_level: price,
  pid: `paper.bundle.${id}`,
  ios_pid: `paper.bundle.${id}.ios`,
  hw_pid: `paper.bundle.${id}.hw`,
  galaxy_pid: `paper.bundle.${id}.galaxy`,
  cata_pid: `paper.bundle.${id}.cata`,
  name: { en, de },
  reward,
  online: 1,
})

/** Returns a bundle of an event. `times` is the number of purchases per round; a free bundle can be claimed once. */
export const eventBundle = (type: ActivityType, times: number, ...about: [number, number, string, string, Amounts]) => {
  const [id, ...rest] = about
  return { ...bundle(id, GiftType.Activity, ...rest), buy_times: times, conditon: ["act_type", type, [1, 9999]] }
}

/** Returns a paid level of a pass. Players can buy it once. */
export const passBundle = (id: number, price: number, en: string, de: string, reward: Amounts) => ({
  ...bundle(id, GiftType.Pass, price, en, de, reward),
  buy_times: 1,
})
