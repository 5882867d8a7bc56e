import type { Node } from "../../../engine/Node"

/**
 * Of two buttons in one place, one puts something to use and one takes it back: shows the one that fits, or neither of what
 * the player doesn't have. A quick second tap was meant for the first one, and must not undo what it did.
 */
export function showUse(use: Node, back: Node, isOwned: boolean, isUsed: boolean): void {
  use.active = isOwned && !isUsed
  back.active = isOwned && isUsed
}
