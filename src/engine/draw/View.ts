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
import type { ChildClip, EllipseClip } from "./clips"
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
  /** What its children are seen through. */
  childClip: ChildClip | null = null
  /** The ellipse that its own pieces are seen through. */
  clip: EllipseClip | null = null
  /** Other pieces than at the last picture. */
  reshaped = true
  /** What changed while it could not be seen. */
  missed = 0

  constructor(readonly node: Node) {
    super({})
    this.allowChildren = true
  }

  /** For its pieces to be packed again. */
  redraw(): void {
    this.onViewUpdate()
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
    for (const part of this.parts.values()) for (const piece of part.pieces) batch.addToBatch(piece, instructions)
    const { children, childClip } = this
    if (!children.length) return
    childClip?.begin(renderer, instructions)
    for (let i = 0; i < children.length; i++) children[i]!.collectRenderables(instructions, renderer, layer)
    childClip?.end(renderer, instructions)
  }

  protected updateBounds(): void {}
}

/** Lets the renderer ask views about their pieces. */
export class ViewPipe implements RenderPipe<View> {
  static extension = { type: [ExtensionType.WebGLPipes], name: "pieces" } as const

  /** Never asked: views put themselves in. */
  addRenderable(): void {}

  updateRenderable(view: View): void {
    for (const part of view.parts.values()) for (const piece of part.pieces) piece._batcher.updateElement(piece)
  }

  /** True when all has to be put together anew. */
  validateRenderable(view: View): boolean {
    if (view.reshaped) return true
    for (const part of view.parts.values())
      for (const piece of part.pieces) if (!piece._batcher.checkAndUpdateTexture(piece, piece.texture)) return true
    return false
  }

  destroy(): void {}
}
