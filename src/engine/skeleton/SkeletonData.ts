/*
 * Turns a parsed skeleton file into tables addressed by index. Bone names become indexes and the
 * setup pose becomes flat number arrays, while raw skin and animation entries stay untouched until
 * a lookup by name needs them. An attachment lookup passes from a slot index and a name to a
 * `Skin`, which reads the raw entry, finds its picture and builds a region or a mesh. Lookups that
 * fail are cached as well, so repeating one neither searches nor logs again.
 */
import { getOrAdd } from "../../base/getOrAdd"
import { printLogErr } from "../../base/log"
import type { SkeletonAsset } from "../assets/Asset"
import { Animation, Part } from "./Animation"
import { type Attachment, colorOf, meshAttachment, regionAttachment } from "./Attachment"
import type { SkeletonFile, SkinEntry } from "./SkeletonFile"

interface SlotData {
  name: string
  bone: number
  attachment: string | null
  glow: boolean
}

/**
 * Weak keys let the data go once its asset is no longer referenced. Another asset object gets its
 * own data, even for the same path.
 */
const known = new WeakMap<SkeletonAsset, SkeletonData>()

/** The data of a skeleton file, shared by all its instances. Animations and attachments are created on first use. */
export class SkeletonData {
  readonly bones: readonly { name: string; parent: number }[]
  readonly slots: readonly SlotData[]
  /** The setup pose: `Part.Count` numbers per bone, relative to its parent. */
  readonly rest: Float32Array
  /** The animated values without any animation, see `Part`. */
  readonly noAnimation: Float32Array
  /** The radius around the origin that contains the skeleton. */
  readonly radius: number
  readonly #file: SkeletonFile
  readonly #skins = new Map<string, Skin>()
  readonly #paths = new Map<string, number>()
  readonly #animations = new Map<string, Animation | null>()

  private constructor(readonly asset: SkeletonAsset) {
    const file = asset.data as SkeletonFile
    this.#file = file
    const boneIndex = new Map(file.bones.map(({ name }, i) => [name, i]))
    // A root gets parent -1. The file's order is kept, since `SkeletonInstance` computes matrices
    // in one pass and needs a parent's matrix before its children's.
    this.bones = file.bones.map(({ name, parent }) => ({ name, parent: parent ? boneIndex.get(parent)! : -1 }))
    this.slots = (file.slots ?? []).map(({ name, bone, attachment, blend }) => ({
      name,
      bone: boneIndex.get(bone)!,
      attachment: attachment ?? null,
      glow: blend === "additive" || blend === "screen",
    }))
    // The order of these seven values must match `Part`, because the arrays are indexed by it.
    const resting = file.bones.flatMap(
      ({ x = 0, y = 0, rotation = 0, scaleX = 1, scaleY = 1, shearX = 0, shearY = 0 }) => [
        x,
        y,
        rotation,
        scaleX,
        scaleY,
        shearX,
        shearY,
      ],
    )
    this.rest = new Float32Array(resting)
    // Four factors from 0 to 1 per slot, lowest byte first. They follow the bone values, so slot 2
    // of a skeleton with 10 bones starts at 10 * 7 + 2 * 4 = 78.
    const colors = (file.slots ?? []).flatMap(({ color }) => {
      const value = colorOf(color)
      return [0, 8, 16, 24].map(shift => ((value >>> shift) & 255) / 255)
    })
    // Animated scales are multiplied with the setup pose and the other bone values are added,
    // hence 1 and 0 as neutral values.
    this.noAnimation = new Float32Array([...resting.map((_, i) => (isScale(i % Part.Count) ? 1 : 0)), ...colors])
    const { x = 0, y = 0, width = 0, height = 0 } = file.skeleton ?? {}
    // The distance to the farthest corner of the bounds: x -30, y 0, width 60 and height 40 give
    // hypot(30, 40) = 50. Without bounds the result is 0 and 500 is used.
    this.radius =
      Math.hypot(Math.max(Math.abs(x), Math.abs(x + width)), Math.max(Math.abs(y), Math.abs(y + height))) || 500
    for (const skin of file.skins ?? []) this.#skins.set(skin.name, new Skin(skin, this))
  }

