import type { Attachment } from "./Attachment"
import { Bone } from "./Bone"
import type { SkeletonInstance } from "./SkeletonInstance"

/** A slot of one skeleton, which shows an attachment. */
export class Slot {
  constructor(
    private readonly instance: SkeletonInstance,
    private readonly index: number,
    private readonly changed: () => void,
  ) {}

  get bone(): Bone {
    return new Bone(this.instance, this.instance.data.slots[this.index]!.bone, this.changed)
  }

  get attachment(): Attachment | null {
    return this.instance.attachmentOf(this.index)
  }

  /** Overrides the animations until `setSlotsToSetupPose` or `setSkin` is called. Null hides the slot. */
  set attachment(value: Attachment | null) {
    this.instance.overrides[this.index] = value
    this.instance.updateSlots()
    this.changed()
  }
}
