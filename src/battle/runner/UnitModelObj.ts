/*
 * Keeps a unit's position and display state as plain data, so that a fight can be calculated
 * without graphics. Drawing calls do nothing.
 */
import { V2 } from "../../base/V2"
import type { UnitModel } from "./RenderMgr"

/** The model of a unit in a headless fight. */
export class UnitModelObj implements UnitModel {
  direction = 1
  depth: number | undefined = undefined
  visible = false
  mount = 0
  readonly isDestroy: boolean = false
  private readonly _position = new V2()

  constructor(readonly unitId: number) {}

  get position(): V2 {
    return this._position
  }

  set position(position: Readonly<V2>) {
    this._position.set(position)
  }

  /**
   * Reads as 1 whatever was assigned, because the setter drops the value.
   */
  get scale(): number {
    return 1
  }

  set scale(_scale: number) {}

  get skins(): readonly string[] {
    return []
  }

  set skins(_skins: readonly string[]) {}

  onUpdate(): void {}

  free(): void {}

  flash(): void {}
}
