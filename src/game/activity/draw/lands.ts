import { Sprite } from "../../../engine/components/Sprite"
import type { BaseView } from "../../../ui/view/BaseView"
import { ActivityType } from "../framework/ActivityDefine"

/** The scenery of activities that have one. All others show the town. */
const lands: Readonly<Partial<Record<number, string>>> = {
  [ActivityType.AutumnTurn]: "moon",
  [ActivityType.ChildhoodTurn]: "toys",
  [ActivityType.HalloweenTurn]: "pumpkins",
  [ActivityType.SchoolTurn]: "autumn",
  [ActivityType.RobCaseTurn]: "ruins",
  [ActivityType.OpenGaCha]: "night",
  [ActivityType.Fate]: "night",
}
const TOWN = "town"

/** Shows an activity's scenery on the banner of a window that several activities share. */
export function showLand(view: BaseView, type: number): void {
  view.need("top/land", Sprite).picture = `ui/atlas/festival/banner_${lands[type] ?? TOWN}`
}
