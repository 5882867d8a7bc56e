import {
  type BatchableMeshElement,
  Batcher,
  type BatcherOptions,
  Buffer,
  BufferUsage,
  ExtensionType,
  Geometry,
  GlProgram,
  getBatchSamplersUniformGroup,
  type Matrix,
  Shader,
} from "pixi.js"
import type { Piece } from "./Piece"

/** 32-bit words per vertex: x, y, u, v, colour, texture and effects, position in the clip. */
const vertexSize = 7

/** Maximum textures per batch. Most pictures share a few pages, and more textures slow down the fragment shader. */
const maxBatchTextures = 8

/** The range of positions in clip space. Vertices further away are clamped to it. */
const clipReach = 8

/** Draws pieces with shared textures in one draw call, including grey, glowing and clipped ones. */
export class PieceBatcher extends Batcher {
  static extension = { type: [ExtensionType.Batcher], name: "pieces" } as const
  name = "pieces"
  geometry = new PieceGeometry()
  shader: Shader
  protected vertexSize = vertexSize

  constructor({ maxTextures, ...options }: BatcherOptions) {
    const atOnce = Math.min(maxTextures, maxBatchTextures)
    super({ ...options, maxTextures: atOnce })
    this.shader = pieceShader(atOnce)
  }

  /**
   * Writes the vertices of a piece. The sixth word of each vertex is read by the shader as two 16-bit numbers:
   * - `aEffect.x`: bits 0 and 1 hold the `ColorEffect`, the higher bits hold the clip mode (`PieceClip.kind`);
   * - `aEffect.y`: the number of the piece's texture in the batch.
   */
  packAttributes(element: BatchableMeshElement, floats: Float32Array, words: Uint32Array, at: number, texture: number) {
    const { positions, uvs, colors, view, color, effect, isYUp, snapDensity, attributeSize } = element as Piece
    const { a, b, c, d } = view.groupTransform
    let { tx, ty } = view.groupTransform
    if (snapDensity && !b && !c) {
      tx = Math.round(tx * snapDensity) / snapDensity
      ty = Math.round(ty * snapDensity) / snapDensity
    }
    const down = isYUp ? -1 : 1
    const { clip } = view
    const alpha = (view.groupAlpha * 255 + 0.5) | 0
    const shaded = multiplyAlpha(color, alpha)
    const word = (texture << 16) | effect | (clip ? clip.kind << 2 : 0)
    const end = attributeSize * 2
    for (let i = 0, to = at; i < end; i += 2, to += vertexSize) {
      const x = positions[i]!
      const y = positions[i + 1]! * down
      floats[to] = a * x + c * y + tx
      floats[to + 1] = b * x + d * y + ty
      floats[to + 2] = uvs[i]!
      floats[to + 3] = uvs[i + 1]!
      words[to + 4] = shaded
      words[to + 5] = word
      words[to + 6] = 0
    }
    if (colors)
      for (let i = 0; i < attributeSize; i++) words[at + i * vertexSize + 4] = multiplyAlpha(colors[i]!, alpha)
    if (clip) packClipPositions(clip.prepare(), floats, words, at, attributeSize)
  }

  packQuadAttributes(): void {}
}

/** Colour effects of a piece. */
export enum ColorEffect {
  Plain = 0,
  /** Silver-grey, for disabled controls. */
  Grey = 1,
  /** Additive blending. */
  Glow = 2,
  /** Nearly white, for units that are hit. */
  White = 3,
}

/** Multiplies the opacity of a colour, 0xAABBGGRR, by `alpha` / 255. */
function multiplyAlpha(color: number, alpha: number): number {
  if (alpha === 255) return color
  const own = ((color >>> 24) * alpha * 0x8081) >>> 23
  return ((color & 0xffffff) | (own << 24)) >>> 0
}

/** Writes each vertex's position in clip space. */
function packClipPositions(clip: Matrix, floats: Float32Array, words: Uint32Array, at: number, corners: number): void {
  for (let i = 0; i < corners; i++, at += vertexSize) {
    const x = floats[at]!
    const y = floats[at + 1]!
    const placeX = toShort(clip.a * x + clip.c * y + clip.tx)
    const placeY = toShort(clip.b * x + clip.d * y + clip.ty)
    words[at + 6] = (placeX & 0xffff) | (placeY << 16)
  }
}

