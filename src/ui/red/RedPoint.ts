import type { Point } from "../../base/V2"
import { Sprite } from "../../engine/components/Sprite"
import type { Node } from "../../engine/Node"
import { BaseAsset } from "../pool/BaseAsset"
import { UILabel } from "../text/UILabel"
import { need } from "../view/need"
import type { RedPointNode } from "./RedPointNode"
import { RedPointType } from "./RedPointType"

const PREFAB = "ui/module/common/RedPoint"
/** The largest number that a dot shows. Numbers from 10 use the wider dot. */
const MAX_SHOWN = 99

/** The scale of a dot without a number. */
const PLAIN_SCALE = 0.65

/** A red dot on a screen. */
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
    // Updates all dots of the node, once per frame.
    if (this.#source?.updateValue) this.#source.notifyChange()
  }

  /** Updates the dot to the current number. */
  notifyChange(): void {
    const { node } = this
    if (!node) return
    const count = this.#source?.notifyNum ?? 0
    const shown = count > 0
    const counts = shown && this.#type !== RedPointType.Dot
    const isWide = counts && count > 9
    const label = need(node, "txtNum")
    const point = need(node, "point")
    point.active = shown && !isWide
    point.setScale(counts ? 1 : PLAIN_SCALE)
    need(node, "point1").active = isWide
    label.active = counts
    if (counts) label.get(UILabel)!.text = Math.min(count, MAX_SHOWN)
  }

  override cacheReset(): void {
    super.cacheReset()
    this.#source = null
    this.#type = RedPointType.Dot
    // A grey button also greys the dots on it.
    this.node?.visit(node => {
      const sprite = node.get(Sprite)
      if (sprite) sprite.grey = false
    })
  }

  protected override onLoadComplete(): void {
    this.notifyChange()
  }
}
