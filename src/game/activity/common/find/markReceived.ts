import { need } from "../../../../ui/view/need"
import type { ItemGrid } from "../../../shared/widgets/ItemGrid"

/** Shows whether the player has received the goods on `Prize` slots. */
export function markReceived(slots: readonly ItemGrid[], isReceived: boolean): void {
  for (const { node } of slots) need(node, "received").active = isReceived
}
