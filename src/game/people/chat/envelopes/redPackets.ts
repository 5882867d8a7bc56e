import type { RedBagInfo } from "../../../../../build/generated/messages"
import type { Row } from "../../../../config/Tables"

/** What kind of envelope it is; nothing for kinds that this game doesn't have. */
export function kindOf({ cfg_id }: RedBagInfo): Row<"Red_packet"> | undefined {
  return configRed_packet.getDataByKey(cfg_id) ?? undefined
}

/** Pictures are numbered from the best quality down. */
export function paperOf({ quality }: Row<"Red_packet">): number {
  return 4 - quality
}
