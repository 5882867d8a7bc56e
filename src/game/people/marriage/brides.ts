import type { Head } from "../../../../build/generated/messages"
import { PlayerAttr } from "../../hero/role/RoleDefine"
import type { Bride } from "./MarryDataCache"

/** What screens say of the couple: by gender, as they stand in the hall. */
export function coupleOf(brides: readonly Bride[]): { name: string; head: Head }[] {
  return [...brides]
    .sort((a, b) => a.figure.gender - b.figure.gender)
    .map(({ info_list: { kv, ks } }) => {
      const textOf = (key: number) => ks.find(({ k }) => k === key)?.s ?? ""
      const frame_id = kv.find(({ k }) => k === PlayerAttr.ROLE_ATTR_HEAD_FRAME_ID)?.v ?? 0
      return { name: textOf(PlayerAttr.ROLE_ATTR_NAME), head: { url: textOf(PlayerAttr.ROLE_ATTR_HEAD_URL), frame_id } }
    })
}
