import type { Component } from "../../engine/Component"

declare global {
  var labelUpdate: LabelUpdate
}

type Update<T = Component> = (this: T) => void

/** A queue of deferrable label updates with a time budget per frame. */
export class LabelUpdate {
  readonly #waiting = new Map<Component, Update>()

  /** Queues an update. Replaces an earlier update of the same label, which keeps its position. */
  add<T extends Component>(label: T, update: Update<T>): void {
    this.#waiting.set(label, update as Update)
  }

  remove(label: Component): void {
    this.#waiting.delete(label)
  }

  update(): void {
    if (!this.#waiting.size) return
    ftime.beginFTime(ftime.UILabelUpdate)
    for (const [label, update] of this.#waiting) {
      if (ftime.checkPass(ftime.UILabelUpdate)) return
      this.#waiting.delete(label)
      update.call(label)
    }
  }

  clear(): void {
    this.#waiting.clear()
  }
}
