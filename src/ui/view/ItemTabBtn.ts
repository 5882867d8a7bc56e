import { Label } from "../../engine/components/Label"
import type { ScrollView } from "../../engine/components/ScrollView"
import { Sprite } from "../../engine/components/Sprite"
import type { Node } from "../../engine/Node"
import { RedPointType } from "../red/RedPointType"
import type { BaseTabView } from "./BaseTabView"
import { type PanelTab, PanelTabData } from "./PanelTabData"
import { PanelTabType } from "./PanelTabType"

/** A button of a tab strip: two looks, "normal" and "selected", and a red dot. */
export class ItemTabBtn {
  view!: BaseTabView
  node!: Node
  strip!: ScrollView
  selected = false
  type = PanelTabType.None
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

  /** Loads a picture into one of the looks; `state` 1 is the selected one. A scale leaves the title as it is. */
  refreshIcon(state: number, atlas: string, frame: string, scale?: number): void {
    const look = this.node.find(state === 1 ? "selected" : "normal")
    const sprite = look?.get(Sprite)
    if (!look || !sprite) return
    this.view.loadIcon(sprite, atlas, frame)
    if (!scale) return
    look.setScale(scale)
    const title = look.find("txtName")
    // Turned back where the screens are turned round, and so it stays.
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

  /** The path of its dot, which it shows from the first time on. */
  #shownRedPath(): string {
    if (this.redPointPath) return this.redPointPath
    const { view, node, data } = this
    this.redPointPath = this.#redPath
    const parent = (this.redOnNormal && node.find("normal")) || node
    const position = data.redPos ?? { x: node.width / 2, y: node.height / 2 }
    view.addRedPoint(this.redPointPath, parent, position, data.redType ?? RedPointType.NumDot, data.redScale)
    return this.redPointPath
  }
}
