import { Part } from "./Animation"
import type { Attachment } from "./Attachment"
import type { Body } from "./Body"

/** A bone of one skeleton, in its setup pose relative to its parent. Animations are added to it. */
export class Bone {
  constructor(
    private readonly body: Body,
    private readonly index: number,
    private readonly moved: () => void,
  ) {}

  get name(): string {
    return this.body.data.bones[this.index]!.name
  }

  get parent(): Bone | null {
    const { parent } = this.body.data.bones[this.index]!
    return parent < 0 ? null : new Bone(this.body, parent, this.moved)
  }

  /** The names of the bones from the root to this one, as used by `Skeleton.addSocket`. */
  get path(): string {
    return this.parent ? `${this.parent.path}/${this.name}` : this.name
  }

  get x(): number {
    return this.#get(Part.X)
  }

  set x(value: number) {
    this.#set(Part.X, value)
  }

  get y(): number {
    return this.#get(Part.Y)
  }

  set y(value: number) {
    this.#set(Part.Y, value)
  }

  /** Degrees, counter-clockwise. */
  get rotation(): number {
    return this.#get(Part.Rotation)
  }

  set rotation(value: number) {
    this.#set(Part.Rotation, value)
  }

  #get(part: Part): number {
    return this.body.rest[this.index * Part.Count + part]!
  }

  #set(part: Part, value: number): void {
    this.body.rest[this.index * Part.Count + part] = value
    this.moved()
  }
}

/** A slot of one skeleton, which shows an attachment. */
export class Slot {
  constructor(
    private readonly body: Body,
    private readonly index: number,
    private readonly changed: () => void,
  ) {}

  get bone(): Bone {
    return new Bone(this.body, this.body.data.slots[this.index]!.bone, this.changed)
  }

  get attachment(): Attachment | null {
    return this.body.showing(this.index)
  }

  /** Overrides the animations until `setSlotsToSetupPose` or `setSkin` is called. Null hides the slot. */
  set attachment(value: Attachment | null) {
    this.body.worn[this.index] = value
    this.body.redress()
    this.changed()
  }
}
