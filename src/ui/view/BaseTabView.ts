import { printLogErr, printLogException } from "../../base/log"
import type { OpenFunction } from "../../config/contract/functions"
import { ScrollView } from "../../engine/components/ScrollView"
import type { Node } from "../../engine/Node"
import { platform } from "../../engine/platform"
import { BaseView } from "./BaseView"
import { ItemTabBtn } from "./ItemTabBtn"
import { PanelTabData } from "./PanelTabData"
import { PanelTabType } from "./PanelTabType"
import { UIViewState } from "./ViewDefine"

/**
 * A view with a strip of tabs. Each tab's panel is created at its first selection. A panel that stays closed for longer
 * than its `poolTime` is destroyed.
 */
export abstract class BaseTabView extends BaseView {
  /** The first argument can be the tab to select. */
  declare openArgs: [tab?: PanelTabType, ...more: unknown[]] | undefined
  /** The tabs in the order of the strip. Set by the subclass. */
  tabTypes: PanelTabType[] = []
  protected defaultMaker: new () => ItemTabBtn = ItemTabBtn
  readonly tabPanel = new Map<PanelTabType, BaseView>()
  protected readonly btnList = new Map<PanelTabType, ItemTabBtn>()
  protected scrollTab: ScrollView | null = null
  protected nodeItemRender: Node | null = null
  curType = PanelTabType.None
  /** Whether opening selects the first visible tab if no other is selected. */
  protected selectsFirstTab = true
  /** Whether tabs are shown whose view isn't registered. */
  protected showsAllTabs = false
  /** The tab to select at the next opening; 0 selects the first visible one. */
  openType = PanelTabType.None
  curPanel: BaseView | null = null
  #initTypes: PanelTabType[] = []
  readonly #redPoints = new Map<PanelTabType, number>()

  canShowType(_tab: PanelTabType): boolean {
    return true
  }

  /** Called at opening if `canShowType` rejects the selected tab. */
  clearTab(): void {}

  checkFunctionOpen(_function: OpenFunction): boolean {
    return true
  }

  trySetDefaultOpenTab(): void {}

  /** Called at every opening, after the strip has been updated. */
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

  /** A panel of another tabbed view keeps the `openArgs` that its host has set. */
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
      // At most one panel is destroyed per frame.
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

  /** Keeps the close button above the panels. */
  protected override attachSubView(hosted: BaseView): void {
    super.attachSubView(hosted)
    const closeButton = this.findChild("btnClose")
    if (closeButton && closeButton.parent === hosted.node.parent) closeButton.siblingIndex = -1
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

  /** Selects the tab that is the first of `openArgs`. Returns false if that isn't a tab of this view. */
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
      if (!(this.showsAllTabs || hasView(type)) || !this.canShowType(type)) {
        this.btnList.get(type)?.hide()
        continue
      }
      if (!this.tabTypes.includes(type)) this.tabTypes.push(type)
      const button = this.#button(type, ++index)
      button.place(index)
      button.show()
      if (!this.curType && !this.openType && this.selectsFirstTab) this.openType = type
    }
    if (!this.curType && !this.openType && this.selectsFirstTab) this.close()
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

/** Whether the view of a tab is registered. */
function hasView(type: PanelTabType): boolean {
  return PanelTabData[type]!.v in ModuleInclude
}
