/*
 * Runs the life cycle of a war map: loads the scene's prefab on the first opening, keeps its node
 * between openings and turns collected role changes into units. Subclasses decide which units
 * exist and what touches do. Control starts at `open`, which leads to `onOpen` once the node
 * exists; from then on `onUpdate` applies changes, moves the units and then the camera. `close`
 * drops the units but keeps the node, while `destroy` also gives up the node and the prefab.
 */
import type { Point } from "../../../../base/V2"
import { ChapterType } from "../../../../battle/enums"
import type { Touch } from "../../../../engine/input"
import { type Node, NodeEvent } from "../../../../engine/Node"
import { findInScene } from "../../../../engine/scene"
import type { LoadResult } from "../../../../ui/res/ResourceMgr"
import type { BaseView } from "../../../../ui/view/BaseView"
import { need } from "../../../../ui/view/need"
import type { SceneUnit } from "../../../shared/grounds/SceneUnit"
import { RoleUpdateFlag, type SceneObjInfo } from "../CrossWarDefine"
import { WarCamera } from "./WarCamera"

const SCENE = "ui/module/crosswar/CrosswarMapScene"

/** The layers in the scene's prefab, from back to front. */
export interface WarLayers {
  map: Node
  unitSelect: Node
  unit: Node
  unitHub: Node
  unitState: Node
}

/**
 * A map of the war. Once per frame it applies the changes that `CrossWarSceneDataCache` has collected. It is hidden
 * during fights.
 */
export abstract class WarScene {
  readonly unitMap = new Map<string, SceneUnit>()
  readonly mapCamera: WarCamera
  protected readonly scene = ISN("CrossWarSceneDataCache")
  protected layers: WarLayers | undefined
  readonly #root: Node
  #node: Node | undefined
  #isLoading = false
  #isOpen = false

  constructor(readonly view: BaseView) {
    this.#root = findInScene("SceneRoot")!
    this.mapCamera = new WarCamera(this.#root.find("SceneCamera")!)
  }

  /** Runs when the scene becomes visible. */
  protected abstract onOpen(): void
  /** `point` is in map units. */
  protected abstract onTouchEnd(point: Readonly<Point>, touch: Touch): void
  /**
   * Returning undefined leaves the object without a unit. The id of a returned unit must be `obj:`
   * plus the object's id, such as `obj:7` for 7, because `#remove` looks it up by that key.
   */
  protected abstract makeUnit(info: SceneObjInfo): SceneUnit | undefined
  protected onTouchStart(_point: Readonly<Point>): void {}
  protected onAdded(_unit: SceneUnit): void {}
  protected onRemoved(_unit: SceneUnit): void {}
  /** Runs after units have been added and removed. `changes`: bits of `RoleUpdateFlag`. */
  protected onChanges(_changes: number): void {}

  open(): void {
    this.#isOpen = true
    if (this.#node) this.#show(this.#node)
    else if (!this.#isLoading) resourceMgr.loadRes(SCENE, "prefab", this.#onLoaded)
    // Set after the request because the callback may already have run inside `loadRes`; then
    // `#node` exists and the flag stays false.
    this.#isLoading ||= !this.#node
  }

  close(): void {
    const wasOpen = this.#isOpen
    this.#isOpen = false
    // Without this, a prefab that arrives after closing would be shown, since `#onLoaded` doesn't
    // check `#isOpen`.
    if (this.#isLoading) resourceMgr.cancelLoadRes(SCENE, this.#onLoaded)
    this.#isLoading = false
    this.clearUnits()
    if (!this.#node) return
    this.#node.active = false
    // Another scene may be shown when a closed view is destroyed.
    if (wasOpen) this.#root.active = false
  }

  destroy(): void {
    this.close()
    if (!this.#node) return
    this.#node.destroy()
    this.#node = undefined
    this.layers = undefined
    // Reached only if a node was made; `close` has cancelled a request that was still running.
    resourceMgr.releaseResRef(SCENE)
  }

  onUpdate(dt: number): void {
    // Changes stay in the cache while the scene is loading or closed.
    if (!this.layers || !this.#isOpen) return
    this.#applyChanges()
    this.updateUnits(dt)
    this.mapCamera.onUpdate(dt)
    // A fight hides only the root: units and camera are still updated, so the map is current when
    // it reappears.
    this.#root.active = this.isShown
  }

  /** Whether no fight of the war is running. */
  protected get isShown(): boolean {
    const { currentLoadType, chapterType } = chapterDataCache
    return currentLoadType === ChapterType.Main || chapterType === ChapterType.Main
  }

  protected updateUnits(dt: number): void {
    for (const unit of this.unitMap.values()) unit.update(dt)
  }

  protected clearUnits(): void {
    for (const unit of this.unitMap.values()) {
      this.onRemoved(unit)
      unit.destroy()
    }
    this.unitMap.clear()
    // The followed unit may be one of those just destroyed.
    this.mapCamera.follow = null
  }

  #applyChanges(): void {
    const { scene } = this
    const { roleUpdateFlag: changes, roleActions, roleMap } = scene
    if (changes === RoleUpdateFlag.Not) return
    // With the `All` bit the units are rebuilt from `roleMap`, otherwise only the ids in `Add` are
    // handled. Removals come last, so an id in both `Add` and `Del` ends up without a unit.
    if (changes & RoleUpdateFlag.All) this.clearUnits()
    for (const id of changes & RoleUpdateFlag.All ? roleMap.keys() : roleActions.Add) this.#add(id)
    for (const id of roleActions.Del) this.#remove(`obj:${id}`)
    this.onChanges(changes)
    // Cleared after `onChanges`, so that subclasses can still read the collected actions there.
    scene.clearActions()
    scene.roleUpdateFlag = RoleUpdateFlag.Not
  }

  #add(id: number): void {
    // A repeated id replaces its unit, and an id that is no longer in `roleMap` just loses it.
    this.#remove(`obj:${id}`)
    const info = this.scene.roleMap.get(id)
    const unit = info && this.makeUnit(info)
    if (!unit) return
    this.unitMap.set(unit.id, unit)
    this.onAdded(unit)
  }

  #remove(id: string): void {
    const unit = this.unitMap.get(id)
    if (!unit) return
    this.unitMap.delete(id)
    this.onRemoved(unit)
    unit.destroy()
  }

  /**
   * A field holding one function, so that `cancelLoadRes` gets the same reference as `loadRes`.
   */
  readonly #onLoaded = ({ item }: LoadResult<"prefab">): void => {
    this.#isLoading = false
    if (!item) return
    const node = nodeInstantiate.instantiate(item.asset)
    node.name = this.constructor.name
    this.#root.addChild(node)
    this.#node = node
    const map = need(node, "map")
    this.layers = {
      map,
      unitSelect: need(node, "unitSelect"),
      unit: need(node, "unit"),
      unitHub: need(node, "unitHub"),
      unitState: need(node, "unitState"),
    }
    this.view.addComponentCallbackListener(map, NodeEvent.TouchStart, (touch: Touch) =>
      this.onTouchStart(touch.in(map)),
    )
    this.view.addComponentCallbackListener(map, NodeEvent.TouchEnd, (touch: Touch) =>
      this.onTouchEnd(touch.in(map), touch),
    )
    this.#show(node)
  }

  #show(node: Node): void {
    node.active = true
    this.#root.active = true
    this.onOpen()
  }
}
