import type { Head } from "../../../../build/generated/messages"
import { Label } from "../../../engine/components/Label"
import type { Node } from "../../../engine/Node"
import type { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { showHead } from "../../shared/widgets/heads"
import { showMedal } from "../../shared/widgets/medals"

export interface Contender {
  /** The rank, 0 for none. */
  place: number
  name: string
  level: number
  /** Undefined until the server has sent it. */
  score: number | undefined
  head?: Head | null
}

/** Fills a `Contender` of `parts.tsx`, except for the title. */
export function showContender(view: BaseView, node: Node, { place, name, level, score, head }: Contender): void {
  showMedal(need(node, "place"), place)
  if (!place) need(node, "place/txtPlace", Label).text = "–"
  showHead(view, need(node, "head"), head)
  need(node, "head/level/txtLevel", Label).text = `Lv.${level}`
  need(node, "txtName", Label).text = name
  need(node, "score/txtScore", Label).text = String(score ?? "")
}
