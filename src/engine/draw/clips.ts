import { ExtensionType, type InstructionSet, Matrix, type Renderer, type WebGLRenderer } from "pixi.js"
import { SpriteFrame } from "../assets/Asset"
import type { Node } from "../Node"
import type { Picture, Pictures } from "./Pictures"
import { Piece } from "./Piece"
import type { View } from "./View"

/** Clips a view's children by render instructions before and after them. */
export interface ChildClip {
  begin(renderer: Renderer, instructions: InstructionSet): void
  end(renderer: Renderer, instructions: InstructionSet): void
}

/** Clips pieces in the shader. The batcher computes the position of each vertex in the clip's space. */
export interface PieceClip {
  /** The shader's clip mode: 0 none, 1 the unit circle, 2 + n the alpha of the batch's texture n. */
  readonly kind: number
  /** The matrix from the render group's space to the unit circle, or to the texture coordinates of the picture. */
  prepare(): Matrix
}

/** Clips to the ellipse in the node's box. */
export class EllipseClip implements PieceClip {
  readonly kind = 1
  readonly #matrix = new Matrix()
  readonly #box = new Matrix()

  constructor(private readonly view: View) {}

  prepare(): Matrix {
    const { width, height, anchorX, anchorY } = this.view.node
    this.#box.set(width / 2, 0, 0, height / 2, width * (0.5 - anchorX), height * (anchorY - 0.5))
    return this.#matrix.copyFrom(this.view.groupTransform).append(this.#box).invert()
  }
}

/** Clips to the opaque parts of a picture. No `BoxClip` may be below it: its texture must come first in the batch. */
export class PictureClip implements PieceClip, ChildClip {
  readonly #frame: SpriteFrame
  readonly #picture: Picture
  /**
   * Adds the mask's texture to the batch. Its triangle has no area, but it can't be left out: for a batch without
   * indices PixiJS draws the whole buffer.
   */
  readonly #carrier: Piece
  readonly #matrix = new Matrix()
  readonly #box = new Matrix()

  constructor(
    private readonly view: View,
    readonly source: SpriteFrame,
    private readonly pictures: Pictures,
  ) {
    this.#frame = stencilOf(source, view.node)
    this.#carrier = new Piece(view, 1, new Uint16Array(3))
    this.#picture = pictures.acquire(this.#frame, 1, this.#onLoaded)
  }

  get kind(): number {
    return this.#picture.region ? 2 + this.#carrier._textureId : 0
  }

  isFor(source: SpriteFrame): boolean {
    const { width, height } = this.view.node
    return source === this.source && (!source.border || (width === this.#frame.width && height === this.#frame.height))
  }

  free(): void {
    this.pictures.release(this.#picture, this.#frame, 1, this.#onLoaded)
  }

  begin(renderer: Renderer, instructions: InstructionSet): void {
    const { region } = this.#picture
    if (!region) return
    this.#carrier.texture = region.page.texture
    renderer.renderPipes.batch.break(instructions)
    renderer.renderPipes.batch.addToBatch(this.#carrier, instructions)
  }

  end(): void {}

  prepare(): Matrix {
    const { region } = this.#picture
    if (!region) return Matrix.IDENTITY
    const { width, height, anchorX, anchorY } = this.view.node
    const { x, y, page } = region
    // Units per pixel of the region.
    const unitX = width / region.width
    const unitY = height / region.height
    this.#box.set(
      page.pixelWidth * unitX,
      0,
      0,
      page.pixelHeight * unitY,
      -width * anchorX - x * unitX,
      -height * (1 - anchorY) - y * unitY,
    )
    return this.#matrix.copyFrom(this.view.groupTransform).append(this.#box).invert()
  }

  readonly #onLoaded = (): void => this.view.restructure()
}

const stencils = new WeakMap<SpriteFrame, SpriteFrame[]>()

/** Returns the mask for a frame: the frame without its bleed. Masks are cached by frame and size. */
function stencilOf(source: SpriteFrame, node: Node): SpriteFrame {
  // A frame with borders is painted in the size of the node.
  const { width, height } = source.border ? node : source
  let known = stencils.get(source)
  if (!known) {
    known = []
    stencils.set(source, known)
  }
  let stencil = known.find(other => other.width === width && other.height === height)
  if (!stencil) {
    stencil = new SpriteFrame(source.path, width, height, source.pixels)
    known.push(stencil)
  }
  return stencil
}

interface BoxInstruction {
  renderPipeId: "boxClip"
  canBundle: false
  /** Null ends the innermost box. */
  view: View | null
}

/** Clips to the node's box. */
export class BoxClip implements ChildClip {
  readonly #begin: BoxInstruction
  readonly #end: BoxInstruction = { renderPipeId: "boxClip", canBundle: false, view: null }

  constructor(view: View) {
    this.#begin = { renderPipeId: "boxClip", canBundle: false, view }
  }

  begin(renderer: Renderer, instructions: InstructionSet): void {
    renderer.renderPipes.batch.break(instructions)
    instructions.add(this.#begin)
  }

  end(renderer: Renderer, instructions: InstructionSet): void {
    renderer.renderPipes.batch.break(instructions)
    instructions.add(this.#end)
  }
}

interface Rectangle {
  left: number
  top: number
  right: number
  bottom: number
}

/** The render pipe for `BoxClip`: sets the scissor rectangle. */
export class BoxClipPipe {
  static extension = { type: [ExtensionType.WebGLPipes], name: "boxClip" } as const
  readonly #stack: Rectangle[] = []
  readonly #matrix = new Matrix()

  constructor(private readonly renderer: WebGLRenderer) {}

  execute({ view }: BoxInstruction): void {
    if (view) this.#stack.push(within(this.#boxOf(view), this.#stack.at(-1)))
    else this.#stack.pop()
    this.#apply()
  }

  destroy(): void {}

  /** The box in pixels of the render target. For a rotated box this is its bounding rectangle. */
  #boxOf(view: View): Rectangle {
    const { width, height, anchorX, anchorY } = view.node
    const { worldTransformMatrix } = this.renderer.globalUniforms.globalUniformData
    const { a, b, c, d, tx, ty } = this.#matrix.appendFrom(view.groupTransform, worldTransformMatrix)
    const x0 = -width * anchorX
    const y0 = -height * (1 - anchorY)
    const left = Math.min(a * x0, a * (x0 + width)) + Math.min(c * y0, c * (y0 + height)) + tx
    const top = Math.min(b * x0, b * (x0 + width)) + Math.min(d * y0, d * (y0 + height)) + ty
    return {
      left: Math.round(left),
      top: Math.round(top),
      right: Math.round(left + Math.abs(a * width) + Math.abs(c * height)),
      bottom: Math.round(top + Math.abs(b * width) + Math.abs(d * height)),
    }
  }

  #apply(): void {
    const { gl, renderTarget } = this.renderer
    const box = this.#stack.at(-1)
    if (!box) {
      gl.disable(gl.SCISSOR_TEST)
      return
    }
    const target = renderTarget.renderTarget
    gl.enable(gl.SCISSOR_TEST)
    gl.scissor(
      box.left,
      target.isRoot ? target.pixelHeight - box.bottom : box.top,
      box.right - box.left,
      box.bottom - box.top,
    )
  }
}

function within(box: Rectangle, outer: Rectangle | undefined): Rectangle {
  if (!outer) return box
  const left = Math.max(box.left, outer.left)
  const top = Math.max(box.top, outer.top)
  return {
    left,
    top,
    right: Math.max(Math.min(box.right, outer.right), left),
    bottom: Math.max(Math.min(box.bottom, outer.bottom), top),
  }
}
