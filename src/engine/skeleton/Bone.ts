import { Part } from "./Animation"
import type { SkeletonInstance } from "./SkeletonInstance"

/** A bone of one skeleton, in its setup pose relative to its parent. Animations are added to it. */
export class Bone {
  constructor(
    private readonly instance: SkeletonInstance,
    private readonly index: number,
    private readonly moved: () => void,
  ) {}

  get name(): string {
    return this.instance.data.bones[this.index]!.name
  }

  get parent(): Bone | null {
    const { parent } = this.instance.data.bones[this.index]!
    return parent < 0 ? null : new Bone(this.instance, parent, this.moved)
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
    return this.instance.rest[this.index * Part.Count + part]!
  }

  #set(part: Part, value: number): void {
    this.instance.setRest(this.index * Part.Count + part, value)
    this.moved()
  }
}
