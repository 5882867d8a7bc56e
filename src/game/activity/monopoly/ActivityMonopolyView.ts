import type { Messages, MonopolyEvent, Reward } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import { ActivityType } from "../../../config/contract/activities"
import { CELL_COUNT, CellKind, Gain, LUCKY_CELL, UNLUCKY_CELL } from "../../../config/contract/eventGames"
import { DICE_COIN, DIE } from "../../../config/contract/eventGoods"
import { TimeUtil } from "../../../core/util/TimeUtil"
import { textWith } from "../../../core/util/textWith"
import { Label } from "../../../engine/components/Label"
import { Sprite } from "../../../engine/components/Sprite"
import { RedPointType } from "../../../ui/red/RedPointType"
import { tip } from "../../../ui/text/tip"
import type { Tween } from "../../../ui/tween/Tween"
import { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { BagEventDefine } from "../../hero/bag/BagDefine"
import { owned } from "../../shared/prices"
import { ResItems } from "../../shared/widgets/ResItems"
import { runClock, timeLeftText } from "../common/clock"
import { isOpen, runIfOpen } from "../common/gate"
import { positionOf } from "./boardLayout"
import { ROLL_SECONDS, showGain, showRoll, TUMBLE_SECONDS } from "./dice"
import { MonopolyEventDefine, MonopolyEventType } from "./MonopolyDefine"

type Roll = Messages["act.act_monopoly_dice_s2c"]

const STEP_SECONDS = 0.5
/** The pause on the start cell, in which other cells show their new level. */
const PAUSE_SECONDS = 3
const FLASH = "prefab/ui-effect/Qx_tx_zb_shanguang"
/** Types of cell updates that are shown at once. The others are shown when the token reaches the start. */
const immediateTypes = [2, 3]
/** Background colours of cells, by level. */
const levelColours = [0xc1bdb0, 0xc1bdb0, 0x59c590, 0x7dacf8, 0xd879ff, 0xf3cf43]
/** Pictures of cells, by kind. */
const pictures: Readonly<Record<CellKind, string>> = {
  [CellKind.Start]: "start",
  [CellKind.Chance]: "luck",
  [CellKind.Prison]: "prison",
  [CellKind.Police]: "police",
  [CellKind.Roulette]: "wheel",
  [CellKind.Tax]: "tax",
  [CellKind.GiftShop]: "gifts",
  [CellKind.City]: "house",
}
const tokens = { plain: "2101", doubled: "2105" }

/** The dice board: a ring of cells around which dice move the player's token. */
export class ActivityMonopolyView extends BaseView {
  override fullScreen = true
  readonly #data = ISN("MonopolyDataCache")
  readonly #control = ISN("MonopolyControl")
  #coins!: ResItems
  #pos = 1
  /** The random event that applies to the next roll. */
  #event: MonopolyEvent | null | undefined
  /** From the request for a roll until its animation ends. */
  #isRolling = false
  /** The effect with the rolled die. */
  #die = 0
  /** The cells that flash whenever the token reaches the start. */
  #flashing: readonly number[] = []
  /** The cells that show their old state until they flash. */
  readonly #outdated = new Set<number>()
  #walk: Tween | null = null

  override onInit(): void {
    this.#coins = new ResItems(this)
    this.#coins.init([DICE_COIN])
    this.onClick("btnHelp", () =>
      uiMgr.openView("GvGRuleTips", [Texts.MonopolyThrowRules, Texts.MonopolyPrisonRules].map(GetLanguage)),
    )
    this.onClick("ways/btnDouble", () => uiMgr.openView("MonopolyDoubleCardView"))
    const { Monopoly } = ActivityType
    this.onClick("ways/btnStore", () => runIfOpen(Monopoly, () => uiMgr.openView("MonopolyStoreView", Monopoly)))
    this.onClick("ways/btnTask", () => runIfOpen(Monopoly, () => uiMgr.openView("MonopolyTaskView", Monopoly)))
    this.onClick("map/btnDice", () => runIfOpen(Monopoly, () => this.#roll()))
    for (let pos = 1; pos <= CELL_COUNT; pos++)
      this.onClick(`map/grid${pos}`, () => {
        if (pos === this.#pos && this.#kindAt(pos) === CellKind.GiftShop) this.#openGiftShop()
      })
  }

  override registerUpdateHandler(): void {
    this.addEvent(BagEventDefine.GOODS_INFO_UPDATE, this.#showGoods)
    this.addEvent(MonopolyEventDefine.MONO_INFO_BACK, () => (this.#walk ? this.#showDoubled() : this.#showState()))
    this.addEvent(MonopolyEventDefine.MONO_GRID_DICE_BACK, this.#onRoll)
    this.addEvent(MonopolyEventDefine.MONO_GRID_UPDATE, ({ grid, type }) => {
      const cells = grid.map(({ pos }) => pos)
      for (const pos of cells) this.#outdated.add(pos)
      if (immediateTypes.includes(type)) this.#flash(cells)
      else this.#flashing = cells
    })
    this.addEvent(MonopolyEventDefine.MONO_DICE_TIME_UPDATE, this.#showDiceTime)
    this.addRedPoint("monopoly_shop", this.need("ways/btnStore"), { x: 88, y: 30 }, RedPointType.Dot)
    this.addRedPoint("monopoly_task", this.need("ways/btnTask"), { x: 88, y: 30 }, RedPointType.Dot)
  }

  override onAfterOpen(): void {
    this.playMusic("bgm_dafuweng")
    this.#flashing = []
    this.#walk = null
    this.#ready()
    this.#control.reqMonoInfo()
    runClock(this, () => timeLeftText(ActivityType.Monopoly))
    this.every(1, () => this.#showDiceTime())
    this.#showGoods()
  }

  // Rolls

  #roll(): void {
    // During an arrest, only the police window rolls. It may still be loading.
    const isArrested = this.#data.kindOf(this.#data.monopolyInfo.event) === MonopolyEventType.Fail
    if (this.#isRolling || isArrested) return
    if (owned(DIE) <= 0) {
      tip(Texts.TooLittle)
      return
    }
    this.#isRolling = true
    this.#control.reqMonopolyDice()
  }

  #onRoll(roll: Roll): void {
    const before = this.#data.kindOf(this.#event)
    // The police window shows this roll.
    if (before === MonopolyEventType.Fail && uiMgr.getOpenView("MonopolyPoliceView")) {
      this.#event = roll.event
      return
    }
    this.#isRolling = true
    this.need("map/btnDice").active = false
    this.need("map/dice").active = true
    this.#die = showRoll(this, this.need("map/dice"), roll.dice_num)
    this.#event = roll.event
    if (before === MonopolyEventType.Stop) this.after(ROLL_SECONDS, () => this.#ready())
    else {
      this.#moveToken(roll)
      // The die shows its number before the token moves.
      this.#walk?.delay(TUMBLE_SECONDS).restart()
    }
  }

  /** Moves the token to its new cell. If it passes the start, it pauses there while other cells change. */
  #moveToken(roll: Roll): void {
    const from = this.#pos
    const steps = roll.pos > from ? roll.pos - from : CELL_COUNT - from + roll.pos
    const toStart = CELL_COUNT + 1 - from
    this.#pos = roll.pos
    const arrive = () => {
      this.#walk = null
      this.#land(roll)
      this.#ready()
    }
    if (steps < toStart) {
      this.#showCircle(roll.circle)
      this.#walkSteps(from, steps, arrive)
      return
    }
    this.#walkSteps(from, toStart, () => {
      this.#flash(this.#flashing)
      this.#showCircle(roll.circle)
      if (steps === toStart) arrive()
      else this.after(PAUSE_SECONDS, () => this.#walkSteps(1, steps - toStart, arrive))
    })
  }

  /** Moves the token cell by cell, then calls `then`. */
  #walkSteps(from: number, steps: number, then: () => void): void {
    const token = this.need("map/token")
    let last = 0
    this.#walk = this.addTween(0, steps, steps * STEP_SECONDS, (_, progress) => {
      const done = Math.min(Math.floor(progress), steps - 1)
      const a = positionOf(from + done)
      const b = positionOf(from + done + 1)
      const part = progress - done
      token.setPosition(a.x + (b.x - a.x) * part, a.y + (b.y - a.y) * part)
      if (done > last) audioMgr.playSound("dafuweng_zou")
      last = done
    })
      .call(then)
      .start()
  }

  /** Shows what happens on the cell that the token has reached. */
  #land({ event, reward, pos }: Roll): void {
    const gainOf = (kind: Gain): Reward | undefined => reward.findLast(({ type }) => type === kind)?.goods_list[0]
    const luck = gainOf(Gain.Luck)
    const loss = gainOf(Gain.Loss)
    const city = gainOf(Gain.City)
    const index = reward.findLast(({ type }) => type === Gain.Wheel)?.index
    const kind = this.#kindAt(pos)
    if (kind === CellKind.City && city) showGain(this, this.node, city, "+")
    else if (kind === CellKind.GiftShop) this.#openGiftShop()
    else if (event) {
      const row = this.#data.getGridInfo(pos)?.id
      if (kind === CellKind.Chance && row === LUCKY_CELL && luck)
        uiMgr.openView("MonopolyLuckyEventView", event.id, luck)
      if (kind === CellKind.Chance && row === UNLUCKY_CELL && loss)
        uiMgr.openView("MonopolyBadEventView", event.id, loss)
      if (kind === CellKind.Prison) uiMgr.openView("MonopolyPrisonView", event.id)
      if (kind === CellKind.Police) uiMgr.openView("MonopolyPoliceView", event)
      if (kind === CellKind.Tax) uiMgr.openView("MonopolyTaxView", event.id)
      if (kind === CellKind.Roulette && index) uiMgr.openView("MonopolyRouletteView", event, index)
    }
  }

  #ready(): void {
    this.#isRolling = false
    this.removeUIEffect(this.#die)
    this.need("map/btnDice").active = true
    this.need("map/dice").active = false
  }

  #openGiftShop(): void {
    uiMgr.openView("MonopolyGiftView", ActivityType.Monopoly)
  }

  // Display

  #showState(): void {
    const { circle, pos, event } = this.#data.monopolyInfo
    // The reply to a roll may have been lost with the connection.
    this.#isRolling = false
    this.#pos = pos
    this.#event = event
    this.#showCircle(circle)
    this.#showDiceTime()
    this.#outdated.clear()
    this.#showDoubled()
    this.need("map/token").setPosition(positionOf(pos))
    const kind = this.#data.kindOf(event)
    if (event && kind === MonopolyEventType.Stop) uiMgr.openView("MonopolyPrisonView", event.id)
    // The police window needs a roll of the dice, which is only possible while the event is running.
    if (event && kind === MonopolyEventType.Fail && isOpen(ActivityType.Monopoly))
      uiMgr.openView("MonopolyPoliceView", event)
    // The arrest is over, but the reply was lost with the connection. Another roll would cost a die.
    else uiMgr.close("MonopolyPoliceView")
  }

  /** Updates everything that the double card changes. Also runs while the token moves. */
  #showDoubled(): void {
    const isDoubled = this.#data.multiplier > 1
    this.need("ways/btnDouble").active = !isDoubled
    this.loadIcon(this.need("map/token/imgToken", Sprite), "icon_pet", isDoubled ? tokens.doubled : tokens.plain)
    for (let cell = 1; cell <= CELL_COUNT; cell++) if (!this.#outdated.has(cell)) this.#showCell(cell)
  }

  #rowAt(pos: number) {
    return configMonopoly.getDataByKey(this.#data.getGridInfo(pos)?.id ?? 0)
  }

  #kindAt(pos: number): CellKind | undefined {
    return this.#rowAt(pos)?.type
  }

  #showCell(pos: number): void {
    this.#outdated.delete(pos)
    const cell = this.need(`map/grid${pos}`)
    const row = this.#rowAt(pos)
    const level = this.#data.getGridInfo(pos)?.level ?? 1
    need(cell, "txtName", Label).text = row?.name ?? ""
    need(cell, "imgLevelBg", Sprite).color = levelColours[level] ?? levelColours[1]!
    const picture = row?.id === UNLUCKY_CELL ? "bad" : pictures[row?.type as CellKind]
    if (picture) this.loadIcon(need(cell, "imgIcon", Sprite), "icon_monopoly", picture)
    const isCity = row?.type === CellKind.City
    need(cell, "reward").active = isCity
    if (!isCity) return
    const [, [, count = 0] = []] = row.city_lvl_reward.find(([of]) => of === level) ?? []
    need(cell, "reward/txtReward", Label).text = `+${count * this.#data.multiplier}`
  }

  /** Plays an effect on cells and then shows their new state. */
  #flash(cells: readonly number[]): void {
    for (const pos of cells)
      this.addUIEffect(FLASH, this.need(`map/grid${pos}`), 1, { x: 0, y: 0 }, 1, () => this.#showCell(pos))
  }

  #showCircle(circle: number): void {
    this.need("map/txtCircle", Label).text = String(circle)
  }

  #showGoods(): void {
    this.#coins.update()
    this.need("map/btnDice/txtCount", Label).text = String(owned(DIE))
  }

  #showDiceTime(): void {
    const { dice_time } = this.#data.monopolyInfo
    this.need("map/txtDiceTime").active = dice_time > 0
    if (dice_time <= 0) return
    const time = TimeUtil.formatTimeForSecond(Math.max(0, dice_time - TimeUtil.serverTime))
    this.need("map/txtDiceTime", Label).text = textWith(Texts.GainInTime, time, 1)
  }
}
