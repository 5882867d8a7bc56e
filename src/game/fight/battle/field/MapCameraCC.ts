import { MapCamera } from "../../../../battle/runner/MapCamera"
import { cameraMgr } from "../../../../core/cameraMgr"
import { stage } from "../../../../engine/stage"
import { GameSettingKey } from "../../../shared/settings/GameSettingKeyDefine"

/** How a fight lies on the screen: its ground line from the screen's lower edge, and how near it is. */
interface Framing {
  readonly ground: number
  readonly zoom: number
  /** The middle of the picture, in the part of the map. */
  readonly middle: number
  /** The lanes are seen so many times further apart than the rules have them, and so much higher or lower. */
  readonly spread: number
  readonly shift: number
  /** Everybody is seen from the beginning: the picture follows nobody. */
  readonly isStill?: boolean
}

/** Above the main screen's lower half; tall screens have room for more. */
const road: Framing = { ground: 878, zoom: 1.25, middle: 372, spread: 0.75, shift: -32 }
const tallRoad: Framing = { ground: 915, zoom: 1.32, middle: 345, spread: 1.7, shift: 0 }
/** Over all of the screen. */
const whole = {
  /** Two who meet in the middle. */
  duel: { ground: 460, zoom: 1.45, middle: 360, spread: 1.6, shift: -36 },
  /** The hero against what comes from the right. */
  trial: { ground: 450, zoom: 1.35, middle: 382, spread: 1.6, shift: -36 },
  /** Many against one. */
  crowd: { ground: 676, zoom: 1.1, middle: 335, spread: 2.05, shift: -166, isStill: true },
  /** Fighters who never leave their lanes. */
  lanes: { ground: 645, zoom: 1.05, middle: 380, spread: 2.9, shift: -172 },
  /** The same for a team, whose pets stand below the lowest lane. */
  team: { ground: 645, zoom: 1.05, middle: 362, spread: 2.45, shift: -142 },
} satisfies Record<string, Framing>
export type FramingName = "road" | keyof typeof whole
/** The height for which these are made, and the share of what a taller screen has that lies below the fight. */
const [HEIGHT, BELOW] = [1280, 0.4]
/** How far the land reaches below its line. */
const DEPTH = 703
/** Where in a part monsters come out of nothing. The picture reaches further only by half the way that a fight does. */
const NOTHING = 770
/** How readily it follows: the higher, the closer it keeps to whoever runs. */
const EAGERNESS = 3.2

/**
 * The camera of the fight that is seen. For the fight it is at once where it goes; the picture takes its time.
 */
export class MapCameraCC extends MapCamera {
  /** The left edge of what is seen of the map. */
  x = 0
  /** By which it moves in a second. */
  #speed = 0
  #shake = { range: 0, frequency: 0, left: 0 }
  #framing = road
  /** How far from the part's own place it is wanted. */
  #way = 0

  frame(name: FramingName): void {
    const more = stage.height - HEIGHT
    if (name === "road") {
      this.#framing = more > 120 ? tallRoad : road
      return
    }
    const framing = whole[name]
    const ground = Math.min(framing.ground + Math.max(more, 0) * BELOW, DEPTH * framing.zoom)
    this.#framing = { ...framing, ground }
  }

  /** The middle of the picture while it rests. */
  get middle(): number {
    return this.offsetX + this.#framing.middle
  }

  /** Where a hero stands who looks ahead, well left of the middle. */
  get home(): number {
    return this.middle - stage.width / 5 / this.#framing.zoom
  }

  get spread(): number {
    return this.#framing.spread
  }

  /** At what height of the picture a point of the ground is seen. */
  seenOn(y: number): number {
    return y * this.#framing.spread + this.#framing.shift
  }

  override nextPart(part = 0): void {
    super.nextPart(part)
    this.curPart = part + 1
  }

  /** With time to get there it goes along with the hero. */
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

  /** The fight has moved so far from its middle. */
  follow(way: number): void {
    const { middle, zoom, isStill } = this.#framing
    const room = Math.max(NOTHING - middle - stage.width / 2 / zoom, 0)
    this.#way = isStill ? 0 : Math.min(way, (way + room) / 2)
  }

  override onUpdate(dt = 0): void {
    // It sets off gently and arrives without swinging, however long a frame takes.
    const goal = this.offsetX + this.#way
    const behind = this.x - goal
    const gained = (this.#speed + EAGERNESS * behind) * dt
    const left = Math.exp(-EAGERNESS * dt)
    this.#speed = (this.#speed - EAGERNESS * gained) * left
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
