import type { V2 } from "../../base/V2"
import type { UnitModelRow } from "../rows"
import type { Unit } from "../unit/Unit"

interface RenderObject {
  readonly isDestroy: boolean
  onUpdate(dt: number): void
  free(): void
}

/** What a unit shows of itself. Drawn or not, it holds the unit's place. */
export interface UnitModel extends RenderObject {
  /** Reading gives the model's own vector, assigning copies. */
  get position(): V2
  set position(value: Readonly<V2>)
  /** 1 right, −1 left. */
  direction: number
  depth: number | undefined
  visible: boolean
  mount: number
  scale: number
  /** Skins of the skeleton that are worn together. */
  skins: readonly string[]
  flash(): void
}

export interface BattleEffect {
  /** Follows the point it is given. */
  position: V2
  /** Whom it belongs to, wherever that one is seen. */
  carrier?: Unit
  /** Without one: how far above the ground the point lies. */
  height: number
  dir: number
  scale: number
  lookAt(x: number, y: number): void
  free(): void
}

export type HpBarKind = "red" | "green" | "boss" | "self" | "blue"

/** A layer under which effects can be put. */
export type RenderLayer = object

/** All that a fight asks of whoever draws it. This one draws nothing. */
export class RenderMgr {
  /** The layer of the shadows that flying bullets throw. */
  readonly shadowLayer: RenderLayer | undefined = undefined
  private readonly _list: RenderObject[] = []
  private readonly _set = new Set<RenderObject>()

  init(): void {}

  addRender(object: RenderObject): void {
    if (this._set.has(object)) return
    this._set.add(object)
    this._list.push(object)
  }

  onUpdate(dt: number): void {
    const list = this._list
    for (let i = 0; i < list.length; ) {
      const object = list[i]!
      if (object.isDestroy) {
        list.splice(i, 1)
        this._set.delete(object)
      } else {
        object.onUpdate(dt)
        i++
      }
    }
  }

  clear(): void {
    for (const object of this._list) object.free()
    this._list.length = 0
    this._set.clear()
  }

  addHpBar(_unit: Unit, _kind: HpBarKind, _showName = false): void {}

  removeHpBar(_unit: Unit): void {}

  allocUnitModel(_unitId: number, _row: UnitModelRow): UnitModel | undefined {
    return undefined
  }

  freeUnitModel(_model: UnitModel): void {}

  /** `life` in seconds: −1 until freed, 0 or absent the effect's own. */
  allocEffect(_effectId: number, _parent?: RenderLayer, _life?: number): BattleEffect | undefined {
    return undefined
  }

  freeEffect(_effect: BattleEffect): void {}
}

/** Where the fight takes place: the map is cut into parts of 720. */
export interface BattleCamera {
  /** The left edge of the part on which the fight stands or to which it moves. */
  readonly offsetX: number
  readonly curOffsetPartX: number
  nextPart(part?: number): void
  startPartMove(duration: number): void
  stopMove(): void
  startShake(range: number, frequency: number, time: number): void
  onUpdate(dt: number): void
}
