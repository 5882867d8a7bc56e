import { ActivityType } from "../../../config/contract/activities"
import { Sprite } from "../../../engine/components/Sprite"
import type { BaseView } from "../../../ui/view/BaseView"

/** The pictures on the banners, by activity. All other activities show the town. */
const pictures: Readonly<Partial<Record<number, string>>> = {
  [ActivityType.AutumnTurn]: "moon",
  [ActivityType.ChildhoodTurn]: "toys",
  [ActivityType.HalloweenTurn]: "pumpkins",
  [ActivityType.SchoolTurn]: "autumn",
  [ActivityType.RobCaseTurn]: "ruins",
  [ActivityType.OpenGaCha]: "night",
  [ActivityType.Fate]: "night",
}
const TOWN = "town"

/** Shows an activity's banner in a window that several activities share. */
export function showBanner(view: BaseView, type: ActivityType): void {
  view.need("top/land", Sprite).picture = `ui/atlas/festival/banner_${pictures[type] ?? TOWN}`
}
