import { both } from "../both"
import { ARENA, DRAWS, MINE, ROAD, TRIALS } from "./days"

const MAIN = "MainView"
// Tabs of the main screen
const trials = 3
const home = 4
const shop = 5
const draws = 51

/** The screens to which tasks lead. Each is available after the chapter `chapter_id`. */
export default [
  // Boxes and monsters are on the main screen, below the window.
  { id: ROAD, name: both(["Road", "Weg"]), chapter_id: 0 },
  { id: DRAWS, name: both(["Summons", "Beschwörungen"]), view: MAIN, openArgs: [shop, draws], chapter_id: 0 },
  { id: TRIALS, name: both(["Trials", "Prüfungen"]), view: MAIN, openArgs: [trials], chapter_id: 0 },
  { id: ARENA, name: both(["Arena", "Arena"]), view: "PvpMainView", newopen_func: 15, chapter_id: 0 },
  { id: MINE, name: both(["Mine", "Mine"]), view: MAIN, openArgs: [home], chapter_id: 0 },
]
