import { EditBox } from "../../engine/components/EditBox"
import { NodeEvent } from "../../engine/Node"
import type { BaseView } from "../view/BaseView"

/** The most of anything that has no limit of its own. */
const MOST = 999_999

/** The buttons and the field of the kit's `Stepper`, by which a dialog asks how many. */
export class Quantity {
  value = 1
  /** What the two large buttons add and take. */
  step = 10
  #most = MOST
  readonly #box: EditBox

  /**
   * `onChange` is told each time the number was set anew: when typing ends, and unless it is `lazy` as it is typed. The
   * stepper lies below the node of the path `root`.
   */
  constructor(
    view: BaseView,
    private readonly onChange: (value: number) => void,
    { lazy = true, root = "" } = {},
  ) {
    const at = root && `${root}/`
    this.#box = view.need(`${at}EditBox`, EditBox)
    view.addComponentCallbackListener(this.#box.node, NodeEvent.EditEnded, () => this.#read())
    if (!lazy)
      view.addComponentCallbackListener(this.#box.node, NodeEvent.EditChanged, () => {
        // An empty field waits for another number.
        if (this.#box.text) this.#read()
      })
    view.onClick(`${at}btnAdd`, () => this.set(this.value + 1))
    view.onClick(`${at}btnMinus`, () => this.set(this.value - 1))
    view.onClick(`${at}btnAddTen`, () => this.set(this.value + this.step))
    view.onClick(`${at}btnMinusTen`, () => this.set(this.value - this.step))
  }

  /** Begins a new choice: from 1 on, or with nothing where `most` is 0. */
  begin(most = MOST, value = 1): void {
    this.#most = most
    this.set(value)
  }

  #read(): void {
    const typed = Number(this.#box.text)
    this.set(typed > 1 ? Math.floor(typed) : 1)
  }

  set(value: number): void {
    this.value = Math.min(this.#most, Math.max(value, 1))
    this.#box.text = String(this.value)
    this.onChange(this.value)
  }
}
