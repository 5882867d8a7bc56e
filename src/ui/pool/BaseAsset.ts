import { type Point, V2 } from "../../base/V2"
import type { PrefabAsset } from "../../engine/assets/Asset"
import type { Node } from "../../engine/Node"
import { PooledAsset } from "./PooledAsset"

/** Flags of changes that haven't been applied to the node yet. Subclasses use values from 128. */
export enum AssetChange {
  Not = 0,
  Scale = 1,
  Visible = 2,
  Dir = 4,
  SetParent = 8,
  SetPos = 16,
  SetLayer = 32,
  All = 16777215,
}

/**
 * A pooled object that owns an instance of a prefab. Properties can be set before the prefab has loaded. Changes are
 * applied to the node once per frame.
 */
export abstract class BaseAsset extends PooledAsset<"prefab"> {
  /** False for objects of fights, which the fight's render manager updates. */
  readonly isUI: boolean = true
  protected readonly kind = "prefab"
  protected _changeValue = AssetChange.Not
  #node: Node | null = null
  #parent: Node | null = null
  #layer: string | null = null
  readonly #position = new V2()
  #scale = 1
  #dir = 1
  #visible = true

  /** Runs after the node has been created. */
  protected onLoadComplete?(node: Node): void
  /** Applies the subclass's changes, after those of the base class. */
  protected onApply?(node: Node, changes: AssetChange): void

  get node(): Node | null {
    return this.#node?.isValid ? this.#node : null
  }

  get parent(): Node | null {
    return this.#parent
  }

  set parent(value: Node | null) {
    if (!value || value === this.#parent) return
    this.#parent = value
    this.change(AssetChange.SetParent)
  }

  /** Assigning copies the values. Changes to the returned vector itself aren't applied. */
  get position(): V2 {
    return this.#position
  }

  set position(value: Readonly<Point>) {
    if (value === this.#position) return
    this.#position.set(value.x, value.y)
    this.change(AssetChange.SetPos)
  }

  get scale(): number {
    return this.#scale
  }

  set scale(value: number) {
    if (value === this.#scale) return
    this.#scale = value
    this.change(AssetChange.Scale)
  }

  /** 1, or −1 to mirror the node horizontally. */
  get dir(): number {
    return this.#dir
  }

  set dir(value: number) {
    if (value === this.#dir) return
    this.#dir = value
    this.change(AssetChange.Dir)
  }

  get visible(): boolean {
    return this.#visible
  }

  set visible(value: boolean) {
    if (value === this.#visible) return
    this.#visible = value
    this.change(AssetChange.Visible)
  }

  /** The render layer; null uses that of the parent. */
  get layer(): string | null {
    return this.#layer
  }

  set layer(value: string | null) {
    if (value === this.#layer) return
    this.#layer = value
    this.change(AssetChange.SetLayer)
  }

  /** Runs every frame while the object is in use. */
  onUpdate(_dt: number): void {
    this.apply()
  }

  cacheUse(): void {
    const { node } = this
    if (node) {
      node.active = this.#visible
      node.angle = 0
      node.setScale(this.#scale)
    }
    this.startUpdates()
  }

  override onAfterCacheFree(): void {
    super.onAfterCacheFree()
    if (!this.isUI && this.node) return
    this.#parent = null
    this.node?.removeFromParent()
  }

  cacheReset(): void {
    this.#dir = 1
    this.#scale = 1
    // The next user expects a visible object.
    this.#visible = true
    if (!this.isUI && this.node) this.node.active = false
  }

  override destroy(): void {
    super.destroy()
    this.#parent = null
    this.node?.destroy()
    this.#node = null
  }

  protected change(flags: number): void {
    this._changeValue |= flags
  }

  /** Registers the object with the manager that calls `onUpdate` every frame. */
  protected startUpdates(): void {
    uiMgr.addRender(this)
  }

  protected override onLoad(prefab: PrefabAsset): void {
    this.#node = nodeInstantiate.instantiate(prefab)
    this.onLoadComplete?.(this.#node)
    this.change(AssetChange.All)
    this.apply()
  }

  protected apply(): void {
    const changes = this._changeValue
    const { node } = this
    if (!changes || !node || this.isDestroy) return
    if (changes & AssetChange.SetParent && this.#parent?.isValid) this.#parent.addChild(node)
    if (changes & AssetChange.SetLayer && this.#layer !== null) node.layer = this.#layer
    if (changes & (AssetChange.Scale | AssetChange.Dir)) node.setScale(this.#dir * this.#scale, this.#scale)
    if (changes & AssetChange.SetPos) node.setPosition(this.#position)
    if (changes & AssetChange.Visible) node.active = this.#visible
    this.onApply?.(node, changes)
    this._changeValue = AssetChange.Not
  }
}
