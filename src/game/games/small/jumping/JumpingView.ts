/*
 * Moves a hero over two pieces of ground and a pit in fixed ticks, and decides by overlapping
 * rectangles whether it stands, falls, wins or loses. The track is measured once; each round then
 * goes from a message box through `#begin` and a start timer to the ticks, until `#win` or `#lose`
 * ends it. Levels change the rules but not the track. After an end, the hero stays where it was
 * until the next `#begin` resets the round.
 */
import { Texts } from "../../../../../build/generated/texts"
import { FixedSteps } from "../../../../base/steps"
import { textWith } from "../../../../core/util/textWith"
import { NodeEvent } from "../../../../engine/Node"
import { BaseView } from "../../../../ui/view/BaseView"
import { type BoxResult, TYPE_YES } from "../../../shared/message/BoxTipDefine"
import { SmallGame } from "../../center/GameCenterDefine"
import { isReconnecting } from "../isReconnecting"
import { type Rect, rectOf, touches } from "../rects"

enum Level {
  /** The hero jumps automatically. A tap on the gift loses. */
  Level_1 = 1,
  /** The hero runs across the pit. A jump loses. */
  Level_2 = 2,
  /** The player has to make the hero jump. */
  Level_3 = 3,
}

/**
 * Selects how a tick moves the hero: 6 units forward and level while running, 8 forward with a
 * change of height in the two other states.
 */
enum JumpState {
  Run = 0,
  JumpUp = 1,
  JumpDown = 2,
}

/** Seconds per tick. All speeds are in units per tick. */
const SPEED = 0.02
const RUN_X = 6
const JUMP_X = 8
/** Gravity: the change of the vertical speed per tick. */
const A_SPEED_Y = 2
/** The vertical speed at the start of a jump, and the maximum when falling. */
const MAX_SPEED_Y = 27
/** Seconds before the hero starts to run in level 1. */
const TIME = 5
/** In level 1, the hero jumps at this distance from the edge. */
const JUMP_MARGIN = 40
const HERO_SCALE = 1.5

/** The hero runs to a flag behind a pit. Each of the three levels has its own rule. */
export class JumpingView extends BaseView {
  declare openArgs: [level?: number]
  #level = Level.Level_1
  #state = JumpState.Run
  #isRunning = false
  #isOver = false
  /**
   * Has no sign: the state tells whether it is added to the height or subtracted.
   */
  #speedY = MAX_SPEED_Y
  #x = 0
  #y = 0
  #start: Readonly<Rect> = { x: 0, y: 0, width: 0, height: 0 }
  #grounds: Rect[] = []
  #pit!: Rect
  #goal!: Rect
  readonly #ticks = new FixedSteps(SPEED)
  /**
   * Timer that starts the run, kept so that an early end can cancel it.
   */
  #delay = -1
  /** Id of the hero's model. */
  #hero = 0

  constructor() {
    super()
    // For developers.
    Object.assign(globalThis, { JumpingView: this })
  }

