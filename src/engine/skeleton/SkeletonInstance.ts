import { Part } from "./Animation"
import type { Attachment } from "./Attachment"
import type { Pose, PosedSlot } from "./Pose"
import type { SkeletonData, Skin } from "./SkeletonData"
import type { Track } from "./Track"

/** Shared by all instances, so that a component that gets another instance also sees another version. */
let versions = 0

/** The state of one skeleton instance: its bone transforms and slot attachments. */
export class SkeletonInstance implements Pose {
  version = 0
  white = false
  readonly slots: PosedSlot[] = []
  vertices = new Float32Array(0)
  /** The setup pose of the bones, to which animations are relative. */
  readonly rest: Float32Array
  /** The bones' transforms in the node's space, six numbers each: a, b, c, d, x, y. */
  readonly matrices: Float32Array
  /** Attachments set by code, by slot. Null hides the slot, undefined leaves it to the animation. */
  readonly overrides: (Attachment | null | undefined)[] = []
  /** The animated values of the current pose, see `Part`. */
  readonly #values: Float32Array
  /** The animated values from which `matrices` were computed. */
  readonly #shownValues: Float32Array
  /** The values from which the current animation is mixed in. */
  readonly #savedValues: Float32Array
  readonly #names: (string | null)[]
  #shownNames: (string | null)[] = []
  #order: readonly number[] | null = null
  #skins: readonly Skin[] = []
  /** The visible attachments, in the order of `slots`. */
  readonly #shown: { slot: number; attachment: Attachment }[] = []
  #areSlotsCurrent = false
  #areBonesCurrent = false

  constructor(readonly data: SkeletonData) {
    this.rest = data.rest.slice()
    this.matrices = new Float32Array(data.bones.length * 6)
    this.#values = data.noAnimation.slice()
    this.#shownValues = data.noAnimation.slice()
    this.#savedValues = data.noAnimation.slice()
    this.#names = data.slots.map(({ attachment }) => attachment)
    this.setSkins([])
  }

  /** Sets the skins. Later ones override earlier ones, and all override the default skin. */
  setSkins(skins: readonly Skin[]): void {
    const base = this.data.skin("default")
    this.#skins = base && !skins.includes(base) ? [base, ...skins] : skins
    this.#areSlotsCurrent = false
  }

  /** Changes a value of the setup pose. `index` is that of the animated value. */
  setRest(index: number, value: number): void {
    this.rest[index] = value
    this.#areBonesCurrent = false
  }

  /** Call this after changing `overrides`. */
  updateSlots(): void {
    this.#areSlotsCurrent = false
  }

  /** The current attachment of a slot. */
  attachmentOf(slot: number): Attachment | null {
    const override = this.overrides[slot]
    return override === undefined ? this.#find(slot, this.#names[slot]!) : override
  }

  /** Saves the current pose, to mix the next animation in from there. */
  savePose(): void {
    this.#savedValues.set(this.#values)
    // Removes full turns, to rotate the shorter way.
    for (let i = Part.Rotation; i < this.rest.length; i += Part.Count)
      this.#savedValues[i] = this.#savedValues[i]! - Math.round(this.#savedValues[i]! / 360) * 360
  }

