import { getOrAdd } from "../../../../base/getOrAdd"
import { printLogErr } from "../../../../base/log"
import type { V2 } from "../../../../base/V2"
import { BattleFlag, ChapterType, EventDefine, HealthType, UnityType } from "../../../../battle/enums"
import type { UnitModelRow } from "../../../../battle/rows"
import {
  type BattleEffect,
  type HpBarKind,
  type RenderLayer,
  RenderMgr,
  type UnitModel,
} from "../../../../battle/runner/RenderMgr"
import type { Unit } from "../../../../battle/unit/Unit"
import { Node } from "../../../../engine/Node"
import { findInScene } from "../../../../engine/scene"
import { GameSettingKey } from "../../../shared/settings/GameSettingKeyDefine"
import type { BattleMainCC } from "../BattleMainCC"
import { Blows } from "./Blows"
import { Coins } from "./Coins"
import { DrawnUnit } from "./DrawnUnit"
import { Dust } from "./Dust"
import { FieldEffect } from "./FieldEffect"
import { FlyNumbers } from "./FlyNumbers"
import { HpBar } from "./HpBar"
import { Lanes } from "./Lanes"
import { makeRoom } from "./makeRoom"
import { Speech } from "./Speech"

/** Value of `layer` in the table `Effect` for effects below the units. */
const BELOW = 1

const crits: ReadonlySet<HealthType> = new Set([
  HealthType.Hurt_Crit,
  HealthType.Hurt_Double_Crit,
  HealthType.Hurt_Share_Damage_Crit,
])
/** Damage by direct hits, unlike poison or thorns. */
const blows: ReadonlySet<HealthType> = new Set([HealthType.Hurt, HealthType.Hurt_Double, ...crits])
/** Width of a part of the map. */
const PART = 720
/** Camera shake: range, frequency, seconds. */
const CRIT_SHAKE = [5, 90, 0.12] as const
const LANDING_SHAKE = [12, 70, 0.3] as const

const COINS = 3
const BOSS_COINS = 16

