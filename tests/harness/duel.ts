import type { Play } from "./Play"
import { isShown, tap } from "./screen"
import type { TestClient } from "./TestClient"

/** The button that leaves a duel. */
export const duelExit = "UIRoot/BattleView/BattleHubView/BattlePvpInfo/btnExit"

/** Waits for a duel on the screen and leaves it as soon as that is allowed. */
export async function leaveDuel(play: Play, client: TestClient): Promise<void> {
  await play.until("the duel", () => isShown(client, duelExit))
  await play.run(16)
  if (isShown(client, duelExit)) tap(client, duelExit)
}
