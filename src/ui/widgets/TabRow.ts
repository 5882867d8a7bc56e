import { Label } from "../../engine/components/Label"
import type { Node } from "../../engine/Node"
import type { BaseView } from "../view/BaseView"
import { need } from "../view/need"

/**
 * The tabs of a screen that shows its pages itself. Their paths begin alike and end with what each is called: with
 * "tabs/tab" and 1, 2 they are `tabs/tab1` and `tabs/tab2`. Each has the kit's nodes `normal` and `selected`.
 */
export class TabRow<Tab extends string | number = number> {
  /** The open tab: the first until another is chosen. */
  current!: Tab
  readonly #nodes: ReadonlyMap<Tab, Node>

  /** A tap on another tab is told to `onTap`, which may `choose` it. One on the open tab does nothing without `onAgain`. */
  constructor(
    view: BaseView,
    path: string,
    tabs: Iterable<Tab>,
    onTap: (tab: Tab) => void,
    onAgain?: (tab: Tab) => void,
  ) {
    this.#nodes = new Map(Array.from(tabs, tab => [tab, view.need(`${path}${tab}`)]))
    for (const [tab, node] of this.#nodes)
      view.onClick(node, () => (tab === this.current ? onAgain?.(tab) : onTap(tab)))
    this.choose([...this.#nodes.keys()][0]!)
  }

  /** Marks it as the open one. A name that no tab has leaves none open. */
  choose(tab: Tab): void {
    this.current = tab
    for (const [other, node] of this.#nodes) {
      const isOpen = other === tab
      const [normal, selected] = [node.find("normal"), node.find("selected")]
      if (normal) normal.active = !isOpen
      if (selected) selected.active = isOpen
    }
  }

  title(tab: Tab, text: string): void {
    const node = this.node(tab)
    for (const face of [node, ...node.children]) {
      const label = face.find("txtName")?.get(Label)
      if (label) label.text = text
    }
  }

  dot(tab: Tab, red: boolean): void {
    need(this.node(tab), "red").active = red
  }

  /** To hide it, or to hang something on it. */
  node(tab: Tab): Node {
    return this.#nodes.get(tab)!
  }
}
