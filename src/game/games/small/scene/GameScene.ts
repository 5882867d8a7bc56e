import { runSteps } from "../../../../base/steps"
import type { Point } from "../../../../base/V2"
import type { Node } from "../../../../engine/Node"
import { findInScene } from "../../../../engine/scene"
import type { LoadResult } from "../../../../ui/res/ResourceMgr"
import type { BaseView } from "../../../../ui/view/BaseView"
import { SceneCamera } from "../../../shared/grounds/SceneCamera"
import type { SceneUnit } from "../../../shared/grounds/SceneUnit"

/** The scene and the rules of a small game. Its view opens, updates and destroys it. */
export abstract class GameScene {
  /** Null before the prefab has loaded and after `destroy`. */
  node: Node | null = null
  readonly mapCamera: SceneCamera
  /** Whether the game has been won or lost. */
  completeGame = false
  /** Seconds between two checks of contacts. */
  protected readonly passInterval: number = 5 / 60
  readonly #root = findInScene("SceneRoot")!
  #isOpen = false
  #isLoading = false
  /** Seconds since the last check of contacts. */
  #sincePass = 0

  constructor(
    readonly view: BaseView,
    private readonly prefab: string,
  ) {
    this.mapCamera = new SceneCamera(this.#root.find("SceneCamera")!)
  }

  /** Runs when the prefab has loaded. Finds nodes and creates the units. */
  protected abstract onInit(node: Node): void
  /** Updates the game by one step. Runs only after `onInit`. */
  protected abstract updateGame(dt: number): void
  protected onAfterOpen(): void {}
  protected onBeforeClose(): void {}
  /** Steers the player's character. `offset` is the joystick's, (0, 0) when it is released. */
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
    if (this.node) runSteps(dt, this.#advance)
  }

  /** Whether contacts must be checked in this step. */
  protected isPassDue(): boolean {
    if (this.#sincePass < this.passInterval) return false
    this.#sincePass %= this.passInterval
    return true
  }

  readonly #advance = (dt: number): void => {
    this.#sincePass += dt
    this.updateGame(dt)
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

/** Draws units that stand lower over the others. */
export function sortByDepth(units: SceneUnit[]): void {
  units.sort((a, b) => b.position.y - a.position.y)
  for (const [i, unit] of units.entries()) if (unit.depth !== i) unit.depth = i
}

export function distance(a: Readonly<Point>, b: Readonly<Point>): number {
  return Math.hypot(a.x - b.x, a.y - b.y)
}
