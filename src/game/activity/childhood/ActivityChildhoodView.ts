/*
 * Lists where the buttons of the children's day hub lead, and animates its sky. The nodes of kites
 * and balloons are looked up once at the start, then moved in each update around the positions in
 * the sky layout. All movement is computed from one running clock, so nothing drifts and the order
 * of the layout's arrays links each position to its node.
 */
import { ActivityType } from "../../../config/contract/activities"
import type { Node } from "../../../engine/Node"
import { type EventHub, EventHubView } from "../common/EventHubView"
import { ChildhoodGoods } from "./ChildhoodDefine"
import { balloons, kites } from "./skyLayout"

const { Childhood, ChildhoodPass, ChildhoodTask, ChildhoodTurn } = ActivityType

/** First height of a balloon in pixels. */
const START_Y = -40
/** Distance that a balloon rises, in pixels. */
const RISE = 420
/**
 * Time that a balloon takes from the bottom to the top, after which it starts again.
 */
const RISE_SECONDS = 15

/** The hub of children's day, with swaying kites and rising balloons. */
export class ActivityChildhoodView extends EventHubView {
  /**
   * Buttons without `needs` depend on no further activity. Shop, ranking and packs are shared
   * views or take the activity as an argument, so they must be given the type of this event.
   */
  override readonly rules: EventHub = {
    type: Childhood,
    coins: [ChildhoodGoods.Coin, ChildhoodGoods.Ticket],
    entries: {
      btnWheel: {
        needs: ChildhoodTurn,
        red: ["childhood_turn", () => ISN("ActivityChildhoodDataCache").GetTurnRed()],
        open: () => uiMgr.openView("ActivityChildhoodTurnView"),
      },
      btnPass: {
        needs: ChildhoodPass,
        red: ["childhood_pass", () => ISN("ActivityChildhoodDataCache").getPassRedNum()],
        open: () => uiMgr.openView("ActivityChildhoodPassView"),
      },
      btnTask: {
        needs: ChildhoodTask,
        red: ["childhood_task", () => ISN("ActivityDataCache").GetTaskRedNum(ChildhoodTask)],
        open: () => uiMgr.openView("ActivityChildhoodTaskView", ChildhoodTask),
      },
      btnStore: {
        red: ["childhood_store", () => ISN("ActivityChildhoodDataCache").GetStoreRed()],
        open: () => uiMgr.openView("ActivityChildhoodStoreView", Childhood),
      },
      btnRank: { open: () => uiMgr.openView("ActivityAutumnRankView", Childhood) },
      btnPacks: {
        needs: ChildhoodTurn,
        open: () => uiMgr.openView("HorseCarnivalGiftView", ChildhoodTurn),
      },
    },
  }

  /**
   * Seconds of animation so far, the sole state behind all positions.
   */
  #time = 0
  #kites: readonly Node[] = []
  #balloons: readonly Node[] = []

  override onInit(): void {
    // The base class sets up the hub before the decorations are looked up.
    super.onInit()
    this.#kites = kites.map((_, i) => this.need(`kite${i}`))
    this.#balloons = balloons.map((_, i) => this.need(`balloon${i}`))
  }

  override onUpdate(dt: number): void {
    this.#time += dt
    for (const [i, { x, y }] of kites.entries()) {
      // The shift of 2.1 per kite keeps them from swaying in unison. One sway takes about 7
      // seconds, since 2π / 0.9 is 6.98.
      const phase = 0.9 * this.#time + 2.1 * i
      // The vertical swing is 1.7 times as fast as the sideways one, so the path is a wandering
      // loop and not a slanted line.
      this.#kites[i]!.setPosition(x + 16 * Math.sin(phase), y + 10 * Math.sin(1.7 * phase))
      this.#kites[i]!.angle = 12 * Math.sin(phase + 0.6)
    }
    for (const [i, { x }] of balloons.entries()) {
      // The share of the rise that is done, from 0 up to but not including 1, with the balloons
      // spread evenly. Balloon 0 starts at 0.3, which is 86 pixels high, and returns to the bottom
      // after 10.5 seconds. The opacity below is 0 at both ends, which hides that jump, and full
      // between 0.1 and 0.9.
      const risen = (this.#time / RISE_SECONDS + i / balloons.length + 0.3) % 1
      this.#balloons[i]!.setPosition(x + 14 * Math.sin(this.#time + 2 * i), START_Y + RISE * risen)
      // They disappear before they reach the countdown.
      this.#balloons[i]!.opacity = Math.min(1, 10 * risen, 10 * (1 - risen))
    }
  }
}
