import { Label } from "../../engine/Label"
import type { Node } from "../../engine/Node"
import type { ScrollView } from "../../engine/ScrollView"
import type { BaseTabView } from "./BaseTabView"
import { type PanelTab, PanelTabData } from "./PanelTabData"
import type { PanelTabType } from "./PanelTabType"

/** A button of a tab strip: two looks, "normal" and "selected", and a red dot. */
export class ItemTabBtn {
  view!: BaseTabView
  node!: Node
  strip!: ScrollView
  selected = false
  type = 0 as PanelTabType
  /** Its place in the strip, from 1. */
  index = 0
  data!: PanelTab
  redPointPath = ""
  /** Hangs the dot on the "normal" look, so that it goes with it. */
  redOnNormal = false

  init(view: BaseTabView, node: Node, strip: ScrollView): void {
    this.view = view
    this.node = node
    this.strip = strip
    this.setSelected(false)
    view.onClick(node, () => this.onClick())
  }

  setData(type: PanelTabType, index: number): void {
    this.type = type
    this.index = index
    this.data = PanelTabData[type]!
    this.node.siblingIndex = index - 1
    this.setText(this.data)
    const count = this.view.getRedPointData(type)
    if (count) this.setRedPoint(count)
  }

  setText({ name }: PanelTab): void {
    for (const look of ["normal", "selected"]) {
      const label = this.node.find(`${look}/txtName`)?.get(Label)
      if (label) label.text = GetLanguage(name)
    }
  }

  setSelected(on: boolean): void {
    this.selected = on
    const normal = this.node.find("normal")
    const selected = this.node.find("selected")
    if (normal) normal.active = !on
    if (selected) selected.active = on
  }

  show(): void {
    this.node.active = true
  }

  hide(): void {
    this.node.active = false
  }

  protected onClick(): void {
    const { openFuncId } = this.data
    if (openFuncId && !this.view.checkFunctionOpen(openFuncId)) return
    this.view.onTabSelected(this.type, this.index)
  }
}
