import type { Point } from "../../../base/V2"
import { Camera } from "../../../engine/components/Camera"
import type { Node } from "../../../engine/Node"
import { stage } from "../../../engine/stage"

/** Half of the visible height, and half of the map's width. */
const [SEEN, MAP] = [800, 720]
const UP_AND_DOWN = 20

/** A camera that follows a unit and stays within the map. */
export class SceneCamera {
  followed: { readonly position: Readonly<Point> } | null = null

  /** The largest distance from the centre. On screens that are wider than the map, it is negative. */
  readonly #range = MAP - (SEEN * stage.width) / stage.height

  constructor(readonly node: Node) {
    node.get(Camera)!.orthoHeight = SEEN
  }

  onUpdate(): void {
    if (!this.followed) return
    const { x, y } = this.followed.position
    this.node.setPosition(within(x, this.#range), within(y, UP_AND_DOWN))
  }
}

function within(value: number, range: number): number {
  return Math.min(Math.max(value, -range), range)
}