/** Draws a fight. Each layer of the field is a node. */
export class RenderMgrCC extends RenderMgr {
  /** Filled by `MapScene`. */
  readonly map = new Node("map")
  readonly #below = new Node("below")
  readonly lanes = new Lanes(this.#below)
  readonly #units = new Node("units")
  readonly #above = new Node("above")
  readonly #bits = new Node("bits")
  readonly #bars = new Node("bars")
  readonly #texts = new Node("texts")
  readonly #words = new Node("words")
  override readonly shadowLayer: RenderLayer = this.#below
  readonly #numbers = new FlyNumbers(this.#texts)
  readonly #speech = new Speech(this.#words)
  readonly #blows = new Blows(this.#bits)
  readonly #coins = new Coins(this.#bits)
  readonly #dust = new Dust(this.#bits)
  readonly #barOf = new Map<Unit, HpBar>()
  /** Colour of the light on the map, as 0xRRGGBB. */
  tint = 0xffffff
  /** Whether the field is mirrored, so that the player is on the left as side 2. */
  isMirrored = false
  /** Whether a panel shows the boss's hit points, so that the boss needs no bar. */
  hasBossPanel = false
  readonly #restingBars = new Map<HpBarKind, HpBar[]>()

  constructor(private readonly battle: BattleMainCC) {
    super()
  }

  isOwn({ teamId }: Unit): boolean {
    return (teamId === 0) !== this.isMirrored
  }

  unitOf(id: number): Unit | undefined {
    return this.battle.unitMgr.getUnit(id)
  }

  /** Converts a horizontal position in the rules to the drawn one. */
  seenAt(x: number): number {
    return this.isMirrored ? 2 * this.#middle - x : x
  }

  /** Converts a vertical position to the drawn one. `height`: height above the ground, which isn't scaled. */
  seenOn(y: number, height = 0): number {
    return this.battle.mapCamera.seenOn(y - height) + height
  }

  get spread(): number {
    return this.battle.mapCamera.spread
  }

  /** Shows dust and shakes the camera when a unit lands. */
  onLanded({ x, y }: Readonly<V2>): void {
    if (this.#isPlain) return
    this.#dust.blow(x, y)
    this.battle.mapCamera.startShake(...LANDING_SHAKE)
  }

  /** Plays the victory animation of a side. */
  cheer(side: number): void {
    for (const unit of this.battle.unitMgr.entityList)
      if (unit.teamId === side && !unit.isDead) (unit.modelObj as DrawnUnit | undefined)?.cheer()
  }

  /** Runs before each fight, because the listeners of the previous one have been removed. */
  override init(): void {
    const root = findInScene("BattleRoot")!
    if (!this.map.parent)
      for (const layer of [
        this.map,
        this.#below,
        this.#units,
        this.#above,
        this.#bits,
        this.#bars,
        this.#texts,
        this.#words,
      ])
        root.addChild(layer)
    this.isMirrored = this.battle.data.playerImage
    for (const layer of [this.#below, this.#units, this.#above]) {
      layer.setPosition(this.isMirrored ? 2 * this.#middle : 0)
      layer.setScale(this.isMirrored ? -1 : 1, 1)
    }
    this.battle.on(EventDefine.FlyNum, this.#onNumber, this)
    this.battle.on(EventDefine.UnitDead, this.#onDead, this)
    const { tables, data } = this.battle
    const isChatty = tables.Chapter_type.getDataByKey(data.chapterType)?.pet_dialogue === 1
    if (isChatty) this.battle.on(EventDefine.UnitHit, this.#onHit, this)
  }

  override onUpdate(dt: number): void {
    if (!this.#isPlain) makeRoom(this.battle.unitMgr.entityList, this.spread, dt)
    super.onUpdate(dt)
    this.#units.sortChildren(higherFirst)
    for (const bar of this.#barOf.values()) bar.onUpdate(dt)
    this.#numbers.onUpdate(dt)
    this.#blows.onUpdate(dt)
    this.#coins.onUpdate(dt)
    this.#dust.onUpdate(dt)
    this.#speech.onUpdate(dt)
  }

  override clear(): void {
    super.clear()
    for (const unit of [...this.#barOf.keys()]) this.removeHpBar(unit)
    this.#numbers.clear()
    this.#blows.clear()
    this.#coins.clear()
    this.#dust.clear()
    this.#speech.clear()
    this.lanes.clear()
  }

  override addHpBar(unit: Unit, kind: HpBarKind, showName = false): void {
    this.removeHpBar(unit)
    if (kind === "boss" && this.hasBossPanel) return
    let bar = this.#restingBars.get(kind)?.pop()
    if (!bar) {
      bar = new HpBar(kind)
      this.#bars.addChild(bar.node)
    }
    bar.begin(unit, showName)
    this.#barOf.set(unit, bar)
  }

  override removeHpBar(unit: Unit): void {
    const bar = this.#barOf.get(unit)
    if (!bar) return
    this.#barOf.delete(unit)
    bar.end()
    getOrAdd(this.#restingBars, bar.kind, () => []).push(bar)
  }

  override allocUnitModel(unitId: number, row: UnitModelRow): UnitModel {
    const model = new DrawnUnit(unitId, row, this.#units, this)
    this.addRender(model)
    return model
  }

  override freeUnitModel(model: UnitModel): void {
    model.free()
  }

  override allocEffect(effectId: number, parent?: RenderLayer, life = 0): BattleEffect | undefined {
    const row = this.battle.tables.Effect.getDataByKey(effectId)
    if (!row) {
      printLogErr(`effect: [${effectId}] 不存在！`)
      return undefined
    }
    const layer = (parent as Node | undefined) ?? (row.layer === BELOW ? this.#below : this.#above)
    return FieldEffect.of(row, layer, life || row.dead_time || 1)
  }

  override freeEffect(effect: BattleEffect): void {
    effect.free()
  }

  #onNumber(unit: Unit, amount: number, kind: HealthType): void {
    if (this.#isHidden) return
    if (!this.battle.hideText) this.#numbers.show(unit, amount, kind, this.isOwn(unit))
    if (!this.isOwn(unit) && blows.has(kind) && !this.#isPlain) this.#strike(unit, crits.has(kind))
  }

  #onHit(unit: Unit): void {
    if (this.battle.hideText || this.#isPlain || !ISN("GameSetting").Get(GameSettingKey.BATTLE_TASK)) return
    this.#speech.onHit(unit, id => this.battle.tables.Dialogue.getDataByKey(id)?.text)
  }

  /** Shows the star of a hit at the side that faces the attacker. */
  #strike({ modelObj, radiusSize, direction }: Unit, isCrit: boolean): void {
    const model = modelObj as DrawnUnit | undefined
    if (!model) return
    const { x, y } = model.place
    const reach = radiusSize * 0.6 * (this.isMirrored ? -direction : direction)
    this.#blows.show(x + reach, y + model.height * 0.6, isCrit)
    if (isCrit) this.battle.mapCamera.startShake(...CRIT_SHAKE)
  }

  /** In the main chapter, killed monsters drop coins. */
  #onDead({ teamId, kind, modelObj }: Unit): void {
    const model = modelObj as DrawnUnit | undefined
    if (!model || teamId !== 1 || this.#isPlain || this.battle.data.chapterType !== ChapterType.Main) return
    this.#coins.scatter(model.place.x, model.place.y, kind === UnityType.Boss ? BOSS_COINS : COINS)
  }

  /** Horizontal middle of the current part of the map. */
  get #middle(): number {
    return this.battle.mapCamera.offsetX + PART / 2
  }

  get #isHidden(): boolean {
    return (this.battle.battleFlag & BattleFlag.UI_MASK) > 0
  }

  /** Whether decorative effects are left out. */
  get #isPlain(): boolean {
    return (this.battle.battleFlag & (BattleFlag.UI_MASK | BattleFlag.SIMP_MODEL)) > 0
  }
}

function higherFirst(a: Node, b: Node): number {
  return b.y - a.y
}
