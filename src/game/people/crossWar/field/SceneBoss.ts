import type { Point } from "../../../../base/V2"
import { HOLY_RADIUS } from "../../../../config/contract/realmWar"
import { SceneUnit } from "../../../shared/grounds/SceneUnit"
import type { SceneObjInfo } from "../CrossWarDefine"

/** A holy object on the battle map. Its picture belongs to the land, so this unit draws nothing. */
export class SceneBoss extends SceneUnit {
  readonly depth = 1
  readonly size = 1
  readonly radius = HOLY_RADIUS

  constructor(readonly info: SceneObjInfo) {
    super(`obj:${info.obj_id}`, info.obj_id)
  }

  override get position(): Readonly<Point> {
    return this.info.pos
  }

  /** The id of the object in the land: its coordinates, joined by "_". */
  get place(): string {
    return `${this.info.pos.x}_${this.info.pos.y}`
  }

  isHit(point: Readonly<Point>): boolean {
    return this.distanceTo(point) <= this.radius
  }

  distanceTo({ x, y }: Readonly<Point>): number {
    return Math.hypot(x - this.position.x, y - this.position.y)
  }

  updateState(): void {}
}
