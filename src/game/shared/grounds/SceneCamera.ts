import type { Point } from "../../../base/V2"
import { Camera } from "../../../engine/components/Camera"
import type { Node } from "../../../engine/Node"
import { stage } from "../../../engine/stage"

/** Half of the visible height. */
const SEEN = 800
/** Half of the map's width. */
const MAP = 720
const UP_AND_DOWN = 20

/** A camera that follows a unit and stays within the map. */
export class SceneCamera {
  followed: { readonly position: Readonly<Point> } | null = null

  constructor(readonly node: Node) {
    node.get(Camera)!.orthoHeight = SEEN
  }

  onUpdate(): void {
    if (!this.followed) return
    const { x, y } = this.followed.position
    // A map that is narrower than the screen is centred.
    const range = Math.max(MAP - (SEEN * stage.width) / stage.height, 0)
    this.node.setPosition(within(x, range), within(y, UP_AND_DOWN))
  }
}

function within(value: number, range: number): number {
  return Math.min(Math.max(value, -range), range)
}