  /**
   * Applies the tracks to the bones. `share` is the new pose's weight against the one saved by `savePose`, 0 to 1.
   * Returns whether the skeleton looks different from before.
   */
  animate(tracks: readonly (Track | null)[], share: number): boolean {
    const values = this.#values
    values.set(this.data.noAnimation)
    for (let i = 0; i < this.#names.length; i++) this.#names[i] = this.data.slots[i]!.attachment
    let order: readonly number[] | null = null
    for (let i = 0; i < tracks.length; i++) {
      const track = tracks[i]
      if (!track) continue
      const { animation, time } = track
      animation.apply(values, time)
      animation.applyAttachments(this.#names, time)
      order = animation.orderAt(time) ?? order
    }
    if (order !== this.#order) {
      this.#order = order
      this.#areSlotsCurrent = false
    }
    if (share < 1)
      for (let i = 0; i < values.length; i++)
        values[i] = this.#savedValues[i]! + (values[i]! - this.#savedValues[i]!) * share
    for (let i = 0; this.#areSlotsCurrent && i < this.#names.length; i++)
      if (this.#names[i] !== this.#shownNames[i]) this.#areSlotsCurrent = false
    if (this.#areBonesCurrent && isSame(values, this.#shownValues)) return !this.#areSlotsCurrent
    this.#shownValues.set(values)
    this.#updateMatrices()
    this.#areBonesCurrent = true
    return true
  }

  /** Updates the vertices and colours of the slots. `tint` is 0xRRGGBB. */
  updateVertices(tint: number): void {
    if (!this.#areSlotsCurrent) this.#collectSlots()
    const colors = this.rest.length
    const values = this.#values
    const red = tint >> 16
    const green = (tint >> 8) & 255
    const blue = tint & 255
    let corner = 0
    for (let i = 0; i < this.#shown.length; i++) {
      const { slot, attachment } = this.#shown[i]!
      attachment.pose(this.matrices, this.data.slots[slot]!.bone, this.vertices, corner)
      corner += attachment.uvs.length
      const { color } = attachment
      const at = colors + slot * 4
      this.slots[i]!.color =
        ((((color >>> 24) * values[at + 3]! + 0.5) << 24) |
          (((((color >> 16) & 255) * blue * values[at + 2]!) / 255 + 0.5) << 16) |
          (((((color >> 8) & 255) * green * values[at + 1]!) / 255 + 0.5) << 8) |
          (((color & 255) * red * values[at]!) / 255 + 0.5)) >>>
        0
    }
  }

  #updateMatrices(): void {
    const { rest, matrices } = this
    const values = this.#values
    const { bones } = this.data
    for (let bone = 0; bone < bones.length; bone++) {
      const at = bone * Part.Count
      const x = rest[at]! + values[at]!
      const y = rest[at + 1]! + values[at + 1]!
      const angle = (rest[at + 2]! + values[at + 2]!) * toRadians
      const scaleX = rest[at + 3]! * values[at + 3]!
      const scaleY = rest[at + 4]! * values[at + 4]!
      const shearX = (rest[at + 5]! + values[at + 5]!) * toRadians
      const shearY = (rest[at + 6]! + values[at + 6]!) * toRadians
      let cos = Math.cos(angle + shearX)
      let sin = Math.sin(angle + shearX)
      const a = cos * scaleX
      const c = sin * scaleX
      if (shearX !== shearY) {
        cos = Math.cos(angle + shearY)
        sin = Math.sin(angle + shearY)
      }
      const b = -sin * scaleY
      const d = cos * scaleY
      const to = bone * 6
      const parent = bones[bone]!.parent * 6
      if (parent < 0) {
        matrices[to] = a
        matrices[to + 1] = b
        matrices[to + 2] = c
        matrices[to + 3] = d
        matrices[to + 4] = x
        matrices[to + 5] = y
        continue
      }
      const pa = matrices[parent]!
      const pb = matrices[parent + 1]!
      const pc = matrices[parent + 2]!
      const pd = matrices[parent + 3]!
      matrices[to] = pa * a + pb * c
      matrices[to + 1] = pa * b + pb * d
      matrices[to + 2] = pc * a + pd * c
      matrices[to + 3] = pc * b + pd * d
      matrices[to + 4] = pa * x + pb * y + matrices[parent + 4]!
      matrices[to + 5] = pc * x + pd * y + matrices[parent + 5]!
    }
  }

  /** Collects the visible attachments, from back to front. */
  #collectSlots(): void {
    const { slots, data } = this
    this.#areSlotsCurrent = true
    this.#shownNames = [...this.#names]
    this.#shown.length = 0
    let corners = 0
    for (let i = 0; i < data.slots.length; i++) {
      const slot = this.#order?.[i] ?? i
      const attachment = this.attachmentOf(slot)
      if (!attachment) continue
      const { frame, uvs, triangles, color } = attachment
      slots[this.#shown.length] = { frame, uvs, triangles, color, glow: data.slots[slot]!.glow }
      this.#shown.push({ slot, attachment })
      corners += uvs.length
    }
    slots.length = this.#shown.length
    if (this.vertices.length < corners) this.vertices = new Float32Array(corners)
    this.version = ++versions
  }

  #find(slot: number, name: string | null): Attachment | null {
    if (!name) return null
    for (let i = this.#skins.length - 1; i >= 0; i--) {
      const attachment = this.#skins[i]!.find(slot, name)
      if (attachment) return attachment
    }
    return null
  }
}

const toRadians = Math.PI / 180

function isSame(one: Float32Array, other: Float32Array): boolean {
  for (let i = 0; i < one.length; i++) if (one[i] !== other[i]) return false
  return true
}
