import type { Node } from "../../../../engine/Node"
import type { BaseView } from "../../../../ui/view/BaseView"
import { RankTitle, TitleType } from "../../../../ui/widgets/RankTitle"

/** Shows a grade of the tournament on a `TitleBadge`. Grade 0 hides the badge. */
export function showGrade(view: BaseView, node: Node, grade = 0): void {
  node.active = grade > 0
  if (grade) new RankTitle(view, node).SetRankTitle(grade, TitleType.CROSS_PVP)
}
