import { startNow } from "../../../../world/activities"
import type { Player } from "../../../../world/Player"

export const samples = {
  /** It is open as soon as the game runs. */
  MainView: () => {},
  MainSheetView: ["right"],
  ActivityOpenListView: [],
}

/** Two events without a place of their own beside the fight. */
export function prepare({ world }: Player): void {
  startNow(world, 70, 7)
  startNow(world, 4003, 7)
}
