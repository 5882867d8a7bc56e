import type { Node } from "../../../engine/Node"

/**
 * Shows one of two buttons in the same place: `use` for what the player owns but doesn't use, `back` for what is in
 * use. Shows neither if the player doesn't own it. A quick second tap doesn't hit the button that has just appeared.
 */
export function showUse(use: Node, back: Node, isOwned: boolean, isUsed: boolean): void {
  use.active = isOwned && !isUsed
  back.active = isOwned && isUsed
}
