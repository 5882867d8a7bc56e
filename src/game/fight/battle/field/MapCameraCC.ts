import { MapCamera } from "../../../../battle/runner/MapCamera"
import { cameraMgr } from "../../../../core/cameraMgr"
import { stage } from "../../../../engine/stage"
import { GameSettingKey } from "../../../shared/settings/GameSettingKeyDefine"

/** Position and zoom of a fight on the screen. */
interface Framing {
  /** Height of the ground line above the screen's lower edge. */
  readonly ground: number
  readonly zoom: number
  /** Horizontal middle of the screen, in coordinates of the map's part. */
  readonly middle: number
  /** Factor and offset that convert heights in the rules to heights on the screen. */
  readonly spread: number
  readonly shift: number
  /** The camera doesn't move, because all units fit on the screen. */
  readonly isStill?: boolean
}

/** For the main chapter, above the main screen's lower half. Tall screens have a framing of their own. */
const mainChapter: Framing = { ground: 878, zoom: 1.25, middle: 372, spread: 0.75, shift: -32 }
const tallMainChapter: Framing = { ground: 915, zoom: 1.32, middle: 345, spread: 1.7, shift: 0 }
/** For fights on the whole screen. */
const whole = {
  /** Two players who meet in the middle. */
  duel: { ground: 460, zoom: 1.45, middle: 360, spread: 1.6, shift: -36 },
  /** The hero against monsters from the right. */
  trial: { ground: 450, zoom: 1.35, middle: 382, spread: 1.6, shift: -36 },
  /** Many players against one boss. */
  crowd: { ground: 676, zoom: 1.1, middle: 335, spread: 2.05, shift: -166, isStill: true },
  /** Fighters who stay in their lanes. */
  lanes: { ground: 645, zoom: 1.05, middle: 380, spread: 2.9, shift: -172 },
  /** The same with pets below the lowest lane. */
  team: { ground: 645, zoom: 1.05, middle: 362, spread: 2.45, shift: -142 },
} satisfies Record<string, Framing>
export type FramingName = "mainChapter" | keyof typeof whole
/** The screen height for which these values are made. */
const HEIGHT = 1280
/** The share of additional height that is below the fight. */
const BELOW = 0.4
/** Height of the background below the ground line. */
const DEPTH = 703
/** If the screen shows the map up to here, where monsters appear, the camera moves half as far as the fight. */
const SPAWN_X = 770
/** How fast the camera follows its target. */
const STIFFNESS = 3.2

/**
 * The camera of the fight on the screen. For the rules it reaches a new part at once, while the picture moves smoothly.
 */
export class MapCameraCC extends MapCamera {
  /** Left edge of the visible part of the map. */
  x = 0
  /** Units per second. */
  #speed = 0
  #shake = { range: 0, frequency: 0, left: 0 }
  #name: FramingName = "mainChapter"
  #framing = mainChapter
  /** Target distance from the default position in the part. */
  #shift = 0

  constructor() {
    super()
    stage.on("resize", () => this.frame(this.#name))
  }

  frame(name: FramingName): void {
    this.#name = name
    const more = stage.height - HEIGHT
    if (name === "mainChapter") {
      this.#framing = more > 120 ? tallMainChapter : mainChapter
      return
    }
    const framing = whole[name]
    const ground = Math.min(framing.ground + Math.max(more, 0) * BELOW, DEPTH * framing.zoom)
    this.#framing = { ...framing, ground }
  }

  /** Horizontal middle of the screen in the camera's default position. */
  get middle(): number {
    return this.offsetX + this.#framing.middle
  }

  /** Default position of the hero, left of the middle. */
  get home(): number {
    return this.middle - stage.width / 5 / this.#framing.zoom
  }

  get spread(): number {
    return this.#framing.spread
  }

  /** Converts the height of a point of the ground to its drawn height. */
  seenOn(y: number): number {
    return y * this.#framing.spread + this.#framing.shift
  }

  override nextPart(part = 0): void {
    super.nextPart(part)
    this.curPart = part + 1
  }

  /** Moves at once if `seconds` is 0. Otherwise the camera follows the hero. */
  override startPartMove(seconds = 0): void {
    if (!seconds) this.stopMove()
  }

  override stopMove(): void {
    this.#speed = 0
    this.x = this.offsetX
  }

  override startShake(range = 0, frequency = 0, time = 0): void {
    if (ISN("GameSetting").Get(GameSettingKey.BATTLE_SHAKE)) this.#shake = { range, frequency, left: time }
  }

  /** Sets how far the fight has moved from the middle of the part. */
  follow(way: number): void {
    const { middle, zoom, isStill } = this.#framing
    const room = Math.max(SPAWN_X - middle - stage.width / 2 / zoom, 0)
    this.#shift = isStill ? 0 : Math.min(way, (way + room) / 2)
  }

  override onUpdate(dt = 0): void {
    // A critically damped spring, which doesn't depend on the frame rate.
    const goal = this.offsetX + this.#shift
    const behind = this.x - goal
    const gained = (this.#speed + STIFFNESS * behind) * dt
    const left = Math.exp(-STIFFNESS * dt)
    this.#speed = (this.#speed - STIFFNESS * gained) * left
    this.x = goal + (behind + gained) * left
    const shake = this.#shake
    shake.left = Math.max(shake.left - dt, 0)
    this.#aim(shake.left > 0 ? Math.cos(shake.left * shake.frequency) * shake.range : 0)
  }

  #aim(shaken: number): void {
    const { battleCamera } = cameraMgr
    const { ground, zoom, middle } = this.#framing
    battleCamera.orthoHeight = stage.height / 2 / zoom
    battleCamera.node.setPosition(this.x + middle + shaken, (stage.height / 2 - ground) / zoom)
  }
}
