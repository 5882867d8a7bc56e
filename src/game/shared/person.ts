/*
 * Turns the two attribute lists of a player, numbers in `kv` and texts in `ks`, into one flat
 * record. Both lists become maps first, so their order doesn't matter and each field is a lookup
 * by its `PlayerAttr` key.
 */
import type { Head, PlayerInfoList } from "../../../build/generated/messages"
import { PlayerAttr } from "../../config/contract/character"

/** A player in a list. */
export interface Person {
  id: number
  name: string
  level: number
  power: number
  job: number
  sex: number
  guild: string
  head: Head
}

/** Converts a player's attribute lists. Missing values become 0 or "". */
export function personOf({ kv, ks }: PlayerInfoList): Person {
  // If a key occurs twice, the later entry wins. An empty list is fine: its fields get their
  // defaults.
  const numbers = new Map(kv.map(({ k, v }) => [k, v]))
  const texts = new Map(ks.map(({ k, s }) => [k, s]))
  return {
    id: numbers.get(PlayerAttr.ROLE_ATTR_ID) ?? 0,
    name: texts.get(PlayerAttr.ROLE_ATTR_NAME) ?? "",
    level: numbers.get(PlayerAttr.ROLE_ATTR_LVL) ?? 0,
    power: numbers.get(PlayerAttr.ROLE_ATTR_POWER_SHOW) ?? 0,
    job: numbers.get(PlayerAttr.ROLE_ATTR_CUR_JOB) ?? 0,
    sex: numbers.get(PlayerAttr.ROLE_ATTR_GENDER) ?? 0,
    guild: texts.get(PlayerAttr.ROLE_ATTR_GUILD_NAME) ?? "",
    head: {
      url: texts.get(PlayerAttr.ROLE_ATTR_HEAD_URL) ?? "",
      frame_id: numbers.get(PlayerAttr.ROLE_ATTR_HEAD_FRAME_ID) ?? 0,
    },
  }
}
