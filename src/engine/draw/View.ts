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
  /** Takes over what the component shows now. True when other or larger pieces came of it. */
  refresh(): boolean
  /** Gives back what it holds. */
  free(): void
}

/** A node's likeness: its pieces, then its children's. */
export class View extends ViewContainer {
  override readonly renderPipeId = "pieces"
  batched = true
  readonly parts = new Map<Component, Part>()
  /** The pieces of all parts, in the order of the components. */
  pieces: Piece[] = []
  /** What is done before and after its children, for them to be seen only in part. */
  childClip: ChildClip | null = null
  /** What the pieces below it are seen through, and what its own are. */
  innerClip: PieceClip | null = null
  clip: PieceClip | null = null
  /** There are other pieces than at the last picture. */
  reshaped = true
  /** What changed while it could not be seen. */
  missed = 0
  #angle = 0
  #cos = 1
  #sin = 0

  /** Placed by a camera instead of its node. */
  isRoot = false

  constructor(readonly node: Node) {
    super({})
    this.allowChildren = true
  }

  /** Takes over where its node stands. */
  place(): void {
    if (this.isRoot) return
    if (this.alpha !== this.node.opacity) this.alpha = this.node.opacity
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

  /** For its pieces to be packed again; `reshaped` when there are others than before. */
  redraw(reshaped: boolean): void {
    if (reshaped) {
      this.reshaped = true
      this.pieces = []
      for (const part of this.parts.values()) this.pieces.push(...part.pieces)
    }
    this.onViewUpdate()
  }

  /** Takes over what its parent's children are seen through. */
  inherit(clip: PieceClip | null): void {
    if (clip === this.clip) return
    this.clip = clip
    this.onViewUpdate()
    if (!this.innerClip) this.clipChildren()
  }

  clipChildren(): void {
    for (const child of this.children) (child as View).inherit(this.innerClip ?? this.clip)
  }

  /** For all below the same root to be put together anew. */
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

/** Lets the renderer ask views about their pieces. */
export class ViewPipe implements RenderPipe<View> {
  static extension = { type: [ExtensionType.WebGLPipes], name: "pieces" } as const

  /** Never asked: views put themselves in. */
  addRenderable(): void {}

  updateRenderable({ pieces }: View): void {
    for (let i = 0; i < pieces.length; i++) pieces[i]!._batcher.updateElement(pieces[i]!)
  }

  /** True when all has to be put together anew. */
  validateRenderable(view: View): boolean {
    if (view.reshaped) return true
    for (const piece of view.pieces) if (!piece._batcher.checkAndUpdateTexture(piece, piece.texture)) return true
    return false
  }

  destroy(): void {}
}
