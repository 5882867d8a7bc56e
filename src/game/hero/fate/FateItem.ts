import type { FateCardInfo } from "../../../../build/generated/messages"
import type { Row } from "../../../config/Tables"

/** A card that the player owns. Level-ups update the object in place. */
export class FateItem {
  readonly id: number
  readonly cfg_id: number
  readonly cfg: Row<"Fate">
  readonly skill: FateCardInfo["skill"]
  lv = 0
  lv_cfg: Row<"Fate_level"> | undefined
  is_red = false

  constructor(info: FateCardInfo) {
    this.id = info.id
    this.cfg_id = info.cfg_id
    this.cfg = configFate.getDataByKey(info.cfg_id)!
    this.skill = info.skill
    this.update(info)
  }

  update({ lv, cfg_id, is_red }: FateCardInfo): void {
    this.lv = lv
    this.lv_cfg = configFate_level.getDataByKeys("fate_id", cfg_id, "level", lv)
    this.is_red = is_red === 1
  }
}

/** Sorts cards by quality, then by level, both descending, then by template id. */
export function bestCardsFirst(a: FateItem, b: FateItem): number {
  return b.cfg.quality - a.cfg.quality || b.lv - a.lv || a.cfg_id - b.cfg_id
}
