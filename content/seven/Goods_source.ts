import { both } from "../both"
import { ARENA, HERO, MINE, PETS, TRIALS } from "./days"

const MAIN = "MainView"
/** Tabs of the main screen. */
const [hero, pets, trials, home] = [1, 2, 3, 4]

/** Where tasks are done; each way opens once the road has come past its chapter. */
export default [
  { id: HERO, name: both(["Hero", "Held"]), view: MAIN, openArgs: [hero], chapter_id: 0 },
  { id: PETS, name: both(["Pets", "Begleiter"]), view: MAIN, openArgs: [pets], chapter_id: 0 },
  { id: TRIALS, name: both(["Trials", "Prüfungen"]), view: MAIN, openArgs: [trials], chapter_id: 0 },
  { id: ARENA, name: both(["Arena", "Arena"]), view: "PvpMainView", newopen_func: 15, chapter_id: 0 },
  { id: MINE, name: both(["Mine", "Mine"]), view: MAIN, openArgs: [home], chapter_id: 0 },
]
