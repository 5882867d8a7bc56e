/*
 * Draws the common parts of a slot: frame, icon, lock, symbol for an empty slot, and level.
 * Callers choose the pictures and pass the content as an object or a state. Each call sets each
 * part again, so a slot can be reused for other content.
 */
import { format } from "../../../base/format"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import type { Node } from "../../../engine/Node"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import type { IconAseetType } from "../../../ui/widgets/ItemIcon"

export type Picture = readonly [atlas: string, name: string, type?: IconAseetType]

/** The content of a slot. */
export interface Worn {
  readonly icon: Picture
  readonly level?: number
}

/** Fills a slot with its frame, and with its content or the symbol for a locked or empty slot. */
export function showPlace(view: BaseView, place: Node, background: Picture, content?: Worn | "locked" | "empty"): void {
  // Without `content`, neither icon, lock nor empty symbol is shown and the background stands
  // alone. `showSkillSlot` uses this for its question mark.
  const worn = typeof content === "object" ? content : undefined
  const frame = need(place, "imgFrame", Sprite)
  show(view, frame, background)
  frame.grey = content === "locked"
  const icon = need(place, "imgIcon", Sprite)
  icon.node.active = !!worn
  if (worn) show(view, icon, worn.icon)
  need(place, "imgLock").active = content === "locked"
  need(place, "imgEmpty").active = content === "empty"
  // The comparison with undefined keeps level 0 visible as "Lv.0"; only a missing level leaves the
  // text empty.
  need(place, "txtLevel", Label).text = worn?.level !== undefined ? format("Lv.%s", worn.level) : ""
}

/**
 * Passes `undefined` for the fourth parameter of `loadIcon`, to reach the icon type behind it.
 */
function show(view: BaseView, sprite: Sprite, [atlas, name, type]: Picture): void {
  view.loadIcon(sprite, atlas, name, undefined, type)
}
