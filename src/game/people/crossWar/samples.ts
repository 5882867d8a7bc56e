import type { Player } from "../../../../world/Player"
import { prepare as dress } from "../../hero/equip/samples"

export const samples = {
  CrosswarMapSceneView: () => ISN("CrossWarControl").open(),
  CrossWarEnterMapView: [1],
  CrossWarDeadView: () => [ISN("CrossWarDataCache").end_time - 900, 1],
}

/** A striker who has gone to war, and stands in the neighbours' land. */
export function prepare(player: Player): void {
  dress(player)
  player.saved.goods[3] = 2_500_000
  player.world.command(player, "event 33 5")
  player.world.command(player, "war 2 1")
}
