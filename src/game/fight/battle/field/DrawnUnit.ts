import { V2 } from "../../../../base/V2"
import { AttribDefine } from "../../../../battle/attr/AttribDefine"
import { AniConfig, UnitConfig } from "../../../../battle/enums"
import type { UnitModelRow } from "../../../../battle/rows"
import { UnitModelObj } from "../../../../battle/runner/UnitModelObj"
import type { Unit } from "../../../../battle/unit/Unit"
import type { Node } from "../../../../engine/Node"
import { modelSize } from "../../../../ui/model/modelSize"
import { FieldFigure } from "./FieldFigure"
import { Glide } from "./Glide"

/** Seconds in which a hit shakes a figure, and how far it is pushed back. */
const JOLT = 0.16
/** Seconds that a figure is white, and until it may be again: whoever is hit all the time has to be seen, too. */
const [FLASH, BETWEEN_FLASHES] = [0.07, 0.35]
/** The share of `JOLT` that is left when it has its colours again. */
const DARK = 0.55
const PUSH = 10
/** The player's own side is hit all the time: it blushes instead of flashing, and stands firmer. */
const BLUSH = 0xffdcd2
const OWN_PUSH = 4
/** Seconds until one who comes from above touches the ground. */
const FALL = 0.36
/** The speed at which steps were drawn. */
const PACE = 200

/** Where a unit is seen. */
interface Field {
  readonly tint: number
  unitOf(id: number): Unit | undefined
  isOwn(unit: Unit): boolean
  seenAt(x: number): number
  seenOn(y: number): number
  onLanded(place: Readonly<V2>): void
}

/** The model of a unit that is seen. For the fight it holds the same as the one nobody sees. */
export class DrawnUnit extends UnitModelObj {
  override isDestroy = false
  readonly #glide = new Glide()
  figure!: FieldFigure
  #row!: UnitModelRow
  #scale = 1
  readonly #place = new V2()
  /** `#place` as the layer of the figures has it, which may be mirrored. */
  readonly #stand = new V2()
  readonly #shaken = new V2()
  #jolt = 0
  /** Seconds until it may flash again. */
  #flashing = 0
  #isOwn = false
  /** Seconds until it lands; 0: it stands. */
  #falling = 0
  /** It has still to begin to cheer. */
  #isGlad = false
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
    this.#embody(row)
  }

  /** How far it makes room for others. */
  readonly aside = new V2()
  /** How much further and higher it is seen than the fight has it. */
  readonly lift = new V2()

  /** Where the figure is seen. */
  get place(): Readonly<V2> {
    return this.#place
  }

  /** How high above its place the figure ends, with what it rides. */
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
    if (unit) this.#takeOver(unit)
    const { x, y } = this.#glide.step(this.position, dt)
    const place = this.#stand.set(x, this.field.seenOn(y)).add(this.aside)
    this.lift.set(place.x - x, place.y - y)
    this.#place.set(this.field.seenAt(place.x), place.y)
    const { figure, direction } = this
    figure.visible = this.visible
    // Nobody waits in the saddle for who has fallen out of it.
    figure.mount = unit?.isDead ? 0 : this.mount
    figure.direction = direction
    if (this.#flashing > 0) {
      this.#flashing -= dt
      if (this.#flashing < BETWEEN_FLASHES - FLASH) this.#setWhite(false)
    }
    if (this.#jolt > 0) this.#shake(dt)
    else figure.position = place
    figure.onUpdate(dt)
    if (this.#falling > 0) this.#fall(dt)
    const skeleton = figure.GetAnimator()
    if (skeleton) skeleton.color = this.#isOwn && this.#jolt > JOLT * DARK ? BLUSH : this.field.tint
  }

  override flash(): void {
    this.#jolt = JOLT
    if (this.#isOwn || this.#flashing > 0) return
    this.#flashing = BETWEEN_FLASHES
    this.#setWhite(true)
  }

  /** Its side has won. */
  cheer(): void {
    this.#isGlad = true
  }

  override free(): void {
    if (this.isDestroy) return
    this.isDestroy = true
    this.figure.free()
  }

  #embody(row: UnitModelRow): void {
    this.#row = row
    this.#scale = modelSize(row)
    this.figure = FieldFigure.of(row.id, this.parent)
    this.figure.visible = false
    this.figure.scale = this.#scale
  }

  #takeOver(unit: Unit): void {
    const { data, animatorctr } = unit
    this.#isOwn = this.field.isOwn(unit)
    if (data.modelConfig !== this.#row) {
      // Another calling or dress: the new figure wears and does what the old one did.
      this.figure.free()
      this.#embody(data.modelConfig)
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
    if (this.#isGlad) {
      this.#isGlad = animatorctr.changeData = false
      figure.act("win", true, 1)
    }
    if (!animatorctr.changeData) return
    animatorctr.changeData = false
    const { aniName, aniAddName, timeScale } = animatorctr
    if (aniName === UnitConfig.ANIMATOR_CHUXIAN) this.#falling = FALL
    // Feet keep up with the ground.
    const pace = aniName === "run" ? data.getAttrib(AttribDefine.speed) / PACE : 1
    figure.act(aniAddName ? `${aniName}_${aniAddName}` : aniName, AniConfig[aniName] ?? false, (timeScale || 1) * pace)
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
    this.#jolt = Math.max(this.#jolt - dt, 0)
    const left = this.#jolt / JOLT
    this.#shaken.set(place.x - direction * (this.#isOwn ? OWN_PUSH : PUSH) * left * left, place.y)
    figure.position = this.#shaken
    const squash = left * left * 0.14
    figure.node?.setScale(direction * this.#scale * (1 - squash), this.#scale * (1 + squash * 0.6))
  }
}
