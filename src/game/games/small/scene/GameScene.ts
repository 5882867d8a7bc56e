import type { Point } from "../../../../base/V2"
import type { Node } from "../../../../engine/Node"
import { findInScene } from "../../../../engine/scene"
import type { LoadResult } from "../../../../ui/res/ResourceMgr"
import type { BaseView } from "../../../../ui/view/BaseView"
import { SceneCamera } from "../../../shared/grounds/SceneCamera"
import type { SceneUnit } from "../../../shared/grounds/SceneUnit"

/** The land on which a small game is played, with its own rules in it. Its view owns it and gives it every frame. */
export abstract class GameScene {
  /** From the prefab; nothing before it has come, and after the end. */
  node: Node | null = null
  readonly mapCamera: SceneCamera
  /** The game has been won or lost. */
  completeGame = false
  protected readonly pace: number = 5
  readonly #root = findInScene("SceneRoot")!
  #isOpen = false
  #isLoading = false
  #frameNum = 0

  constructor(
    readonly view: BaseView,
    private readonly prefab: string,
  ) {
    this.mapCamera = new SceneCamera(this.#root.find("SceneCamera")!)
  }

  /** Its prefab has come: finds nodes and sets up the game. */
  protected abstract onInit(node: Node): void
  /** One frame of the game. */
  protected abstract play(dt: number): void
  protected onAfterOpen(): void {}
  protected onBeforeClose(): void {}
  /** The stick leads the player's own. */
  moveOwner(_offset: Readonly<Point>): void {}

  open(): void {
    this.#isOpen = true
    this.#root.active = true
    if (!this.node) {
      this.load()
      return
    }
    this.node.active = true
    this.completeGame = false
    this.onAfterOpen()
  }

  load(): void {
    if (this.node || this.#isLoading) return
    this.#isLoading = true
    resourceMgr.loadRes(this.prefab, "prefab", this.#onLoaded)
  }

  close(): void {
    // A closed view is destroyed later, when another scene may be shown.
    if (!this.#isOpen) return
    this.#isOpen = false
    this.#root.active = false
    if (this.#isLoading) resourceMgr.cancelLoadRes(this.prefab, this.#onLoaded)
    this.#isLoading = false
    if (!this.node) return
    this.node.active = false
    this.onBeforeClose()
    this.mapCamera.followed = null
  }

  destroy(): void {
    this.close()
    if (!this.node) return
    this.node.destroy()
    this.node = null
    resourceMgr.releaseResRef(this.prefab)
  }

  onUpdate(dt: number): void {
    if (this.node) this.play(dt)
  }

  /** Contacts are checked only every few frames: counts the frame, and tells whether it is time. */
  protected countToPass(): boolean {
    this.#frameNum = (this.#frameNum + 1) % this.pace
    return !this.#frameNum
  }

  readonly #onLoaded = ({ item }: LoadResult<"prefab">): void => {
    this.#isLoading = false
    if (!item) return
    this.node = nodeInstantiate.instantiate(item.asset)
    this.#root.addChild(this.node)
    this.onInit(this.node)
    this.open()
  }
}

/** Whoever stands lower is drawn over the others. */
export function sortByDepth(units: SceneUnit[]): void {
  units.sort((a, b) => b.position.y - a.position.y)
  for (const [i, unit] of units.entries()) if (unit.depth !== i) unit.depth = i
}

export function distance(a: Readonly<Point>, b: Readonly<Point>): number {
  return Math.hypot(a.x - b.x, a.y - b.y)
}
