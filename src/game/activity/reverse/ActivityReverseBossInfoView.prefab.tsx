/*
 * Lays out the boss window with four fact icons.
 */
import { MonsterWindow } from "./parts"

export default <MonsterWindow facts={["hearts", "sprint", "crossed-swords", "arrow-scope"]} />
