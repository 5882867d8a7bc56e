import { Texts } from "../../../../../build/generated/texts"
import { format } from "../../../../base/format"
import { FixedSteps } from "../../../../base/steps"
import { textWith } from "../../../../core/util/textWith"
import { Label } from "../../../../engine/components/Label"
import { BaseView } from "../../../../ui/view/BaseView"
import { SmallGame } from "../../center/GameCenterDefine"
import { contains, overlapOf, type Rect, rectOf, touches } from "../rects"
import { CELL, EDire, offsets } from "./SnakeDefine"
import { SnakeVo } from "./SnakeVo"

const LEVELS = 2
/** Cells at the start. */
const LENGTH = 3
/** In seconds. */
const TICK = 0.02
/** Added to the falling speed at each tick. */
const GRAVITY = 2
/** The level is won when the head covers more than this area of the goal. */
const GOAL_OVERLAP = 100
const buttons = { btnUp: EDire.Up, btnDown: EDire.Down, btnLeft: EDire.Left, btnRight: EDire.Right }

/**
 * A puzzle with gravity. The player moves the snake to the goal cell by cell. It can't pass through the ground or
 * itself, and falls when no cell touches the ground.
 */
export class SnakeView extends BaseView {
  declare openArgs: [level?: number]
  override fullScreen = true
  /** Cells by id, from the head to the tail. */
  readonly cells = new Map<number, SnakeVo>()
  #level = 1
  #grounds: Rect[] = []
  #trap!: Rect
  #goal!: Rect
  #apple!: Rect
  #isFalling = false
  /** Distance of the last falling tick. */
  #fallStep = 0
  readonly #ticks = new FixedSteps(TICK)
  /** False after the level has been won or lost. */
  #isRunning = false

  constructor() {
    super()
    // For developers.
    Object.assign(globalThis, { SnakeView: this })
  }

  override onInit(): void {
    for (const [name, direction] of Object.entries(buttons)) this.onClick(`btn/${name}`, () => this.#move(direction))
    this.onClick("btnReset", () => this.#restart())
  }

  override onAfterOpen(): void {
    this.#restart(this.openArgs[0] ?? 1)
  }

  override onUpdate(dt: number): void {
    for (let due = this.#ticks.add(dt); due > 0 && this.#isRunning; due--) this.#tick()
  }

  override onBeforeClose(): void {
    this.#clear()
  }

  /** Redraws all cells. The picture of a cell depends on its neighbours. */
  updatePoses(): void {
    for (const cell of this.cells.values()) cell.updatePose()
  }

  #start(level: number): void {
    this.#level = level
    for (let i = 1; i <= LEVELS; i++) this.need(`levels/${i}`).active = i === level
    this.need("level/txtLevel", Label).text = format("%s/%s", level, LEVELS)
    const place = (name: string) => rectOf(this.findChild(`levels/${level}/${name}`))
    this.#grounds = ["ground1", "ground2", "ground3"].map(place)
    this.#trap = place("gdOver")
    this.#goal = place("gdEnd")
    this.#apple = place("gdApple")
    this.#isRunning = true
    const { x, y } = place("gdStart")
    for (let i = 0; i < LENGTH - 1; i++) this.#add(x - CELL * i, y)
    this.#add(x - CELL * (LENGTH - 2), y - CELL).dire = EDire.Up
    this.updatePoses()
  }

  #add(x: number, y: number): SnakeVo {
    const cell = new SnakeVo(this.need(`levels/${this.#level}/snake`))
    cell.init(this.cells.size + 1, this)
    cell.setXY(x, y)
    this.cells.set(cell.id, cell)
    return cell
  }

  #clear(): void {
    this.#isRunning = false
    this.#removeCells()
    this.#stopFalling()
    const apple = this.findChild(`levels/${this.#level}/gdApple`)
    if (apple) apple.active = true
  }

  #removeCells(): void {
    for (const cell of this.cells.values()) cell.clear()
    this.cells.clear()
  }

  #restart(level = this.#level): void {
    this.#clear()
    this.#start(level)
  }

  #move(direction: EDire): void {
    const head = this.cells.get(1)
    if (!head || this.#isFalling) return
    const [x, y] = offsets[direction]
    const target = { ...head.rect, x: head.rect.x + x * CELL, y: head.rect.y + y * CELL }
    const cells = [...this.cells.values()]
    // The tail blocks the way, too, although it would move away.
    if (cells.some(cell => cell !== head && contains(target, cell.rect))) return
    if (this.#grounds.some(ground => overlapOf(ground, target) > 0)) return
    const tail = { ...cells.at(-1)!.rect }
    head.operate(direction)
    audioMgr.playSound("common_tap")
    if (overlapOf(target, this.#goal) > GOAL_OVERLAP) {
      this.#win()
      return
    }
    const apple = this.findChild(`levels/${this.#level}/gdApple`)
    if (apple?.active && overlapOf(target, this.#apple) > 0) {
      apple.active = false
      this.#add(tail.x, tail.y)
    }
    this.#checkSupport()
    for (const cell of [...this.cells.values()].reverse()) cell.dire = cell.prve?.dire ?? direction
    this.updatePoses()
  }

  #tick(): void {
    if (this.#isFalling) {
      this.#fallStep += GRAVITY
      this.#lift(-this.#fallStep)
    }
    this.#checkSupport()
  }

  #checkSupport(): void {
    const cells = [...this.cells.values()]
    const isTouching = (place: Rect) => cells.some(({ rect }) => touches(rect, place))
    if (isTouching(this.#trap)) {
      this.#stopFalling()
      this.#liftOnto(this.#trap)
      this.#lose()
    } else if (this.#grounds.some(isTouching)) {
      this.#stopFalling()
      for (const ground of this.#grounds) if (isTouching(ground)) this.#liftOnto(ground)
    } else this.#isFalling = true
  }

  #stopFalling(): void {
    this.#isFalling = false
    this.#fallStep = 0
  }

  /** Moves the snake up until the cell with the largest overlap stands on top of a rectangle. */
  #liftOnto(place: Rect): void {
    let largest = 0
    let by = 0
    for (const { rect } of this.cells.values()) {
      const overlap = overlapOf(rect, place)
      if (overlap <= largest) continue
      largest = overlap
      by = place.y + place.height - rect.y
    }
    if (by) this.#lift(by)
  }

  #lift(by: number): void {
    for (const cell of this.cells.values()) cell.setXY(cell.rect.x, cell.rect.y + by)
  }

  #win(): void {
    this.#isRunning = false
    this.#removeCells()
    audioMgr.playSound("game_victory")
    const isLast = this.#level === LEVELS
    ISN("MessageView").showBoxTip({
      tip: isLast ? GetLanguage(Texts.SnakeGameWon) : textWith(Texts.SnakeLevelWon, this.#level),
      ensure: GetLanguage(isLast ? Texts.Confirm : Texts.Go),
      btnCnt: 1,
      func: () => {
        if (!isLast) {
          this.#restart(this.#level + 1)
          return
        }
        this.close()
        ISN("GameCenterModel").claimOnce(SmallGame.Snake)
      },
    })
  }

  #lose(): void {
    this.#isRunning = false
    audioMgr.playSound("game_fail")
    ISN("MessageView").showBoxTip({
      tip: textWith(Texts.SnakeLevelLost, this.#level),
      ensure: GetLanguage(Texts.Start),
      btnCnt: 1,
      func: () => this.#restart(),
    })
  }
}

Object.assign(globalThis, { openSnakeView: (level = 1) => uiMgr.openView("SnakeView", level) })
