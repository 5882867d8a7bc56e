/*
 * Draws the fight on six nodes that are created once and hung under `BattleRoot` by the first
 * `init`. Each frame the base class updates first, then the units are sorted by height, and the
 * health bars and flying numbers follow. Health bars are reused: `removeHpBar` lays a bar aside by
 * its kind, and `addHpBar` takes one from there before it builds another. `clear` ends a fight by
 * the same route, so the bars stay available for the next.
 */
import { printLogErr } from "../../../base/log"
import { BattleFlag, EventDefine, type HealthType } from "../../../battle/enums"
import type { UnitModelRow } from "../../../battle/rows"
import {
  type BattleEffect,
  type HpBarKind,
  type RenderLayer,
  RenderMgr,
  type UnitModel,
} from "../../../battle/runner/RenderMgr"
import type { Unit } from "../../../battle/unit/Unit"
import { Node } from "../../../engine/Node"
import { findInScene } from "../../../engine/scene"
import type { BattleMainCC } from "../BattleMainCC"
import { DrawnUnit } from "./DrawnUnit"
import { FieldEffect } from "./FieldEffect"
import { FlyNumbers } from "./FlyNumbers"
import { HpBar, type SmallBar } from "./HpBar"

/** Below the units, as `layer` of the table Effect says it. */
const BELOW = 1

/** Draws a fight: each layer of the field is a node, from the ground up. */
export class RenderMgrCC extends RenderMgr {
  /** Moved by the map. */
  readonly map = new Node("map")
  readonly #below = new Node("below")
  readonly #units = new Node("units")
  readonly #above = new Node("above")
  readonly #bars = new Node("bars")
  readonly #texts = new Node("texts")
  /**
   * Fields are set from top to bottom, so `#below` has to stand above this line, and `#texts`
   * above `#numbers`.
   */
  override readonly shadowLayer: RenderLayer = this.#below
  readonly #numbers = new FlyNumbers(this.#texts)
  readonly #barOf = new Map<Unit, HpBar>()
  /** The light of the place, as 0xRRGGBB. */
  tint = 0xffffff
  /**
   * Bars without a unit, by kind. Their nodes stay attached to `#bars`.
   */
  readonly #restingBars = new Map<SmallBar, HpBar[]>()

  constructor(private readonly battle: BattleMainCC) {
    super()
  }

  unitOf(id: number): Unit | undefined {
    return this.battle.unitMgr.getUnit(id)
  }

  /** Before each fight: whoever listened to the last one has been forgotten. */
  override init(): void {
    const root = findInScene("BattleRoot")!
    // The layers outlive a fight, so they are attached only the first time. The order of this list
    // is the order of drawing.
    if (!this.map.parent)
      for (const layer of [this.map, this.#below, this.#units, this.#above, this.#bars, this.#texts])
        root.addChild(layer)
    this.battle.on(EventDefine.FlyNum, this.#onNumber, this)
  }

  override onUpdate(dt: number): void {
    super.onUpdate(dt)
    // Sorted in every frame, after the base class has updated, because units that walk up or down
    // change who covers whom.
    this.#units.sortChildren(higherFirst)
    for (const bar of this.#barOf.values()) bar.onUpdate(dt)
    this.#numbers.onUpdate(dt)
  }

  override clear(): void {
    super.clear()
    // Goes through `removeHpBar`, so that the bars are ended and laid aside for reuse.
    for (const unit of [...this.#barOf.keys()]) this.removeHpBar(unit)
    this.#numbers.clear()
  }

  override addHpBar(unit: Unit, kind: HpBarKind, showName = false): void {
    // A unit has at most one bar here. This comes before the check for a boss, so that a unit
    // which becomes one loses its small bar too.
    this.removeHpBar(unit)
    // The one of a boss lies over the field.
    if (kind === "boss") return
    // Gives nothing if this kind has no list yet or its list is empty, and then a new bar is
    // built.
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
    // Not an error: `addHpBar` also calls this for units that have no bar yet.
    if (!bar) return
    this.#barOf.delete(unit)
    bar.end()
    const resting = this.#restingBars.get(bar.kind)
    if (resting) resting.push(bar)
    else this.#restingBars.set(bar.kind, [bar])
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
    // An id without a row is logged and gives undefined, so callers have to expect no effect.
    if (!row) {
      printLogErr(`特效表:[${effectId}]缺少配置!`)
      return undefined
    }
    // A given parent wins over the table. Without one, layer 1 goes below the units and any other
    // value above them.
    const layer = (parent as Node | undefined) ?? (row.layer === BELOW ? this.#below : this.#above)
    // The first value that isn't 0 counts: a `life` of 0 with a `dead_time` of 3 gives 3, and if
    // both are 0 it is 1.
    return FieldEffect.of(row, layer, life || row.dead_time || 1)
  }

  override freeEffect(effect: BattleEffect): void {
    effect.free()
  }

  #onNumber(unit: Unit, amount: number, kind: HealthType): void {
    // A number that arrives while texts are hidden is dropped and doesn't appear later.
    if (this.battle.hideText || this.battle.battleFlag & BattleFlag.UI_MASK) return
    this.#numbers.show(unit, amount, kind)
  }
}

/**
 * For y 300 and y 100 the result is -200, so the higher unit comes first and the lower one is
 * drawn over it.
 */
function higherFirst(a: Node, b: Node): number {
  return b.y - a.y
}
