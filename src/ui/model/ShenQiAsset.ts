import type { Node } from "../../engine/Node"
import type { SpineSkeleton } from "../../engine/skeleton/SpineSkeleton"
import { BonePart } from "./BonePart"

/** An artifact that a character carries in place of a weapon. */
export class ShenQiAsset extends BonePart {
  static alloc(body: SpineSkeleton, url: string, bonePath: string, parent: Node): ShenQiAsset {
    const artifact = shengqiPool.alloc(url, 3)
    artifact.follow(body, bonePath, parent, "wuqi")
    return artifact
  }
}
