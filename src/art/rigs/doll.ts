import { SkeletonAsset, type SpriteFrame } from "../../engine/assets/Asset"
import type { AnimationEntry, AttachmentEntry, SkeletonFile, SlotEntry } from "../../engine/skeleton/SkeletonFile"
import { type Box, boxOf, frameOf, type Piece } from "./cuts"

/**
 * The source of a generated figure: one drawing with the ground at the origin and y pointing down, as in a vector
 * program. Pieces rotate around joints.
 */
export interface Doll {
  /** Scale from the drawing to the scene. */
  size: number
  /** Joints by the name of their bone, parents first. */
  joints: Record<string, [parent: string, x: number, y: number]>
  /** From back to front. */
  slots: DollSlot[]
  /** Alternative pieces, by skin and slot. */
  skins?: Record<string, Record<string, Piece>>
  animations: Record<string, AnimationEntry>
  /** Pixels per unit of the drawing. The default suits figures that are shown large on a screen. */
  detail?: number
}

export interface DollSlot {
  name: string
  /** Default: the slot's name. */
  bone?: string
  piece?: Piece
  /** Additional pieces that animations can show in this slot, by name. */
  others?: Record<string, Piece>
  /** The left and right edges are attached to these bones, and the piece is stretched between them. */
  between?: readonly [left: string, right: string]
  /**
   * Degrees by which the edges attached to `between` lean clockwise, so that a piece that is pulled down keeps its
   * width.
   */
  slant?: number
  /** Visible only if an animation shows it. */
  hidden?: boolean
  glow?: boolean
  alpha?: number
  /** The piece is drawn upright from its joint, and then leans forward by this number of degrees. */
  lean?: number
  /** The pieces are drawn around the joint and scaled by this factor, so that equal slots share their pictures. */
  around?: number
}

/** How far animations move pieces beyond their rest position. */
const reach = 60

export function buildDoll(path: string, doll: Doll): SkeletonAsset {
  const { joints, slots, skins = {}, animations, size, detail = 1.5 } = doll
  const pictures = new Map<string, SpriteFrame>()

  const bones = Object.keys(joints)
  /** Returns the bounds of a piece in the slot's rest position. */
  const boxIn = (slot: DollSlot, piece: Piece): Box => {
    const box = boxOf(piece)
    const { around } = slot
    if (!around) return box
    const [, x, y] = joints[slot.bone ?? slot.name]!
    return {
      left: x + box.left * around,
      top: y + box.top * around,
      width: box.width * around,
      height: box.height * around,
    }
  }
  const attach = (slot: DollSlot, name: string, piece: Piece): AttachmentEntry => {
    const [, x, y] = joints[slot.bone ?? slot.name]!
    const { left, top, width, height } = boxIn(slot, piece)
    pictures.set(name, frameOf(piece, detail))
    if (slot.between) {
      const slant = ((slot.slant ?? 0) * Math.PI) / 180
      const corner = (side: 0 | 1, y: number) => {
        const above = (y - top - height / 2) * size
        return [1, bones.indexOf(slot.between![side]), above * Math.sin(slant), above * Math.cos(slant), 1]
      }
      return {
        type: "mesh",
        path: name,
        uvs: [0, 0, 1, 0, 1, 1, 0, 1],
        triangles: [0, 1, 2, 0, 2, 3],
        vertices: [...corner(0, top + height), ...corner(1, top + height), ...corner(1, top), ...corner(0, top)],
      }
    }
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
      Object.entries(pieces).map(([slot, piece]) => {
        const own = slots.find(({ name }) => name === slot)!
        const all = Object.entries({ own: piece, ...(name === "default" && own.others) })
        return [
          slot,
          Object.fromEntries(all.map(([look, piece]) => [look, attach(own, `${name}/${slot}/${look}`, piece)])),
        ]
      }),
    ),
  })

  const drawn = slots.filter(({ piece }) => piece)
  const boxes = drawn.map(slot => boxIn(slot, slot.piece!))
  const left = Math.min(...boxes.map(box => box.left))
  const top = Math.min(...boxes.map(box => box.top))
  const file: SkeletonFile = {
    skeleton: {
      x: left * size - reach,
      y: 0,
      width: (Math.max(...boxes.map(box => box.left + box.width)) - left) * size + 2 * reach,
      height: reach - top * size,
    },
    bones: Object.entries(joints).map(([name, [parent, x, y]]) => {
      const [, fromX, fromY] = joints[parent] ?? ["", 0, 0]
      return { name, ...(parent && { parent }), x: (x - fromX) * size, y: (fromY - y) * size }
    }),
    slots: slots.map(({ name, bone = name, hidden, glow, alpha = 1 }): SlotEntry => {
      const opacity = Math.round((hidden ? 0 : alpha) * 255)
      return {
        name,
        bone,
        attachment: "own",
        color: `ffffff${opacity.toString(16).padStart(2, "0")}`,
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
