import { EditBox } from "../../engine/components/EditBox"
import { NodeEvent } from "../../engine/Node"
import type { BaseView } from "../view/BaseView"

/** The default maximum. */
const DEFAULT_MAX = 999_999

/** Controls the kit's `Stepper`, with which players choose a quantity. */
export class Quantity {
  value = 1
  /** The amount that the two large buttons add and subtract. */
  step = 10
  #max = DEFAULT_MAX
  readonly #box: EditBox

  /**
   * `onChange` runs each time the value is set. Typing sets it when the input ends, or with `lazy` false at every
   * change. `root` is the path of the node that contains the stepper's nodes.
   */
  constructor(
    view: BaseView,
    private readonly onChange: (value: number) => void,
    { lazy = true, root = "" } = {},
  ) {
    const at = root && `${root}/`
    this.#box = view.need(`${at}EditBox`, EditBox)
    view.addComponentCallbackListener(this.#box.node, NodeEvent.EditEnded, () => this.#read())
    if (!lazy) view.addComponentCallbackListener(this.#box.node, NodeEvent.EditChanged, () => this.#read())
    view.onClick(`${at}btnAdd`, () => this.set(this.value + 1))
    view.onClick(`${at}btnMinus`, () => this.set(this.value - 1))
    view.onClick(`${at}btnAddTen`, () => this.set(this.value + this.step))
    view.onClick(`${at}btnMinusTen`, () => this.set(this.value - this.step))
  }

  /** Sets the maximum and the initial value. With a maximum of 0 the value is 0. */
  begin(max = DEFAULT_MAX, value = 1): void {
    this.#max = max
    this.set(value)
  }

  #read(): void {
    // Asian keyboards can type wide digits.
    const typed = Number(this.#box.text.normalize("NFKC"))
    this.set(typed > 1 ? Math.floor(typed) : 1)
  }

  set(value: number): void {
    this.value = Math.min(this.#max, Math.max(value, 1))
    this.#box.text = String(this.value)
    this.onChange(this.value)
  }
}
