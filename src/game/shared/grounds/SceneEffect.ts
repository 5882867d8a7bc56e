/*
 * Lets a loaded effect take part in a scene as a unit. Position and depth are kept in the asset
 * alone, so when the scene sorts its units by position and numbers their depth, it reads and moves
 * the effect itself.
 */
import type { Point } from "../../../base/V2"
import type { Node } from "../../../engine/Node"
import { UIEffectAsset } from "../../../ui/model/UIEffectAsset"
import { SceneUnit } from "./SceneUnit"

/** An effect at a position of the map. */
export class SceneEffect extends SceneUnit {
  readonly #asset: UIEffectAsset

  constructor(
    id: string,
    uid: number,
    url: string,
    parent: Node,
    position: Readonly<Point>,
    onReady?: (node: Node) => void,
  ) {
    super(id, uid)
    this.#asset = UIEffectAsset.alloc(url, parent, -1)
    this.#asset.position = position
    if (onReady) this.#asset.whenReady(onReady)
  }

  /** Calls `onReady` with the effect's node once it has loaded. */
  whenReady(onReady: (node: Node) => void): void {
    this.#asset.whenReady(onReady)
  }

  set scale(value: number) {
    this.#asset.scale = value
  }

  /**
   * Getter and setter are overridden together, as a lone getter would hide an inherited setter.
   */
  override get position(): Readonly<Point> {
    return this.#asset.position
  }

  override set position(to: Readonly<Point>) {
    this.#asset.position = to
  }

  override get depth(): number {
    return this.#asset.depth
  }

  override set depth(value: number) {
    this.#asset.depth = value
  }

  /**
   * Gives the asset back, so the unit must not be used afterwards.
   */
  protected override onDestroy(): void {
    this.#asset.free()
  }
}
