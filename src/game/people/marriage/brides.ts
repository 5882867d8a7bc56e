import type { Head, WeddingBride } from "../../../../build/generated/messages"
import { PlayerAttr } from "../../../config/contract/character"

interface Partner {
  name: string
  head: Head
  gender: number
}

/** Returns the couple in the order in which they stand in the hall: sorted by gender. */
export function coupleOf(brides: readonly WeddingBride[]): Partner[] {
  return [...brides]
    .sort((a, b) => a.figure.gender - b.figure.gender)
    .map(({ figure: { gender }, info_list: { kv, ks } }) => {
      const textOf = (key: PlayerAttr) => ks.find(({ k }) => k === key)?.s ?? ""
      const frame_id = kv.find(({ k }) => k === PlayerAttr.ROLE_ATTR_HEAD_FRAME_ID)?.v ?? 0
      const head = { url: textOf(PlayerAttr.ROLE_ATTR_HEAD_URL), frame_id }
      return { name: textOf(PlayerAttr.ROLE_ATTR_NAME), head, gender }
    })
}
