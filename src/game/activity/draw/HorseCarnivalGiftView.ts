import { Sprite } from "../../../engine/components/Sprite"
import { eventPacks } from "../common/eventPacks"
import { ActivityType } from "../framework/ActivityDefine"

const lands: Readonly<Partial<Record<ActivityType, string>>> = {
  [ActivityType.AutumnTurn]: "moon",
  [ActivityType.ChildhoodTurn]: "toys",
  [ActivityType.HalloweenTurn]: "pumpkins",
  [ActivityType.SchoolTurn]: "autumn",
  [ActivityType.RobCaseTurn]: "ruins",
  [ActivityType.Fate]: "night",
}
const TOWN = "town"

/** The packs of most wheels and pools, before the land of the event that they belong to. */
export class HorseCarnivalGiftView extends eventPacks() {
  override onAfterOpen(): void {
    super.onAfterOpen()
    this.need("top/land", Sprite).picture = `ui/atlas/festival/banner_${lands[this.type as ActivityType] ?? TOWN}`
  }
}
