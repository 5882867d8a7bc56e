/*
 * Lays out the monster window with six facts and buttons.
 */
import { MonsterWindow, monsterButtons } from "./parts"

export default (
  <MonsterWindow purse facts={["hearts", "sprint", "crossed-swords", "arrow-scope", "footsteps", "hourglass"]}>
    {monsterButtons}
  </MonsterWindow>
)
