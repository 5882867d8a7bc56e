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
}

/** Above the main screen's lower half; tall screens have room for more. */
const strip: Framing = { ground: 848, zoom: 1.25, middle: 345 }
const tallStrip: Framing = { ground: 890, zoom: 1.32, middle: 345 }
/** Over all of the screen. */
const whole: Framing = { ground: 500, zoom: 1.32, middle: 362 }
/** Fights of many need the room. */
const wide: Framing = { ground: 620, zoom: 1, middle: 360 }
/** Where heroes wait, and how far the camera goes along with them: not to where monsters come out of nothing. */
const HOME = 220
const FARTHEST = 110

/**
 * The camera of the fight that is seen. For the fight it is at once where it goes; the picture takes its time.
 */
export class MapCameraCC extends MapCamera {
  /** The left edge of the part of the map that is seen. */
  x = 0
  #from = 0
  #time = 0
  #duration = 0
  #shake = { range: 0, frequency: 0, left: 0 }
  #framing = strip
  /** How far it leans over to where the hero fights, and would like to. */
  #lean = 0
  #pull = 0

  frame(coversScreen: boolean, isCrowded: boolean): void {
    const isTall = stage.height > 1400
    this.#framing = !coversScreen ? (isTall ? tallStrip : strip) : isCrowded ? wide : whole
  }

  override nextPart(part = 0): void {
    super.nextPart(part)
    this.curPart = part + 1
  }

  override startPartMove(seconds = 0): void {
    this.#from = this.x
    this.#time = 0
    this.#duration = seconds
    if (!seconds) this.x = this.offsetX
  }

  override stopMove(): void {
    this.#duration = 0
    this.x = this.offsetX
  }

  override startShake(range = 0, frequency = 0, time = 0): void {
    if (ISN("GameSetting").Get(GameSettingKey.BATTLE_SHAKE)) this.#shake = { range, frequency, left: time }
  }

  /** Keeps a fighter who has left the own side's place nearer to the middle. */
  follow(x: number): void {
    this.#pull = Math.min(Math.max((x - this.offsetX - HOME) * 0.4, 0), FARTHEST)
  }

  override onUpdate(dt = 0): void {
    this.#lean += (this.#pull - this.#lean) * Math.min(dt * 1.8, 1)
    if (this.#time < this.#duration) {
      this.#time += dt
      const part = Math.min(this.#time / this.#duration, 1)
      this.x = this.#from + (this.offsetX - this.#from) * part * part * (3 - 2 * part)
    }
    const shake = this.#shake
    shake.left = Math.max(shake.left - dt, 0)
    this.#aim(shake.left > 0 ? Math.cos(shake.left * shake.frequency) * shake.range : 0)
  }

  #aim(shaken: number): void {
    const { battleCamera } = cameraMgr
    const { ground, zoom, middle } = this.#framing
    battleCamera.orthoHeight = stage.height / 2 / zoom
    battleCamera.node.setPosition(this.x + this.#lean + middle + shaken, (stage.height / 2 - ground) / zoom)
  }
}
