/*
 * Lists the places of the home page as plain data: where each stands, its caption and look, the
 * view it leads to and its red dot key. MysteryMainView hands the list to Entries and uses each
 * node name again to find the `busy` child of that place, so a node name has to match a node of
 * the page. The functions in the list look up their singletons when they are called, not when the
 * module loads.
 */
import { OpenFunction } from "../../ui/view/OpenFunction"
import type { Entry } from "../../ui/widgets/Entries"

export interface HomeEntry extends Entry {
  readonly text: string
  readonly glyph: string
  readonly look: "go" | "violet" | "sky" | "coral" | "gold" | "q7" | "q8" | "q5"
  /** Something is being made there. */
  readonly busy?: () => boolean
  /** Where it stands on the page, from its middle. */
  readonly at: readonly [x: number, y: number]
}

/** Shown once a day. */
export const STATUE_DOT = "MainView/tab-4/farmstatue"

/** The places around the house. Those that are closed show a lock, and a tap says what they wait for. */
export const homeEntries: readonly HomeEntry[] = [
  {
    ...{ node: "mine", text: "Mine", glyph: "mine-wagon", look: "q5", at: [-215, 290], view: "MineView" },
    ...{ function: OpenFunction.FUNC_MINE, red: "MainView/tab-4/mine" },
  },
  {
    ...{ node: "science", text: "Workshop", glyph: "gears", look: "sky", at: [70, 330], view: "ScienceView" },
    ...{ function: OpenFunction.FUNC_SCIENCE_AND_TECHNOLOGY, red: "MainView/tab-4/science" },
    // Asked again on each refresh of the page. Places without this function count as not busy.
    busy: () => ISN("ScienceModel").checkIsUpgrading(),
  },
  {
    ...{ node: "farm", text: "Farm", glyph: "barn", look: "go", at: [225, 170], view: "PlantMainView" },
    ...{ function: OpenFunction.FUNC_FARM, red: "MainView/tab-4/farm" },
  },
  {
    ...{ node: "statue", text: "Statue", glyph: "stone-bust", look: "violet", at: [-90, 70], view: "StatueView" },
    ...{ function: OpenFunction.FUNC_STATUE, red: STATUE_DOT },
    // Clears the dot in the statue's own data as well as in RedPointMgr, under the key that
    // MysteryMainView passes to `setRedPoint` when the page opens.
    open() {
      ISN("StatueDataCache").offRedPoint()
      uiMgr.openView("StatueView")
      ISN("RedPointMgr").changeValue(STATUE_DOT, 0)
    },
  },
  {
    ...{ node: "parking", text: "Stables", glyph: "stable", look: "q8", at: [150, -80], view: "ParkingMainView" },
    ...{ function: OpenFunction.FUNC_PARKING, red: "MainView/tab-4/parking" },
  },
  {
    ...{ node: "slave", text: "Tower", glyph: "prisoner", look: "coral", at: [-200, -170], view: "SlaveMainView" },
    ...{ function: OpenFunction.FUNC_CAPTURE_SLAVE, red: "MainView/tab-4/slave" },
  },
  {
    ...{ node: "marry", text: "Matchmaker", glyph: "hearts", look: "q7", at: [60, -320], view: "MarryDialogView" },
    red: "MainView/tab-4/marry",
  },
]
