import { Label } from "../../engine/components/Label"
import type { ScrollView } from "../../engine/components/ScrollView"
import { Sprite } from "../../engine/components/Sprite"
import type { Node } from "../../engine/Node"
import { RedPointType } from "../red/RedPointType"
import type { BaseTabView } from "./BaseTabView"
import { type PanelTab, PanelTabData } from "./PanelTabData"
import { PanelTabType } from "./PanelTabType"

/** A button of a tab strip. It shows its child "normal" or "selected", and a red dot. */
export class ItemTabBtn {
  view!: BaseTabView
  node!: Node
  strip!: ScrollView
  selected = false
  type = PanelTabType.None
  /** Position in the strip, from 1. */
  index = 0
  data!: PanelTab
  redPointPath = ""
  /** Attaches the red dot to the child "normal", so that it is hidden while the tab is selected. */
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
    this.data = PanelTabData[type]!
    this.place(index)
    this.setText(this.data)
    const count = this.view.getRedPointData(type)
    if (count) this.setRedPoint(count)
    else if (ISN("RedPointMgr").has(this.#redPath)) this.#shownRedPath()
  }

  /** Moves the button to a position in the strip, from 1. */
  place(index: number): void {
    this.index = index
    this.node.siblingIndex = index - 1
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

  setRedPoint(count: number): void {
    ISN("RedPointMgr").changeValue(this.#shownRedPath(), count)
  }

  updateRed(): void {
    ISN("RedPointMgr").updateRed(this.#shownRedPath())
  }

  /** Loads the picture of "selected" (`state` 1) or "normal". `scale` doesn't change the size of the title. */
  refreshIcon(state: number, atlas: string, frame: string, scale?: number): void {
    const look = this.node.find(state === 1 ? "selected" : "normal")
    const sprite = look?.get(Sprite)
    if (!look || !sprite) return
    this.view.loadIcon(sprite, atlas, frame)
    if (!scale) return
    look.setScale(scale)
    const title = look.find("txtName")
    // In mirrored screens the title is mirrored back, and must remain so.
    title?.setScale(Math.sign(title.scaleX) / scale, 1 / scale)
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

  get #redPath(): string {
    return this.data.redPointPath || `${this.view.name}/tab-${this.type}`
  }

  /** Creates the red dot at the first call. Returns its path. */
  #shownRedPath(): string {
    if (this.redPointPath) return this.redPointPath
    const { view, node, data } = this
    this.redPointPath = this.#redPath
    const parent = (this.redOnNormal && node.find("normal")) || node
    const { x, y } = data.redPos ?? { x: node.width / 2, y: node.height / 2 }
    // `redPos` is the corner of narrow tabs.
    const position = { x: Math.max(x, node.width / 2 - 9), y }
    view.addRedPoint(this.redPointPath, parent, position, data.redType ?? RedPointType.NumDot, data.redScale)
    return this.redPointPath
  }
}
