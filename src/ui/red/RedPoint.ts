import type { Point } from "../../base/V2"
import type { Node } from "../../engine/Node"
import { BaseAsset } from "../pool/BaseAsset"
import { UILabel } from "../text/UILabel"
import type { RedPointNode } from "./RedPointNode"
import { RedPointType } from "./RedPointType"

const PREFAB = "ui/module/common/RedPoint"
/** Numbers from 10 on need the wider dot; beyond this one they are not told apart. */
const MOST = 99

/** How large a dot without a number is, beside one with. */
const PLAIN = 0.65

/** One red dot on a screen. */
export class RedPoint extends BaseAsset {
  #source: RedPointNode | null = null
  #type = RedPointType.Dot

  static alloc(
    source: RedPointNode,
    parentNode: Node,
    position: Readonly<Point>,
    type = RedPointType.Dot,
    scale = 1,
  ): RedPoint {
    const dot = redPointPool.alloc(PREFAB, 50)
    dot.#source = source
    dot.#type = type
    dot.parent = parentNode
    dot.position = position
    dot.scale = scale
    dot.loadSync()
    dot.notifyChange()
    return dot
  }

  static free(dot: RedPoint): void {
    dot.free()
  }

  override onUpdate(dt: number): void {
    super.onUpdate(dt)
    // All dots of one number change together, once a frame.
    if (this.#source?.updateValue) this.#source.notifyChange()
  }

  /** Shows the number as it is now. */
  notifyChange(): void {
    const { node } = this
    if (!node) return
    const count = this.#source?.notifyNum ?? 0
    const shown = count > 0
    const counts = shown && this.#type !== RedPointType.Dot
    const isWide = counts && count > 9
    const label = node.find("txtNum")!
    const point = node.find("point")!
    point.active = shown && !isWide
    point.setScale(counts ? 1 : PLAIN)
    node.find("point1")!.active = isWide
    label.active = counts
    if (counts) label.get(UILabel)!.text = Math.min(count, MOST)
  }

  override cacheReset(): void {
    super.cacheReset()
    this.#source = null
    this.#type = RedPointType.Dot
  }

  protected override onLoadComplete(): void {
    this.notifyChange()
  }
}
