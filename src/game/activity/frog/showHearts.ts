import type { Node } from "../../../engine/Node"
import { CellRow } from "../../../ui/list/CellRow"
import { need } from "../../../ui/view/need"

/** How many of so many hearts are left, on a `Hearts`. */
export function showHearts(hearts: Node, most: number, left: number): void {
  const cells = need(hearts, "rewards", CellRow).show(Array.from({ length: most }, (_, i) => i))
  for (const [i, heart] of cells.entries()) need(heart, "full").active = i < left
}
