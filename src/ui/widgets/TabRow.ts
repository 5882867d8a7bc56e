import { Label } from "../../engine/components/Label"
import type { Node } from "../../engine/Node"
import { quickTaps } from "../../engine/quickTaps"
import type { BaseView } from "../view/BaseView"
import { need } from "../view/need"

/**
 * The tabs of a view that shows the pages itself. The path of a tab's node is `path` followed by the tab: with
 * "tabs/tab" and [1, 2], `tabs/tab1` and `tabs/tab2`. Each node has the kit's children `normal` and `selected`.
 */
export class TabRow<Tab extends string | number = number> {
  /** The selected tab; at first the first one. */
  current!: Tab
  readonly #nodes: ReadonlyMap<Tab, Node>

  /** `onTap` runs for taps on other tabs and can call `choose`. `onAgain` runs for taps on the selected tab. */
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

  /** Selects a tab. An unknown one deselects all. */
  choose(tab: Tab): void {
    this.current = tab
    for (const [other, node] of this.#nodes) {
      const isSelected = other === tab
      const [normal, selected] = [node.find("normal"), node.find("selected")]
      if (normal) normal.active = !isSelected
      if (selected) selected.active = isSelected
      // A quick second tap on a tab doesn't run onAgain.
      quickTaps.setSubject(node, isSelected)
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

  /** Returns the node of a tab. */
  node(tab: Tab): Node {
    return this.#nodes.get(tab)!
  }
}