  static of(asset: SkeletonAsset): SkeletonData {
    return getOrAdd(known, asset, () => new SkeletonData(asset))
  }

  /** The index of a bone by its path, such as "root/chest/hand", or -1. */
  boneAt(path: string): number {
    let bone = this.#paths.get(path)
    if (bone === undefined) {
      // Starting at -1 makes the first name match only a root; after that, a bone must be a child
      // of the one just found.
      bone = -1
      for (const name of path.split("/")) {
        const parent = bone
        bone = this.bones.findIndex(bone => bone.name === name && bone.parent === parent)
        if (bone < 0) break
      }
      if (bone < 0) printLogErr(`${this.asset.path} has no bone ${path}`)
      this.#paths.set(path, bone)
    }
    return bone
  }

  slotIndex(name: string): number {
    return this.slots.findIndex(slot => slot.name === name)
  }

  skin(name: string): Skin | null {
    return this.#skins.get(name) ?? null
  }

  animation(name: string): Animation | null {
    let animation = this.#animations.get(name)
    if (animation === undefined) {
      const { animations = {} } = this.#file
      // `hasOwn` keeps names such as "toString" from finding inherited members. An empty name
      // skips the "*" entry and gives null without a log.
      const entry = Object.hasOwn(animations, name) ? animations[name] : name && animations["*"]
      animation = entry ? new Animation(name, entry, this.#file) : null
      if (!animation && name) printLogErr(`${this.asset.path} has no animation ${name}`)
      this.#animations.set(name, animation)
    }
    return animation
  }

  /** The attachment of a slot in the setup pose, and its bone's position, for use on another skeleton. */
  setupAttachment(slot: string): { attachment: Attachment | null; x: number; y: number } | null {
    // An unknown slot gives null, while a slot that is empty in the setup pose still gives a
    // position with a null attachment.
    const index = this.slotIndex(slot)
    if (index < 0) return null
    const { attachment, bone } = this.slots[index]!
    return {
      attachment: attachment ? (this.skin("default")?.find(index, attachment) ?? null) : null,
      x: this.rest[bone * Part.Count + Part.X]!,
      y: this.rest[bone * Part.Count + Part.Y]!,
    }
  }
}

function isScale(part: Part): boolean {
  return part === Part.ScaleX || part === Part.ScaleY
}

/** A skin: attachments by slot and name. */
export class Skin {
  readonly #found: Map<string, Attachment | null>[] = []

  constructor(
    private readonly entry: SkinEntry,
    private readonly data: SkeletonData,
  ) {}

  find(slot: number, name: string): Attachment | null {
    this.#found[slot] ??= new Map()
    let attachment = this.#found[slot].get(name)
    if (attachment === undefined) {
      attachment = this.#make(slot, name)
      this.#found[slot].set(name, attachment)
    }
    return attachment
  }

  #make(slot: number, name: string): Attachment | null {
    const entry = this.entryOf(slot, name)
    if (!entry) return null
    // The picture's name falls back to the attachment's own name, then to its key in the skin.
    const { type = "region", name: ownName = name, path = ownName, parent, skin } = entry
    if (!["region", "mesh", "linkedmesh"].includes(type)) return null
    const { asset } = this.data
    const frame = asset.picture(path)
    if (!frame) {
      printLogErr(`${asset.path} has no picture ${path}`)
      return null
    }
    if (type === "region") return regionAttachment(entry, frame)
    // A linked mesh keeps its own picture and takes only the geometry from the parent's raw entry
    // in the same slot. The other skin is looked up on first use, so the order of skins in the
    // file doesn't matter.
    const from = skin ? this.data.skin(skin) : this
    const shape = parent ? from?.entryOf(slot, parent) : entry
    return shape ? meshAttachment(entry, shape, frame) : null
  }

  entryOf(slot: number, name: string) {
    return this.entry.attachments?.[this.data.slots[slot]!.name]?.[name]
  }
}
