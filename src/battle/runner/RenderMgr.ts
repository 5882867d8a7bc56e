import type { V2 } from "../../base/V2"
import type { UnitModelRow } from "../rows"
import type { Unit } from "../unit/Unit"

interface RenderObject {
  readonly isDestroy: boolean
  onUpdate(dt: number): void
  free(): void
}

/** The model of a unit. It holds the unit's position, even if nothing is drawn. */
export interface UnitModel extends RenderObject {
  /** The getter returns the model's own vector, the setter copies. */
  get position(): V2
  set position(value: Readonly<V2>)
  /** 1: right, −1: left. */
  direction: number
  depth: number | undefined
  visible: boolean
  mount: number
  scale: number
  /** Skins of the skeleton, which are combined. */
  skins: readonly string[]
  flash(): void
}

export interface BattleEffect {
  /** The effect follows the assigned point. */
  position: V2
  /** The unit to which the effect is attached on the screen. */
  carrier?: Unit
  /** Height of the point above the ground, if there is no carrier. */
  height: number
  dir: number
  scale: number
  /** Runs once when the effect ends or is freed. */
  onFreed: (() => void) | null
  lookAt(x: number, y: number): void
  free(): void
}

export type HpBarKind = "red" | "green" | "boss" | "self" | "blue"

/** A layer to which effects can be added. */
export type RenderLayer = object

/** Draws a fight. This base class draws nothing. */
export class RenderMgr {
  /** The layer for the shadows of bullets. */
  readonly shadowLayer: RenderLayer | undefined = undefined
  readonly #objects = new Set<RenderObject>()

  init(): void {}

  addRender(object: RenderObject): void {
    this.#objects.add(object)
  }

  onUpdate(dt: number): void {
    for (const object of this.#objects) {
      if (object.isDestroy) this.#objects.delete(object)
      else object.onUpdate(dt)
    }
  }

  clear(): void {
    for (const object of this.#objects) object.free()
    this.#objects.clear()
  }

  addHpBar(_unit: Unit, _kind: HpBarKind, _showName = false): void {}

  removeHpBar(_unit: Unit): void {}

  allocUnitModel(_unitId: number, _row: UnitModelRow): UnitModel | undefined {
    return undefined
  }

  freeUnitModel(_model: UnitModel): void {}

  /** `life`: seconds. −1: until freed, 0 or undefined: the effect's own duration. */
  allocEffect(_effectId: number, _parent?: RenderLayer, _life?: number): BattleEffect | undefined {
    return undefined
  }

  freeEffect(_effect: BattleEffect): void {}
}

/** Selects the part of the map for the fight. Each part is 720 units wide. */
export interface BattleCamera {
  /** Left edge of the current part, or of the next one while the fight moves there. */
  readonly offsetX: number
  readonly curOffsetPartX: number
  nextPart(part?: number): void
  startPartMove(duration: number): void
  stopMove(): void
  startShake(range: number, frequency: number, time: number): void
  onUpdate(dt: number): void
}
