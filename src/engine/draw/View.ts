import {
  ExtensionType,
  type InstructionSet,
  type Renderer,
  type RenderLayer,
  type RenderPipe,
  ViewContainer,
} from "pixi.js"
import type { Component } from "../Component"
import type { Node } from "../Node"
import type { ChildClip, PieceClip } from "./clips"
import type { Piece } from "./Piece"

/** Draws one component of a node. */
export interface Part {
  readonly pieces: readonly Piece[]
  /** Updates the pieces from the component. Returns true if `pieces` has other or larger pieces than before. */
  refresh(): boolean
  /** Updates the pieces after `Atlas.shrink` has moved pictures or letters. Returns the same as `refresh`. */
  relocate(): boolean
  /** Releases pictures and letters. */
  free(): void
}

/** The display object of a node. It draws the node's pieces, then its children. */
export class View extends ViewContainer {
  override readonly renderPipeId = "pieces"
  batched = true
  readonly parts = new Map<Component, Part>()
  /** The pieces of all parts, in the order of the components. */
  pieces: Piece[] = []
  /** Clips the children by instructions before and after them. */
  childClip: ChildClip | null = null
  /** The clip for the pieces of its children, if the node has a mask for them. */
  innerClip: PieceClip | null = null
  /** The clip for its own pieces, inherited from a parent. */
  clip: PieceClip | null = null
  /** Whether `pieces` has changed since the last rendered frame. */
  reshaped = true
  /** Flags of `Change` that were skipped while the node was hidden. */
  skippedChanges = 0
  #angle = 0
  #cos = 1
  #sin = 0

  /** Whether the view is positioned by a camera instead of its node. */
  isRoot = false

  constructor(readonly node: Node) {
    super({})
    this.allowChildren = true
  }

  /** Updates position and opacity from the node. */
  updatePlace(): void {
    if (this.isRoot) return
    if (this.alpha !== this.node.opacity) {
      this.alpha = this.node.opacity
      // Transparent views and their children aren't drawn.
      this.culled = !this.alpha
    }
    this._onUpdate()
  }

  override updateLocalTransform(): void {
    if (this.isRoot) {
      super.updateLocalTransform()
      return
    }
    const { x, y, shownScaleX: scaleX, shownScaleY: scaleY, angle } = this.node
    if (angle !== this.#angle) this.#turn()
    const { localTransform } = this
    localTransform.a = this.#cos * scaleX
    localTransform.b = -this.#sin * scaleX
    localTransform.c = this.#sin * scaleY
    localTransform.d = this.#cos * scaleY
    localTransform.tx = x
    localTransform.ty = -y
  }

  /** Requests that the pieces are packed again. `reshaped` says whether the parts have other pieces than before. */
  redraw(reshaped: boolean): void {
    if (reshaped) {
      this.reshaped = true
      this.pieces = []
      for (const part of this.parts.values()) this.pieces.push(...part.pieces)
    }
    this.onViewUpdate()
  }

  /** Sets the clip that the parent passes on, for this view and its children. */
  setClip(clip: PieceClip | null): void {
    if (clip === this.clip) return
    this.clip = clip
    this.onViewUpdate()
    if (!this.innerClip) this.clipChildren()
  }

  clipChildren(): void {
    for (const child of this.children) (child as View).setClip(this.innerClip ?? this.clip)
  }

  /** Makes the render group build its instructions again. */
  restructure(): void {
    const group = this.renderGroup ?? this.parentRenderGroup
    if (group) group.structureDidChange = true
  }

  override collectRenderablesSimple(instructions: InstructionSet, renderer: Renderer, layer: RenderLayer): void {
    this.didViewUpdate = false
    this.reshaped = false
    const { batch } = renderer.renderPipes
    const { pieces, children, childClip } = this
    for (let i = 0; i < pieces.length; i++) batch.addToBatch(pieces[i]!, instructions)
    if (!children.length) return
    childClip?.begin(renderer, instructions)
    for (let i = 0; i < children.length; i++) children[i]!.collectRenderables(instructions, renderer, layer)
    childClip?.end(renderer, instructions)
  }

  protected updateBounds(): void {}

  #turn(): void {
    this.#angle = this.node.angle
    const radians = (this.#angle * Math.PI) / 180
    this.#cos = Math.cos(radians)
    this.#sin = Math.sin(radians)
  }
}

/** The render pipe for views: updates their pieces in the batches. */
export class ViewPipe implements RenderPipe<View> {
  static extension = { type: [ExtensionType.WebGLPipes], name: "pieces" } as const

  /** Unused: `View.collectRenderablesSimple` adds the pieces. */
  addRenderable(): void {}

  updateRenderable({ pieces }: View): void {
    for (let i = 0; i < pieces.length; i++) pieces[i]!._batcher.updateElement(pieces[i]!)
  }

  /** Returns true if the render group must build its instructions again. */
  validateRenderable(view: View): boolean {
    if (view.reshaped) return true
    for (const piece of view.pieces) if (!piece._batcher.checkAndUpdateTexture(piece, piece.texture)) return true
    return false
  }

  destroy(): void {}
}
