import { FixMath } from "../../base/FixMath"
import type { BattleCamera } from "./RenderMgr"

/** Half the width of a part of the map. */
const HALF_PART = 360

/** The camera of a headless fight. It reaches its destination at once. */
export class MapCamera implements BattleCamera {
  offsetY?: number
  curPart = 1
  private _destination = 0

  get offsetX(): number {
    return this._destination - HALF_PART
  }

  get curOffsetPartX(): number {
    return this.offsetX
  }

  nextPart(part = 0): void {
    this._destination = FixMath.round(HALF_PART + 2 * HALF_PART * part)
  }

  startPartMove(): void {}

  stopMove(): void {}

  startShake(): void {}

  onUpdate(): void {}
}
