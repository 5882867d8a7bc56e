import type { SpriteFrame } from "../assets/Asset"
import type { AttachmentEntry } from "./SkeletonFile"

/** A picture attached to one bone, or a mesh attached to several. It can be used in slots of other skeletons. */
export class Attachment {
  constructor(
    readonly frame: SpriteFrame,
    readonly uvs: Float32Array,
    readonly triangles: Uint16Array,
    /** x and y of each vertex, relative to the slot's bone; with `bones`: x, y and weight for each of its bones. */
    private readonly places: Float32Array,
    /** For each vertex the number of its bones, then their indices. Null if only the slot's bone moves them. */
    private readonly bones: Uint16Array | null,
    readonly color: number,
  ) {}

  /** Writes the transformed vertices into `out`. `matrices` has six numbers per bone. */
  pose(matrices: Float32Array, bone: number, out: Float32Array, at: number): void {
    const { places, bones } = this
    if (bones) {
      for (let i = 0, from = 0; i < bones.length; at += 2) {
        let x = 0
        let y = 0
        for (const end = i + 1 + bones[i++]!; i < end; i++, from += 3) {
          const m = bones[i]! * 6
          const weight = places[from + 2]!
          x += (matrices[m]! * places[from]! + matrices[m + 1]! * places[from + 1]! + matrices[m + 4]!) * weight
          y += (matrices[m + 2]! * places[from]! + matrices[m + 3]! * places[from + 1]! + matrices[m + 5]!) * weight
        }
        out[at] = x
        out[at + 1] = y
      }
      return
    }
    const m = bone * 6
    const a = matrices[m]!
    const b = matrices[m + 1]!
    const c = matrices[m + 2]!
    const d = matrices[m + 3]!
    const x = matrices[m + 4]!
    const y = matrices[m + 5]!
    for (let i = 0; i < places.length; i += 2) {
      out[at + i] = a * places[i]! + b * places[i + 1]! + x
      out[at + i + 1] = c * places[i]! + d * places[i + 1]! + y
    }
  }
}

const quad = new Uint16Array([0, 1, 2, 0, 2, 3])

/** Creates a rectangular attachment, including the picture's bleed. */
export function regionAttachment(entry: AttachmentEntry, frame: SpriteFrame): Attachment {
  const { x = 0, y = 0, rotation = 0, scaleX = 1, scaleY = 1, width = frame.width, height = frame.height } = entry
  const besideX = frame.bleed / frame.width
  const besideY = frame.bleed / frame.height
  const [left, right, top, bottom] = [-besideX, 1 + besideX, -besideY, 1 + besideY]
  const uvs = new Float32Array([left, top, right, top, right, bottom, left, bottom])
  const cos = Math.cos((rotation * Math.PI) / 180)
  const sin = Math.sin((rotation * Math.PI) / 180)
  const places = new Float32Array(8)
  for (let i = 0; i < 8; i += 2) {
    const cornerX = (uvs[i]! - 0.5) * width * scaleX
    const cornerY = (0.5 - uvs[i + 1]!) * height * scaleY
    places[i] = x + cornerX * cos - cornerY * sin
    places[i + 1] = y + cornerX * sin + cornerY * cos
  }
  return new Attachment(frame, uvs, quad, places, null, colorOf(entry.color))
}

/** Creates a mesh attachment. `shape` is the entry with the geometry: the same entry, or the one that it links to. */
export function meshAttachment(entry: AttachmentEntry, shape: AttachmentEntry, frame: SpriteFrame): Attachment {
  const uvs = new Float32Array(shape.uvs!)
  const triangles = new Uint16Array(shape.triangles!)
  const vertices = shape.vertices!
  const color = colorOf(entry.color)
  if (vertices.length === uvs.length)
    return new Attachment(frame, uvs, triangles, new Float32Array(vertices), null, color)
  const bones: number[] = []
  const places: number[] = []
  for (let i = 0; i < vertices.length; ) {
    const count = vertices[i++]!
    bones.push(count)
    for (let end = i + count * 4; i < end; i += 4) {
      bones.push(vertices[i]!)
      places.push(vertices[i + 1]!, vertices[i + 2]!, vertices[i + 3]!)
    }
  }
  return new Attachment(frame, uvs, triangles, new Float32Array(places), new Uint16Array(bones), color)
}

/** Converts "rrggbb" or "rrggbbaa" to 0xAABBGGRR. */
export function colorOf(text = "ffffffff"): number {
  const part = (at: number) => Number.parseInt(text.slice(at, at + 2) || "ff", 16)
  return (part(0) | (part(2) << 8) | (part(4) << 16) | (part(6) << 24)) >>> 0
}
