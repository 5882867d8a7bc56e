/*
 * Holds the arguments to open each view with, and prepares a player whose world has three of the
 * pools running. An entry is a list of arguments, or a function that builds the list where it
 * needs a node of another view.
 */
import { startNow } from "../../../../world/activities"
import type { Player } from "../../../../world/Player"
import type { Point } from "../../../base/V2"
import { ActivityType } from "../../../config/contract/activities"

export const samples = {
  HorseCarnivalView: [],
  ActivityArtifactView: [],
  ActivityFateView: [],
  HorseCarnivalTaskView: [ActivityType.HorseCarnival],
  ActivityArtifactTaskView: [ActivityType.Artifact],
  ActivityFateTaskView: [ActivityType.Fate],
  HorseCarnivalGiftView: [ActivityType.HorseCarnival],
  ActivityArtifactGiftView: [ActivityType.Artifact],
  HorseCarnivalStoreView: [ActivityType.Fate],
  // Above the button that opens it.
  HorseCarnivalTipsView: () => {
    uiMgr.openView("ActivityArtifactView")
    // Looks the button up at each call, so the anchor follows the view that is open at that
    // moment.
    const button = () => uiMgr.getOpenView("ActivityArtifactView")!.need("rates")
    // A plain object is enough as the anchor, because `#pointAt` in `PoolRatesView` reads just
    // `toWorld` and `height`. The activity type comes second, as in its `openArgs`.
    return [{ toWorld: (point: Point) => button().toWorld(point), height: 80 }, 15]
  },
  HorseCarnivalSelectView: [ActivityType.Fate],
  SlumberPartyTipsView: () => [uiMgr.getView("MainView")!.node.find("subRoots/boxRoot/btnBox"), 17],
}

export function prepare(player: Player): void {
  for (const pool of [ActivityType.HorseCarnival, ActivityType.Artifact, ActivityType.Fate])
    startNow(player.world, pool, 5)
  player.saved.goods[1018] = 24
}
