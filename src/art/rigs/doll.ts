import { SkeletonAsset, type SpriteFrame } from "../../engine/Asset"
import type { AnimationEntry, AttachmentEntry, SkeletonFile, SlotEntry } from "../../engine/skeleton/SkeletonFile"
import { boxOf, frameOf, type Piece } from "./cuts"

/**
 * A figure as it is drawn: everything in one drawing with the ground at the origin and y downwards, as in a vector program.
 * Joints say where its pieces turn.
 */
export interface Doll {
  /** Units of the scene to one of the drawing. */
  size: number
  /** By bone, parents first: what it hangs on and where its joint is. */
  joints: Record<string, [parent: string, x: number, y: number]>
  /** From back to front. */
  slots: DollSlot[]
  /** Other pieces for slots, by skin and slot. */
  skins?: Record<string, Record<string, Piece>>
  animations: Record<string, AnimationEntry>
  /** Pixels to a unit of the drawing. */
  detail?: number
}

export interface DollSlot {
  name: string
  /** The slot's own name where none is given. */
  bone?: string
  piece?: Piece
  /** Only animations show it. */
  hidden?: boolean
  glow?: boolean
  /** Opacity. */
  alpha?: number
  /** The piece is drawn upright from its joint on, and leans forward by so many degrees. */
  lean?: number
}

export function buildDoll(path: string, doll: Doll): SkeletonAsset {
  const { joints, slots, skins = {}, animations, size, detail } = doll
  const pictures = new Map<string, SpriteFrame>()

  const attach = (slot: DollSlot, name: string, piece: Piece): AttachmentEntry => {
    const [, x, y] = joints[slot.bone ?? slot.name]!
    const { left, top, width, height } = boxOf(piece)
    pictures.set(name, frameOf(piece, detail))
    const box = { path: name, width: width * size, height: height * size }
    const across = (left + width / 2) * size
    const up = -(top + height / 2) * size
    const { lean } = slot
    if (lean === undefined) return { ...box, x: across - x * size, y: up + y * size }
    const [cos, sin] = [Math.cos((lean * Math.PI) / 180), Math.sin((lean * Math.PI) / 180)]
    return { ...box, x: across * cos + up * sin, y: up * cos - across * sin, rotation: -lean }
  }
  const skinOf = (name: string, pieces: Record<string, Piece>) => ({
    name,
    attachments: Object.fromEntries(
      Object.entries(pieces).map(([slot, piece]) => [
        slot,
        { own: attach(slots.find(({ name }) => name === slot)!, `${name}/${slot}`, piece) },
      ]),
    ),
  })

  const drawn = slots.filter(({ piece }) => piece)
  const boxes = drawn.map(({ piece }) => boxOf(piece!))
  const left = Math.min(...boxes.map(box => box.left))
  const top = Math.min(...boxes.map(box => box.top))
  const file: SkeletonFile = {
    skeleton: {
      x: left * size,
      y: 0,
      width: (Math.max(...boxes.map(box => box.left + box.width)) - left) * size,
      height: -top * size,
    },
    bones: Object.entries(joints).map(([name, [parent, x, y]]) => {
      const [, fromX, fromY] = joints[parent] ?? ["", 0, 0]
      return { name, ...(parent && { parent }), x: (x - fromX) * size, y: (fromY - y) * size }
    }),
    slots: slots.map(({ name, bone = name, hidden, glow, alpha = 1 }): SlotEntry => {
      const opacity = Math.round((hidden ? 0 : alpha) * 255)
      return {
        ...{ name, bone, attachment: "own", color: `ffffff${opacity.toString(16).padStart(2, "0")}` },
        ...(glow && { blend: "additive" }),
      }
    }),
    skins: [
      skinOf("default", Object.fromEntries(drawn.map(({ name, piece }) => [name, piece!]))),
      ...Object.entries(skins).map(([name, pieces]) => skinOf(name, pieces)),
    ],
    animations,
  }
  return new SkeletonAsset(path, file, name => pictures.get(name) ?? null)
}
