/*
 * Shows the festival's hub and animates it from a single clock. `rules` describes the buttons to
 * the base class: the activity a button needs, the source of its red count and the view it opens.
 * `onInit` collects the nodes of lamps and petals, `onAfterOpen` adds the hero and sets the clock
 * to 0, and `onUpdate` advances the clock and derives positions from it. No position is carried
 * over from the frame before, so a long frame shifts the picture but leaves no lasting error.
 */
import { ActivityType } from "../../../config/contract/activities"
import type { Node } from "../../../engine/Node"
import { ownHero } from "../../shared/loadouts/heroModel"
import { type EventHub, EventHubView } from "../common/EventHubView"
import { lamps, lightPath, PETALS } from "./pondLayout"
import { SakuraGoods } from "./SakuraDefine"

const { Sakura, SakuraFind, SakuraGame, SakuraPass, SakuraTurn } = ActivityType

const HERO_SIZE = 0.95
/** Upper edge of the area in which petals fall. */
const TOP = 560
/** Height of the area in which petals fall. */
const FALL = 1120
/** Half the width of the area in which petals fall. */
const HALF_WIDTH = 400
/** Seconds from one light in the puzzle's pipes to the next. */
const LIGHT_EVERY = 5
/**
 * Seconds that a light takes for the whole path. It has to stay below `LIGHT_EVERY`, or the next
 * light would start before this one reaches the end.
 */
const LIGHT_SECONDS = 1.2

/** The hub of the blossom festival: a pond with drifting lamps, falling petals and the player's hero. */
export class ActivitySakuraView extends EventHubView {
  /**
   * The counts and views sit in functions, so `ISN` and `uiMgr` are used when a function is
   * called, not when the view is created.
   */
  override readonly rules: EventHub = {
    type: Sakura,
    music: "fhj_mainBgm",
    coins: [SakuraGoods.Coin, SakuraGoods.Ticket],
    entries: {
      btnGame: {
        needs: SakuraGame,
        tellsWhen: true,
        red: ["sakura_game", () => ISN("ActivitySakuraDataCache").getGameRedNum()],
        open: () => uiMgr.openView("ActivitySakuraGameMainView"),
      },
      btnFind: {
        needs: SakuraFind,
        tellsWhen: true,
        red: ["sakura_find", () => ISN("EventFinds").getFindRedNum(SakuraFind)],
        open: () => uiMgr.openView("ActivitySakuraFindView"),
      },
      btnPass: {
        needs: SakuraPass,
        tellsWhen: true,
        red: ["sakura_pass", () => ISN("ActivitySakuraDataCache").getPassRedNum()],
        open: () => uiMgr.openView("ActivitySakuraPassView"),
      },
      btnTurn: {
        needs: SakuraTurn,
        tellsWhen: true,
        red: ["sakura_turn", () => ISN("ActivitySakuraDataCache").GetTurnRed()],
        open: () => uiMgr.openView("ActivitySakuraTurnView"),
      },
      btnTask: {
        needs: SakuraTurn,
        tellsWhen: true,
        red: ["sakura_task", () => ISN("ActivityDataCache").GetTaskRedNum(SakuraTurn)],
        open: () => uiMgr.openView("ActivitySakuraTaskView", SakuraTurn),
      },
      btnGift: {
        needs: SakuraTurn,
        tellsWhen: true,
        open: () => uiMgr.openView("ActivitySakuraGiftView", SakuraTurn),
      },
      btnStore: {
        red: ["sakura_store", () => ISN("ActivitySakuraDataCache").GetStoreRed()],
        open: () => uiMgr.openView("ActivitySakuraStoreView", Sakura),
      },
      btnRank: { open: () => uiMgr.openView("ActivitySakuraRankView", SakuraPass) },
    },
  }

  #time = 0
  #lamps: readonly Node[] = []
  #petals: readonly Node[] = []

  override onInit(): void {
    super.onInit()
    // Keeps the order of `lamps`, because `onUpdate` pairs node and position by index.
    this.#lamps = lamps.map((_, i) => this.need(`lamp${i}`))
    this.#petals = Array.from({ length: PETALS }, (_, i) => this.need(`petal${i}`))
  }

  override onAfterOpen(): void {
    super.onAfterOpen()
    this.addUnitModel(ownHero(this.need("hero")), undefined, HERO_SIZE)
    this.#time = 0
  }

  override onUpdate(dt: number): void {
    this.#time += dt
    for (const [i, { x, y }] of lamps.entries()) {
      // The 1.9 per lamp keeps neighbours out of step. Height follows the whole phase and x half
      // of it, so a lamp bobs twice, in about 18 seconds, for one swing sideways.
      const phase = this.#time * 0.7 + i * 1.9
      this.#lamps[i]!.setPosition(x + 6 * Math.sin(phase / 2), y + 4 * Math.sin(phase))
    }
    for (const [i, petal] of this.#petals.entries()) this.#movePetal(petal, i)
    // The remainder restarts the light every 5 seconds. At 5.6 seconds it is 0.6, which gives a
    // progress of 0.5; from 1.2 seconds on the progress is 1 or more and the light stays hidden.
    this.#moveLight((this.#time % LIGHT_EVERY) / LIGHT_SECONDS)
  }

  /** Petals fall at different speeds, sway and rotate. */
  #movePetal(petal: Node, i: number): void {
    // The share of the fall that is done, from 0 up to but not including 1. One fall takes 20
    // seconds for the slowest petals and about 12 for the fastest; `i / PETALS` spreads them over
    // the height at time 0.
    const fallen = (this.#time * (0.05 + (i % 5) * 0.008) + i / PETALS) % 1
    // Scatters the petals without random numbers: petal 5 gives 865 % 800 - 400 = -335.
    const startX = ((i * 173) % (2 * HALF_WIDTH)) - HALF_WIDTH
    petal.setPosition(startX + 50 * Math.sin(this.#time * 0.8 + i) - 80 * fallen, TOP - FALL * fallen)
    petal.angle = 40 * this.#time + 60 * i
    // Fades over the last sixth of the fall, 0.6 at `fallen` 0.9, so that the jump back to the top
    // isn't seen.
    petal.opacity = Math.min(1, 6 * (1 - fallen))
  }

  /** Moves the light through the pipes on the puzzle's button. Hides it when `progress` reaches 1. */
  #moveLight(progress: number): void {
    const light = this.need("btnGame/light")
    light.active = progress < 1
    // Beyond this point `at` stays below the last index. A larger progress would read past the end
    // of `lightPath`.
    if (progress >= 1) return
    // Each section takes the same time, whatever its length. Progress 0.5 gives 1.5, halfway
    // between points 1 and 2, at (0, -17.5).
    const at = progress * (lightPath.length - 1)
    const [from, to] = [lightPath[Math.floor(at)]!, lightPath[Math.ceil(at)]!]
    const share = at % 1
    light.setPosition(from.x + (to.x - from.x) * share, from.y + (to.y - from.y) * share)
  }
}
