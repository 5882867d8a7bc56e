import type { Node } from "../../../engine/Node"
import { CellRow } from "../../../ui/list/CellRow"
import { need } from "../../../ui/view/need"

/** Shows in a `Hearts` how many hearts there are and how many of them are left. */
export function showHearts(hearts: Node, max: number, left: number): void {
  const cells = need(hearts, "rewards", CellRow).show(Array.from({ length: max }, (_, i) => i))
  for (const [i, heart] of cells.entries()) need(heart, "full").active = i < left
}