  override onInit(): void {
    // Copied as numbers, because the node moves later while resets and the hit box still need the
    // original values.
    const { x, y, width, height } = this.need("container")
    this.#start = { x, y, width, height }
    this.#grounds = ["ground1", "ground2"].map(name => rectOf(this.need(`bg/${name}`)))
    this.#pit = rectOf(this.need("bg/gdOver"))
    this.#goal = rectOf(this.need("bg/gdEnd"))
    // Reacts to the press and not to the release, since a jump depends on timing.
    this.addComponentCallbackListener(this.need("btnJump"), NodeEvent.TouchStart, () => this.#jump())
    this.addComponentCallbackListener(this.need("imgTop"), NodeEvent.TouchStart, () => {
      if (!this.#isOver && this.#level === Level.Level_1) this.#lose()
    })
    this.onClick("imgMask", () => {
      // While level 1 runs, a tap on the mask is ignored; otherwise it closes the game.
      if (this.#isOver || this.#level !== Level.Level_1) this.close()
    })
  }

  override onAfterOpen(): void {
    this.#reset()
    this.#level = this.openArgs[0] ?? Level.Level_1
    this.#prepare()
    ISN("MessageView").showBoxTip({
      tip: textWith(Texts.WelcomeToTrick, this.#level),
      ensure: GetLanguage(Texts.Start),
      btnCnt: 1,
      func: () => this.#begin(),
    })
  }

  override onUpdate(dt: number): void {
    // Stops at the tick that ends the game, so that leftover ticks can't trigger a second result.
    for (let due = this.#ticks.add(dt); due > 0 && !this.#isOver; due--) this.#tick()
  }

  override onBeforeClose(): void {
    this.#reset()
  }

  #prepare(): void {
    this.need("bg/bgTips").active = this.#level !== Level.Level_3
    this.need("bg/bgTips/txtTip1").active = this.#level === Level.Level_1
    this.need("bg/bgTips/txtTip2").active = this.#level === Level.Level_2
    const look = { ...ISN("CommonModel").ownLook(), mount: 0, shenqi: 0, wing: 0 }
    this.#hero = this.addUnitModel({ ...look, parent: this.need("container") }, undefined, HERO_SCALE)
    this.#x = this.#start.x
    this.#y = this.#start.y
  }

  #begin(): void {
    // The first round was already prepared by onAfterOpen; later ones arrive here after a win or a
    // loss.
    if (this.#isOver) {
      this.#reset()
      this.#prepare()
    }
    const isFirst = this.#level === Level.Level_1
    this.need("imgTop").active = isFirst
    this.#delay = this.after(isFirst ? TIME : 1, () => this.#run(true))
  }

  #run(isRunning: boolean): void {
    this.#isRunning = isRunning
    const hero = this.getUnitModel(this.#hero)
    if (hero) hero.aniName = isRunning ? "run" : "idle"
  }

  #tick(): void {
    if (isReconnecting()) return
    let step = JUMP_X
    if (this.#state === JumpState.JumpDown) {
      // After a jump, the fall starts at speed 0. At an edge it starts at the full 27, which the
      // field still holds from the reset or the last landing.
      this.#y -= this.#speedY
      this.#speedY = Math.min(this.#speedY + A_SPEED_Y, MAX_SPEED_Y)
    } else if (this.#state === JumpState.JumpUp) {
      // The hero rises 27 + 25 + ... + 1 = 196 units in 14 ticks, then the speed is 0 and the fall
      // begins.
      this.#y += this.#speedY
      this.#speedY = Math.max(this.#speedY - A_SPEED_Y, 0)
      if (!this.#speedY) this.#state = JumpState.JumpDown
    } else step = RUN_X
    if (this.#isRunning) this.#x += step
    // Keeps a fast fall from passing below the pit's rectangle, where no overlap would be found.
    this.#y = Math.max(this.#y, this.#pit.y)
    this.need("container").setPosition(this.#x, this.#y)
    this.#check()
  }

  #check(): void {
    const { width, height } = this.#start
    const hero = { x: this.#x - width / 2, y: this.#y, width, height }
    const [first, second] = this.#grounds.map(ground => touches(hero, ground))
    if (touches(hero, this.#goal)) this.#win()
    else if (touches(hero, this.#pit)) this.#lose()
    else if (first || second) {
      // The first tick of a jump rises 27 units and so clears the ground; otherwise this line
      // would end the jump at once.
      this.#state = JumpState.Run
      // A landing can sink into the ground: a full jump ends at 196 - 209 = -13 and is lifted back
      // to 0.
      this.#y = Math.max(this.#y, this.#start.y)
      const edge = this.#grounds[0]!.x + this.#grounds[0]!.width
      // The edge is at -360 + 300 = -60, so the automatic jump starts once the hero's left side
      // reaches -100.
      if (this.#level === Level.Level_1 && first && hero.x + JUMP_MARGIN >= edge) this.#state = JumpState.JumpUp
    } else if (this.#level !== Level.Level_2 && this.#state === JumpState.Run) this.#state = JumpState.JumpDown
  }

  #jump(): void {
    if (this.#isOver) return
    // In level 2 even a press before the run starts loses. Elsewhere a press counts only while
    // running on the ground, so there is no second jump in the air.
    if (this.#level === Level.Level_2) this.#lose()
    else if (this.#isRunning && this.#state === JumpState.Run) {
      this.#state = JumpState.JumpUp
      audioMgr.playSound("common_fly")
    }
  }

  #win(): void {
    this.#end()
    audioMgr.playSound("game_victory")
    const isLast = this.#level === Level.Level_3
    ISN("MessageView").showBoxTip({
      tip: isLast ? GetLanguage(Texts.AllTricksWon) : textWith(Texts.TrickWon, this.#level),
      ensure: GetLanguage(isLast ? Texts.Confirm : Texts.Go),
      btnCnt: isLast ? 1 : 2,
      notMaskClick: true,
      func: result => {
        if (!isLast && result === TYPE_YES) {
          this.#level++
          this.#begin()
          return
        }
        this.close()
        if (isLast) ISN("GameCenterModel").claimOnce(SmallGame.Jumping)
      },
    })
  }

  #lose(): void {
    this.#end()
    audioMgr.playSound("common_fail")
    ISN("MessageView").showBoxTip({
      tip: textWith(Texts.TrickLost, this.#level),
      ensure: GetLanguage(Texts.Start),
      // A late tap on the jump button must not leave the game.
      notMaskClick: true,
      func: (result: BoxResult) => (result === TYPE_YES ? this.#begin() : this.close()),
    })
  }

  #end(): void {
    this.#run(false)
    this.#isOver = true
    this.need("imgTop").active = false
    // A tap on the gift can lose before the run has started; the timer would then set the beaten
    // hero in motion.
    this.removeTimer(this.#delay)
  }

  #reset(): void {
    this.#end()
    this.removeUnitModel(this.#hero)
    // Has to follow `#end`, which sets the flag.
    this.#isOver = false
    this.#state = JumpState.Run
    this.#speedY = MAX_SPEED_Y
    // Moves the node alone; `#prepare` sets `#x` and `#y` back.
    this.need("container").setPosition(this.#start)
  }
}
