import type { RedBagInfo } from "../../../../../build/generated/messages"
import type { Row } from "../../../../config/Tables"

/** Returns the row of an envelope, or undefined if the table doesn't have it. */
export function rowOf({ cfg_id }: RedBagInfo): Row<"Red_packet"> | undefined {
  return configRed_packet.getDataByKey(cfg_id) ?? undefined
}

/** Returns the number in the name of an envelope's picture. The highest quality has the lowest number. */
export function pictureOf({ quality }: Row<"Red_packet">): number {
  return 4 - quality
}
