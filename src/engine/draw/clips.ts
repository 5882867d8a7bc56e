import { ExtensionType, type InstructionSet, Matrix, type Renderer, type WebGLRenderer } from "pixi.js"
import type { View } from "./View"

/** Limits where a view's children are seen. */
export interface ChildClip {
  begin(renderer: Renderer, instructions: InstructionSet): void
  end(renderer: Renderer, instructions: InstructionSet): void
}

/** An ellipse in its view's box; the batcher asks where a corner lies in it. */
export class EllipseClip {
  readonly #matrix = new Matrix()
  readonly #box = new Matrix()

  constructor(readonly view: View) {}

  /** Leads from the group's space into one where the ellipse is the unit circle. */
  prepare(): Matrix {
    const { width, height, anchorX, anchorY } = this.view.node
    this.#box.set(width / 2, 0, 0, height / 2, width * (0.5 - anchorX), height * (anchorY - 0.5))
    return this.#matrix.copyFrom(this.view.groupTransform).append(this.#box).invert()
  }
}

interface BoxInstruction {
  renderPipeId: "boxClip"
  canBundle: false
  /** Null ends the innermost box. */
  view: View | null
}

/** Cuts off at the edges of the node's box. */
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

  /** In the target's pixels. A turned box cuts along the rectangle around it. */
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
