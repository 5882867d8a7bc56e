import type { Node } from "../../../engine/Node"
import { ownHero } from "../../shared/loadouts/heroModel"
import { type EventHub, EventHubView } from "../common/EventHubView"
import { ActivityType } from "../framework/ActivityDefine"
import { packsRed } from "../framework/freePacks"
import { lamps, PETALS, way } from "./pondLayout"
import { SakuraGoods } from "./SakuraDefine"

const { Sakura, SakuraFind, SakuraGame, SakuraPass, SakuraTurn } = ActivityType

const HERO_SIZE = 0.95
/** From above the tree to the near bank. */
const [TOP, FALL, HALF_WIDTH] = [560, 1120, 400]
const [LIGHT_EVERY, LIGHT_SECONDS] = [5, 1.2]

/** The pond at sunset: lamps drift, petals fall, light runs through the puzzle's pipes, and the hero looks at all of it. */
export class ActivitySakuraView extends EventHubView {
  override readonly rules: EventHub = {
    type: Sakura,
    music: "fhj_mainBgm",
    coins: [SakuraGoods.Coin, SakuraGoods.Ticket],
    entries: {
      btnGame: {
        needs: SakuraGame,
        untilClosed: true,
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
        untilClosed: true,
        tellsWhen: true,
        red: ["sakura_task", () => ISN("ActivityDataCache").GetTaskRedNum(SakuraTurn)],
        open: () => uiMgr.openView("ActivitySakuraTaskView", SakuraTurn),
      },
      btnGift: {
        needs: SakuraTurn,
        tellsWhen: true,
        red: [packsRed(SakuraTurn)],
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
      const beat = this.#time * 0.7 + i * 1.9
      this.#lamps[i]!.setPosition(x + 6 * Math.sin(beat / 2), y + 4 * Math.sin(beat))
    }
    for (const [i, petal] of this.#petals.entries()) this.#dropPetal(petal, i)
    this.#runLight((this.#time % LIGHT_EVERY) / LIGHT_SECONDS)
  }

  /** Each falls at its own pace, sways and turns. */
  #dropPetal(petal: Node, i: number): void {
    const fallen = (this.#time * (0.05 + (i % 5) * 0.008) + i / PETALS) % 1
    const from = ((i * 173) % (2 * HALF_WIDTH)) - HALF_WIDTH
    petal.setPosition(from + 50 * Math.sin(this.#time * 0.8 + i) - 80 * fallen, TOP - FALL * fallen)
    petal.angle = 40 * this.#time + 60 * i
    petal.opacity = Math.min(1, 6 * (1 - fallen))
  }

  #runLight(part: number): void {
    const light = this.need("btnGame/light")
    light.active = part < 1
    if (part >= 1) return
    const at = part * (way.length - 1)
    const [from, to] = [way[Math.floor(at)]!, way[Math.ceil(at)]!]
    const share = at % 1
    light.setPosition(from.x + (to.x - from.x) * share, from.y + (to.y - from.y) * share)
  }
}
