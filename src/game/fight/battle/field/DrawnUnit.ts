import { V2 } from "../../../../base/V2"
import { AniConfig, UnitConfig } from "../../../../battle/enums"
import type { UnitModelRow } from "../../../../battle/rows"
import { UnitModelObj } from "../../../../battle/runner/UnitModelObj"
import type { Unit } from "../../../../battle/unit/Unit"
import { AttribDefine } from "../../../../config/contract/attributes"
import type { Node } from "../../../../engine/Node"
import { modelSize } from "../../../../ui/model/modelSize"
import { FieldFigure } from "./FieldFigure"
import { Glide } from "./Glide"

/** Seconds for which a hit shakes a figure. */
const SHAKE = 0.16
/** Seconds for which a figure is white. */
const FLASH = 0.07
/** Seconds from one flash to the next, so that constant hits don't hide the figure. */
const BETWEEN_FLASHES = 0.35
/** The share of `SHAKE` that is left when the red tint ends. */
const TINT_END = 0.55
/** Distance by which a hit pushes a figure back. */
const PUSH = 10
/** The player's side is hit constantly, so it gets a red tint instead of a flash, and is pushed less. */
const HIT_TINT = 0xffdcd2
const OWN_PUSH = 4
/** Seconds until a unit that appears from above lands. */
const FALL = 0.36
/** The running speed for which the animation was made. */
const ANIMATION_SPEED = 200

/** Converts positions of the fight to positions on the screen. */
interface Field {
  readonly tint: number
  unitOf(id: number): Unit | undefined
  isOwn(unit: Unit): boolean
  seenAt(x: number): number
  seenOn(y: number): number
  onLanded(place: Readonly<V2>): void
}

/** Draws a unit. For the rules it behaves like the base class, which draws nothing. */
export class DrawnUnit extends UnitModelObj {
  override isDestroy = false
  readonly #glide = new Glide()
  figure!: FieldFigure
  #row!: UnitModelRow
  #scale = 1
  readonly #place = new V2()
  /** `#place` in coordinates of the layer of figures, which may be mirrored. */
  readonly #stand = new V2()
  readonly #shaken = new V2()
  #shaking = 0
  /** Seconds until the figure can flash again. */
  #flashing = 0
  #isOwn = false
  /** Seconds until the figure lands. 0: it is on the ground. */
  #falling = 0
  /** Whether the victory animation has still to start. */
  #startsCheer = false
  #skins: readonly string[] = []
  #hasNewSkins = false

  constructor(
    unitId: number,
    row: UnitModelRow,
    private readonly parent: Node,
    private readonly field: Field,
  ) {
    super(unitId)
    this.visible = true
    this.#createFigure(row)
  }

  /** Offset by which the figure steps aside for others. */
  readonly aside = new V2()
  /** Difference between the drawn position and the one in the rules. */
  readonly lift = new V2()

  /** Position of the figure on the screen's field. */
  get place(): Readonly<V2> {
    return this.#place
  }

  /** Height of the figure, including its mount. */
  get height(): number {
    return this.figure.modelHeight || 80 * this.#scale
  }

  override get skins(): readonly string[] {
    return this.#skins
  }

  override set skins(skins: readonly string[]) {
    this.#skins = skins
    this.#hasNewSkins = true
  }

  override onUpdate(dt = 0): void {
    const unit = this.field.unitOf(this.unitId)
    if (unit) this.#applyState(unit)
    const { x, y } = this.#glide.step(this.position, dt)
    const place = this.#stand.set(x, this.field.seenOn(y)).add(this.aside)
    this.lift.set(place.x - x, place.y - y)
    this.#place.set(this.field.seenAt(place.x), place.y)
    const { figure, direction } = this
    figure.visible = this.visible
    // Dead heroes are drawn without their mount.
    figure.mount = unit?.isDead ? 0 : this.mount
    figure.direction = direction
    if (this.#flashing > 0) {
      this.#flashing -= dt
      if (this.#flashing < BETWEEN_FLASHES - FLASH) this.#setWhite(false)
    }
    if (this.#shaking > 0) this.#shake(dt)
    else figure.position = place
    figure.onUpdate(dt)
    if (this.#falling > 0) this.#fall(dt)
    const skeleton = figure.GetAnimator()
    if (skeleton) skeleton.color = this.#isOwn && this.#shaking > SHAKE * TINT_END ? HIT_TINT : this.field.tint
  }

  override flash(): void {
    this.#shaking = SHAKE
    if (this.#isOwn || this.#flashing > 0) return
    this.#flashing = BETWEEN_FLASHES
    this.#setWhite(true)
  }

  /** Plays the victory animation. */
  cheer(): void {
    this.#startsCheer = true
  }

  override free(): void {
    if (this.isDestroy) return
    this.isDestroy = true
    this.figure.free()
  }

  #createFigure(row: UnitModelRow): void {
    this.#row = row
    this.#scale = modelSize(row)
    this.figure = FieldFigure.of(row.id, this.parent)
    this.figure.visible = false
    this.figure.scale = this.#scale
  }

  #applyState(unit: Unit): void {
    const { data, animatorctr } = unit
    this.#isOwn = this.field.isOwn(unit)
    if (data.modelConfig !== this.#row) {
      // The job or dress has changed. The new figure gets the skins and animation of the previous one.
      this.figure.free()
      this.#createFigure(data.modelConfig)
      data.skinChange = !!data.skin
      animatorctr.changeData = true
    }
    const { figure } = this
    if (data.skinChange) {
      data.skinChange = false
      const { color, weapon, ornaments, face, fate, wing } = data.skin!
      figure.setSkin(Number(color), weapon, ornaments, face, 0, fate, wing)
    }
    const skeleton = this.#hasNewSkins ? figure.GetAnimator() : null
    if (skeleton?.isReady) {
      this.#hasNewSkins = false
      skeleton.setSkin(...this.#skins)
    }
    if (this.#startsCheer) {
      this.#startsCheer = animatorctr.changeData = false
      figure.act("win", true, 1)
    }
    if (!animatorctr.changeData) return
    animatorctr.changeData = false
    const { aniName, aniAddName, timeScale } = animatorctr
    if (aniName === UnitConfig.ANIMATOR_CHUXIAN) this.#falling = FALL
    // The animation's speed matches the unit's speed.
    const speed = aniName === "run" ? data.getAttrib(AttribDefine.speed) / ANIMATION_SPEED : 1
    figure.act(aniAddName ? `${aniName}_${aniAddName}` : aniName, AniConfig[aniName] ?? false, (timeScale || 1) * speed)
  }

  #fall(dt: number): void {
    this.#falling = Math.max(this.#falling - dt, 0)
    if (!this.#falling) this.field.onLanded(this.place)
  }

  #setWhite(on: boolean): void {
    const skeleton = this.figure.GetAnimator()
    if (skeleton) skeleton.white = on
  }

  #shake(dt: number): void {
    const { figure, direction } = this
    const place = this.#stand
    this.#shaking = Math.max(this.#shaking - dt, 0)
    const left = this.#shaking / SHAKE
    this.#shaken.set(place.x - direction * (this.#isOwn ? OWN_PUSH : PUSH) * left * left, place.y)
    figure.position = this.#shaken
    const squash = left * left * 0.14
    figure.node?.setScale(direction * this.#scale * (1 - squash), this.#scale * (1 + squash * 0.6))
  }
}
