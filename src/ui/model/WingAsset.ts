import type { Node } from "../../engine/Node"
import type { SpineSkeleton } from "../../engine/skeleton/SpineSkeleton"
import { BonePart } from "./BonePart"

/** Wings on a character's back. */
export class WingAsset extends BonePart {
  /** `bindPos` selects the animation for the wearer's posture. */
  static alloc(body: SpineSkeleton, url: string, bonePath: string, parent: Node, bindPos = 1): WingAsset {
    const wing = wingPool.alloc(url, 3)
    wing.follow(body, bonePath, parent, `idel${bindPos}`)
    return wing
  }
}
