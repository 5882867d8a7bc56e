import { Sprite } from "../../../engine/components/Sprite"
import type { BaseView } from "../../../ui/view/BaseView"
import { ActivityType } from "../framework/ActivityDefine"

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

/** Windows that serve many wheels and pools show the land of the event that they are opened for. */
export function showLand(view: BaseView, type: number): void {
  view.need("top/land", Sprite).picture = `ui/atlas/festival/banner_${lands[type] ?? TOWN}`
}