function toShort(value: number): number {
  const part = value / clipReach
  return (part < -1 ? -1 : part > 1 ? 1 : part) * 32767
}

class PieceGeometry extends Geometry {
  constructor() {
    const buffer = new Buffer({
      data: new Float32Array(1),
      label: "pieces",
      usage: BufferUsage.VERTEX | BufferUsage.COPY_DST,
      shrinkToFit: false,
    })
    const indexBuffer = new Buffer({
      data: new Uint32Array(1),
      label: "piece corners",
      usage: BufferUsage.INDEX | BufferUsage.COPY_DST,
      shrinkToFit: false,
    })
    const stride = vertexSize * 4
    super({
      attributes: {
        aPosition: { buffer, format: "float32x2", stride, offset: 0 },
        aUV: { buffer, format: "float32x2", stride, offset: 8 },
        aColor: { buffer, format: "unorm8x4", stride, offset: 16 },
        aEffect: { buffer, format: "uint16x2", stride, offset: 20 },
        aClip: { buffer, format: "snorm16x2", stride, offset: 24 },
      },
      indexBuffer,
    })
  }
}

let shader: Shader | null = null

function pieceShader(maxTextures: number): Shader {
  shader ??= new Shader({
    glProgram: GlProgram.from({ name: "pieces", vertex, fragment: fragment(maxTextures) }),
    resources: { batchSamplers: getBatchSamplersUniformGroup(maxTextures) },
  })
  return shader
}

const vertex = `#version 300 es
in vec2 aPosition;
in vec2 aUV;
in vec4 aColor;
in vec2 aEffect;
in vec2 aClip;
uniform mat3 uProjectionMatrix;
uniform mat3 uWorldTransformMatrix;
uniform vec4 uWorldColorAlpha;
out vec2 vUV;
out vec4 vColor;
out vec4 vEffect;
out vec2 vClip;

void main() {
  gl_Position = vec4((uProjectionMatrix * uWorldTransformMatrix * vec3(aPosition, 1.0)).xy, 0.0, 1.0);
  vUV = aUV;
  vColor = vec4(aColor.rgb * aColor.a, aColor.a) * uWorldColorAlpha;
  // Texture number, low bit and high bit of the colour effect, clip mode.
  vEffect = vec4(aEffect.y, mod(aEffect.x, 2.0), mod(floor(aEffect.x / 2.0), 2.0), floor(aEffect.x / 4.0));
  vClip = aClip * ${clipReach}.0;
}`

const fragment = (maxTextures: number) => `#version 300 es
in vec2 vUV;
in vec4 vColor;
in vec4 vEffect;
in vec2 vClip;
uniform sampler2D uTextures[${maxTextures}];
out vec4 finalColor;

vec4 pick(float number, vec2 place) {
  vec4 color;
  ${Array.from({ length: maxTextures }, (_, i) => `${i < maxTextures - 1 ? `if (number < ${i}.5) ` : ""}color = texture(uTextures[${i}], place);`).join("\n  else ")}
  return color;
}

void main() {
  vec4 color = pick(vEffect.x, vUV) * vColor;
  // Both bits of the colour effect: white. Only the low bit: grey. Only the high bit: glow.
  float white = vEffect.y * vEffect.z;
  vec3 silver = vec3(0.7 * dot(color.rgb, vec3(0.3, 0.59, 0.11))) + vec3(0.28, 0.26, 0.3) * color.a;
  color.rgb = mix(color.rgb, silver, vEffect.y - white);
  color.rgb = mix(color.rgb, vec3(color.a), white * 0.8);
  // Clip mode 1: the edge of the unit circle, smoothed over one pixel. From 2: the alpha of texture "mode - 2".
  float away = length(vClip);
  float edge = clamp((1.0 - away) / max(fwidth(away), 0.0001) + 0.5, 0.0, 1.0);
  if (vEffect.w > 1.5) color *= pick(vEffect.w - 2.0, vClip).a;
  else if (vEffect.w > 0.5) color *= edge;
  // Colours are premultiplied, so an alpha of 0 adds the colour of a glowing piece to the background.
  color.a *= 1.0 - vEffect.z + white;
  finalColor = color;
}`
