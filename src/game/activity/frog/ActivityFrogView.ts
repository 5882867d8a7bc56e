/*
 * Declares what the festival's hub offers and moves its dragonflies. The buttons are plain data in
 * `rules`, which the base class `EventHubView` takes over: the activity a button needs, its red
 * number and the view it opens. The dragonflies are looked up once in `onInit`, then `onUpdate`
 * places them in each frame from the elapsed time and their centres in `frogLayout`.
 */
import { ActivityType } from "../../../config/contract/activities"
import type { Node } from "../../../engine/Node"
import { type EventHub, EventHubView } from "../common/EventHubView"
import { isOpen } from "../common/gate"
import { FrogGoods } from "./FrogDefine"
import { dragonflies } from "./frogLayout"

const { Frog, FrogEgg, FrogFind, FrogGame, FrogPass, FrogTurn } = ActivityType
const cache = () => ISN("ActivityFrogDataCache")
const tasksOf = (type: ActivityType) => ISN("ActivityDataCache").GetTaskRedNum(type)

/** Half the width of a dragonfly's path. */
const PATH_X = 72
/** Half the height of a dragonfly's path. */
const PATH_Y = 46

/** The hub of the frog festival, with animated dragonflies. */
export class ActivityFrogView extends EventHubView {
  /**
   * The keys of `entries` must match button names in the prefab. The red numbers are functions, so
   * the caches are read at each call. For `btnGame` a new level adds 1 to the number of tasks, but
   * only while the game is open: 2 tasks and a new level give 3.
   */
  override readonly rules: EventHub = {
    type: Frog,
    music: "frog_festival",
    coins: [FrogGoods.Coin, FrogGoods.Ticket],
    entries: {
      btnFind: {
        needs: FrogFind,
        tellsWhen: true,
        red: ["frog_find", () => ISN("EventFinds").getFindRedNum(FrogFind)],
        open: () => uiMgr.openView("ActivityFrogFindView"),
      },
      btnGame: {
        needs: FrogGame,
        tellsWhen: true,
        red: ["frog_game", () => tasksOf(FrogGame) + Number(isOpen(FrogGame) && cache().hasNewLevel)],
        open: () => uiMgr.openView("ActivityFrogGameMainView"),
      },
      btnPass: {
        needs: FrogPass,
        tellsWhen: true,
        red: ["frog_pass", () => cache().getPassRedNum()],
        open: () => uiMgr.openView("ActivityFrogPassView"),
      },
      btnWheel: {
        needs: FrogTurn,
        tellsWhen: true,
        red: ["frog_turn", () => cache().getTurnRedNum()],
        open: () => uiMgr.openView("ActivityFrogTurnView"),
      },
      btnEggs: {
        needs: FrogEgg,
        tellsWhen: true,
        red: ["frog_egg", () => ISN("EggDataCache").getEggRed()],
        open: () => uiMgr.openView("ActivityFrogEggView"),
      },
      btnSpoons: {
        needs: FrogEgg,
        tellsWhen: true,
        // The same view as for `btnPacks`. The argument decides whose packs it gets.
        open: () => uiMgr.openView("ActivityFrogGiftView", FrogEgg),
      },
      btnRank: { open: () => uiMgr.openView("ActivityFrogRankView", FrogPass) },
      btnTask: {
        needs: FrogTurn,
        red: ["frog_task", () => tasksOf(FrogTurn)],
        open: () => uiMgr.openView("ActivityFrogTaskView", FrogTurn),
      },
      btnPacks: {
        needs: FrogTurn,
        open: () => uiMgr.openView("ActivityFrogGiftView", FrogTurn),
      },
      btnStore: {
        red: ["frog_store", () => cache().GetStoreRed()],
        open: () => uiMgr.openView("ActivityFrogStoreView", Frog),
      },
    },
  }

  /**
   * Seconds since the start, shared by all dragonflies.
   */
  #time = 0
  /**
   * In the order of the layout list, because `onUpdate` pairs nodes and centres by index.
   */
  #dragonflies: readonly Node[] = []

  override onInit(): void {
    super.onInit()
    this.#dragonflies = dragonflies.map((_, i) => this.need(`dragonfly${i}`))
  }

  override onUpdate(dt: number): void {
    this.#time += dt
    for (const [i, { x, y }] of dragonflies.entries()) {
      // They hover, then quickly fly on.
      const phase = 0.5 * this.#time + 2.1 * i
      // The angle advances at 1 + 1.8 * cos(2 * phase) times the phase's pace, so between 2.8 and
      // -0.8: a dash, then a slight drift backwards. The 2.1 per index keeps the dragonflies out
      // of step. A round takes 4π, about 12.6 seconds.
      const angle = phase + 0.9 * Math.sin(2 * phase)
      const dragonfly = this.#dragonflies[i]!
      // The doubled angle in y makes the path a lying figure eight round the centre. The last term
      // adds a quick tremble of 3 pixels.
      dragonfly.setPosition(
        x + PATH_X * Math.sin(angle),
        y + PATH_Y * Math.sin(2 * angle) + 3 * Math.sin(9 * this.#time),
      )
      // Tilts by up to 50 degrees, most at the middle of the path and not at all at its left and
      // right ends.
      dragonfly.angle = -50 * Math.cos(angle)
    }
  }
}
