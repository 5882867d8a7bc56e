import { SkeletonAsset, type SpriteFrame } from "../../engine/assets/Asset"
import type { AnimationEntry, AttachmentEntry, SkeletonFile, SlotEntry } from "../../engine/skeleton/SkeletonFile"
import { type Box, boxOf, frameOf, type Piece } from "./cuts"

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
  /** Pixels to a unit of the drawing: enough for figures that stand large on a screen. */
  detail?: number
}

export interface DollSlot {
  name: string
  /** The slot's own name where none is given. */
  bone?: string
  piece?: Piece
  /** Further pieces that animations can show here, by name. */
  others?: Record<string, Piece>
  /** Its left and right edges hang on these bones, and it is stretched between them. */
  between?: readonly [left: string, right: string]
  /**
   * By how many degrees the edges named in `between` lean clockwise: what is pulled down between its bones stays as
   * wide as it is.
   */
  slant?: number
  /** Only animations show it. */
  hidden?: boolean
  glow?: boolean
  /** Opacity. */
  alpha?: number
  /** The piece is drawn upright from its joint on, and leans forward by so many degrees. */
  lean?: number
  /** Its pieces are drawn around the joint, and stand there in this size: slots that look alike share their pictures. */
  around?: number
}

/** How far animations carry pieces beyond where they rest. */
const reach = 60

export function buildDoll(path: string, doll: Doll): SkeletonAsset {
  const { joints, slots, skins = {}, animations, size, detail = 1.5 } = doll
  const pictures = new Map<string, SpriteFrame>()

  const bones = Object.keys(joints)
  /** What a piece covers where its slot rests. */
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
