import { CropState } from "../../../config/contract/farm"
import { OpenFunction } from "../../../config/contract/functions"
import type { Entry } from "../../shared/widgets/Entries"

/** Pictures of the marks that a house can show. */
export const marks = {
  thief: "danger/robber",
  ripe: "go/wheat",
  free: "teal/plant-seed",
} as const
type Mark = keyof typeof marks

interface HomeEntry extends Entry {
  readonly text: string
  /** The house's position, relative to the page's centre, and its scale. */
  readonly at: readonly [x: number, y: number, size: number]
  /** The first mark whose condition holds is shown. */
  readonly marks?: readonly (readonly [Mark, isTrue: () => boolean])[]
  /** Whether something is growing or being built there. This is shown by an hourglass, besides the mark. */
  readonly isBusy?: () => boolean
}

/** The houses of the village, from back to front. A locked house is shown as a plan, with its unlock condition. */
export const homeEntries: readonly HomeEntry[] = [
  {
    node: "science",
    text: "Workshop",
    at: [10, 288, 0.84],
    view: "ScienceView",
    function: OpenFunction.FUNC_SCIENCE_AND_TECHNOLOGY,
    red: "MainView/tab-4/science",
    isBusy: () => ISN("ScienceModel").checkIsUpgrading(),
  },
  {
    node: "mine",
    text: "Mine",
    at: [-232, 250, 0.9],
    view: "MineView",
    function: OpenFunction.FUNC_MINE,
    red: "MainView/tab-4/mine",
  },
  {
    node: "farm",
    text: "Farm",
    at: [236, 204, 0.92],
    view: "PlantMainView",
    function: OpenFunction.FUNC_FARM,
    red: "MainView/tab-4/farm",
    marks: [
      ["thief", () => ISN("PlantModel").checkBeStealing()],
      ["ripe", () => ISN("PlantDataCache").checkLandHasTargetStatus(CropState.MATURE)],
      ["free", () => ISN("PlantModel").checkRemindCanPlant()],
    ],
    isBusy: () => ISN("PlantDataCache").checkShowGrowing(),
  },
  {
    node: "statue",
    text: "Statue",
    at: [0, 46, 0.95],
    view: "StatueView",
    function: OpenFunction.FUNC_STATUE,
    red: "MainView/tab-4/farmstatue",
    open() {
      ISN("StatueDataCache").offRedPoint()
      uiMgr.openView("StatueView")
    },
  },
  {
    node: "slave",
    text: "Tower",
    at: [-240, -24, 1],
    view: "SlaveMainView",
    function: OpenFunction.FUNC_CAPTURE_SLAVE,
    red: "MainView/tab-4/slave",
  },
  {
    node: "parking",
    text: "Stables",
    at: [232, -96, 1.04],
    view: "ParkingMainView",
    function: OpenFunction.FUNC_PARKING,
    red: "MainView/tab-4/parking",
  },
  {
    node: "marry",
    text: "Matchmaker",
    at: [-196, -300, 1.1],
    view: "MarryDialogView",
    red: "MainView/tab-4/marry",
  },
]
