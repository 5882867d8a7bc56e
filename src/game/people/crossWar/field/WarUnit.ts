import { WHOLE } from "../../../../base/shares"
import type { Point } from "../../../../base/V2"
import { SceneObjState } from "../../../../config/contract/realmWar"
import { ProgressBar } from "../../../../engine/components/ProgressBar"
import type { Node } from "../../../../engine/Node"
import { UIEffectAsset } from "../../../../ui/model/UIEffectAsset"
import type { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import { SceneUnit } from "../../../shared/grounds/SceneUnit"
import type { SceneObjInfo } from "../CrossWarDefine"
import type { WarLayers } from "../map/WarScene"

const BATTLE_MARK = "ui/module/crosswar/scene/BattletInfo"
/** Half the side length of the square that reacts to taps, in map units. */
const TAP_RANGE = 50

/** A player or monster on the battle map, with a bar for the hit points and a marker during fights. */
export abstract class WarUnit extends SceneUnit {
  protected readonly body: UIEffectAsset
  #mark: UIEffectAsset | undefined

  constructor(
    readonly view: BaseView,
    readonly info: SceneObjInfo,
    private readonly layers: WarLayers,
    prefab: string,
  ) {
    super(`obj:${info.obj_id}`, info.obj_id)
    this.body = UIEffectAsset.alloc(prefab, layers.unit, -1)
    this.body.position = info.pos
    this.body.whenReady(node => {
      this.showBody(node)
      this.updateState()
    })
  }

  /** Fills the body after its prefab has been loaded. */
  protected abstract showBody(node: Node): void

  override get position(): Readonly<Point> {
    return this.body.position
  }

  override set position(to: Readonly<Point>) {
    this.body.position = to
    if (this.#mark) this.#mark.position = to
  }

  /** The scale of the body. */
  get size(): number {
    return this.body.scale
  }

  override get depth(): number {
    return this.body.depth
  }

  override set depth(value: number) {
    this.body.depth = value
  }

  isHit({ x, y }: Readonly<Point>): boolean {
    return Math.abs(x - this.position.x) <= TAP_RANGE && Math.abs(y - this.position.y) <= TAP_RANGE
  }

  /** Shows the hit points and the state. Call it after they have changed. */
  updateState(): void {
    const { node } = this.body
    if (!node) return
    const { hp, state } = this.info
    need(node, "pbHp", ProgressBar).progress = hp / WHOLE
    if (state !== SceneObjState.Battle) this.#removeMark()
    else if (!this.#mark) {
      this.#mark = UIEffectAsset.alloc(BATTLE_MARK, this.layers.unitState, -1)
      this.#mark.position = this.position
    }
  }

  protected override onDestroy(): void {
    this.#removeMark()
    this.body.free()
  }

  #removeMark(): void {
    this.#mark?.free()
    this.#mark = undefined
  }
}
