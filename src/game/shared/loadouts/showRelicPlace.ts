/*
 * Looks up the relic at a place of a loadout and draws it with `showPlace`. That function greys
 * the frame of a locked slot, so the frame's grey is reset afterwards; the other order would leave
 * it grey.
 */
import { Sprite } from "../../../engine/components/Sprite"
import type { Node } from "../../../engine/Node"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { LOCKED_FRAME, placeFrames } from "../../hero/relic/RelicDefine"
import { showPlace } from "./showPlace"

/** Fills a slot of one of the player's relic loadouts. */
export function showRelicPlace(view: BaseView, slot: Node, tab: number, place: number): void {
  const model = ISN("RelicModel")
  const isOpen = model.checkRelicTypeUnlock(place)
  // A locked place isn't looked up, so `relic` stays undefined and the slot is drawn as locked.
  const relic = isOpen ? model.getRelicInfoByTabAndLocation(tab, place) : undefined
  // Relics have one row per level. If there is none for this id and level, the open slot is shown
  // as empty.
  const row = relic && configRelic.getDataByKeys("id", relic.cfg_id, "level", relic.lv)
  const worn = row && ({ icon: ["icon_relic", row.icon], level: relic.lv } as const)
  showPlace(
    view,
    slot,
    ["relic", isOpen ? placeFrames[place - 1]! : LOCKED_FRAME],
    worn ?? (isOpen ? "empty" : "locked"),
  )
  // Locked relic slots have a frame of their own.
  need(slot, "imgFrame", Sprite).grey = false
}
