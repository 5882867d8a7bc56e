import { FixMath } from "../../../base/FixMath"
import type { Point } from "../../../base/V2"
import { Camera } from "../../../engine/components/Camera"
import type { Node } from "../../../engine/Node"
import { stage } from "../../../engine/stage"

/** Half of the visible height. */
const HALF_SCREEN = 800
/** Half of the map's width. */
const HALF_MAP = 720
const UP_AND_DOWN = 20

/** A camera that follows a unit and stays within the map. */
export class SceneCamera {
  followed: { readonly position: Readonly<Point> } | null = null

  constructor(readonly node: Node) {
    node.get(Camera)!.orthoHeight = HALF_SCREEN
  }

  onUpdate(): void {
    if (!this.followed) return
    const { x, y } = this.followed.position
    // A map that is narrower than the screen is centred.
    const range = Math.max(HALF_MAP - (HALF_SCREEN * stage.width) / stage.height, 0)
    this.node.setPosition(FixMath.clamp(x, -range, range), FixMath.clamp(y, -UP_AND_DOWN, UP_AND_DOWN))
  }
}
