import { printLogErr, printLogException } from "../../base/log"
import { ScrollView } from "../../engine/components/ScrollView"
import type { Node } from "../../engine/Node"
import { platform } from "../../engine/platform"
import { BaseView } from "./BaseView"
import { ItemTabBtn } from "./ItemTabBtn"
import type { OpenFunction } from "./OpenFunction"
import { PanelTabData } from "./PanelTabData"
import { PanelTabType } from "./PanelTabType"
import { UIViewState } from "./ViewDefine"

/**
 * A view with a strip of tabs. The panel of a tab is made when it is first chosen, and given up when it has been closed
 * for longer than its pool time.
 */
export abstract class BaseTabView extends BaseView {
  /** The first may be the tab to show. */
  declare openArgs: [tab?: PanelTabType, ...more: unknown[]] | undefined
  /** The tabs, in the order of the strip; set by the class. */
  tabTypes: PanelTabType[] = []
  protected defaultMaker: new () => ItemTabBtn = ItemTabBtn
  readonly tabPanel = new Map<PanelTabType, BaseView>()
  protected readonly btnList = new Map<PanelTabType, ItemTabBtn>()
  protected scrollTab: ScrollView | null = null
  protected nodeItemRender: Node | null = null
  curType = PanelTabType.None
  /** Without it no tab is chosen until somebody does. */
  protected choosesTab = true
  /** Shows tabs whose view is still to be built, too. */
  protected showsAllTabs = false
  /** Chosen with the next opening; 0: the first that shows. */
  openType = PanelTabType.None
  curPanel: BaseView | null = null
  #initTypes: PanelTabType[] = []
  readonly #redPoints = new Map<PanelTabType, number>()

  canShowType(_tab: PanelTabType): boolean {
    return true
  }

  /** The chosen tab may no longer be shown. */
  clearTab(): void {}

  checkFunctionOpen(_function: OpenFunction): boolean {
    return true
  }

  trySetDefaultOpenTab(): void {}

  /** At every opening, once the strip stands. */
  onAfterOpenTab(): void {}

  override onInit(): void {
    if (!this.tabTypes.length) {
      printLogErr(`${this.name}未初始化tab数据`)
      return
    }
    this.scrollTab = this.findChildComponent("tab/scrollTab", ScrollView)
    const template = this.scrollTab?.node.find("view/content")?.children[0]
    if (!template) {
      printLogErr(`${this.name}页签界面模板错误，请检查UI预设是否存在scrollTab`)
      return
    }
    this.nodeItemRender = template
    template.active = false
    this.#initTypes = [...this.tabTypes]
  }

  override onAfterOpen(): void {
    this.updateTabScroll()
    this.onAfterOpenTab()
  }

  override onBeforeClose(): void {
    this.curPanel?.setActive(false)
    this.btnList.get(this.curType)?.setSelected(false)
    this.curType = PanelTabType.None
    this.curPanel = null
  }

  /** As a panel of another tabbed view it keeps the values that it was given. */
  override setActive(on: boolean, ...args: unknown[]): void {
    super.setActive(on, args.length ? args[0] : this.openArgs)
  }

  override onUpdate(_dt: number): void {
    const now = platform.now()
    for (const [type, panel] of this.tabPanel) {
      const { state, poolTime, closeTime } = panel
      if (state !== UIViewState.Close || poolTime === -1 || now - closeTime <= poolTime) continue
      try {
        panel.destroy()
      } catch (error) {
        printLogException(error, `[ClearCloseView] view:${panel.name}`)
      }
      this.removeSubView(panel.name)
      this.tabPanel.delete(type)
      // One a frame is enough.
      return
    }
  }

  setIndex(type: PanelTabType): void {
    if (type === this.curType) return
    if (this.curType) {
      this.btnList.get(this.curType)?.setSelected(false)
      this.curPanel?.setActive(false)
    }
    this.curType = type
    this.btnList.get(type)?.setSelected(true)
    const panel = this.getTabPanel(type)
    this.curPanel = panel ?? null
    if (!panel) return
    panel.openArgs = this.openArgs
    panel.setActive(true)
  }

  onTabSelected(type: PanelTabType, _index: number): void {
    this.setIndex(type)
  }

  /** The way out isn't covered by what lies at the edge of a panel. */
  protected override takeIn(hosted: BaseView): void {
    super.takeIn(hosted)
    const way = this.findChild("btnClose")
    if (way && way.parent === hosted.node.parent) way.siblingIndex = -1
  }

  getTabPanel(type: PanelTabType, create = true): BaseView | undefined {
    const known = this.tabPanel.get(type)
    if (known || !create) return known
    const panel = this.addSubView(PanelTabData[type]!.v)
    if (panel) this.tabPanel.set(type, panel)
    return panel
  }

  override hasActivePanel(): boolean {
    return [...this.tabPanel.values()].some(panel => panel.isActive)
  }

  setRedPoint(type: PanelTabType, count: number): void {
    if (this.#redPoints.get(type) === count) return
    this.#redPoints.set(type, count)
    this.btnList.get(type)?.setRedPoint(count)
  }

  updateRed(type: PanelTabType): void {
    this.btnList.get(type)?.updateRed()
  }

  getRedPointData(type: PanelTabType): number {
    return this.#redPoints.get(type) ?? 0
  }

  /** Takes the first of the opening values as the tab to show, when it is one. */
  trySetOpenType(): boolean {
    const [wanted] = this.openArgs ?? []
    if (!wanted || !this.tabTypes.includes(wanted)) return false
    this.openType = wanted
    return true
  }

  protected updateTabScroll(): void {
    if (this.curType && !this.canShowType(this.curType)) this.clearTab()
    if (this.openType && !this.canShowType(this.openType)) this.openType = PanelTabType.None
    let index = 0
    for (const type of this.#initTypes) {
      if (!(this.showsAllTabs || isBuilt(type)) || !this.canShowType(type)) {
        this.btnList.get(type)?.hide()
        continue
      }
      if (!this.tabTypes.includes(type)) this.tabTypes.push(type)
      const button = this.#button(type, ++index)
      button.place(index)
      button.show()
      if (!this.curType && !this.openType && this.choosesTab) this.openType = type
    }
    if (!this.curType && !this.openType && this.choosesTab) this.close()
    else if (this.openType) {
      const type = this.openType
      this.openType = PanelTabType.None
      this.setIndex(type)
    }
  }

  #button(type: PanelTabType, index: number): ItemTabBtn {
    let button = this.btnList.get(type)
    if (!button) {
      const template = this.nodeItemRender!
      const node = nodeInstantiate.instantiate(template)
      node.name = String(type)
      template.parent!.addChild(node)
      node.active = true
      button = new this.defaultMaker()
      this.btnList.set(type, button)
      button.init(this, node, this.scrollTab!)
      button.setData(type, index)
    }
    return button
  }
}

/** A tab waits for its view: features come one after the other. */
function isBuilt(type: PanelTabType): boolean {
  return PanelTabData[type]!.v in ModuleInclude
}
