import { Texts } from "../../../build/generated/texts"
import { GlobalDefine } from "../../base/GlobalDefine"
import { getOrAdd } from "../../base/getOrAdd"
import { printLogErr, printLogException, printLogWarn } from "../../base/log"
import type { FontAsset } from "../../engine/assets/Asset"
import { FrameEvent, frame } from "../../engine/frame"
import { laterScripts } from "../../engine/laterScripts"
import type { Node } from "../../engine/Node"
import { platform } from "../../engine/platform"
import { findInScene } from "../../engine/scene"
import { tip } from "../text/tip"
import type { BaseView } from "./BaseView"
import { isView, type Opening, prefabOf, type ViewArgs, type ViewName, type ViewTaking } from "./enterViews"
import { isLateView, loadLateView } from "./lateViews"
import { UIViewState, ViewEvent, ViewType } from "./ViewDefine"

declare global {
  var uiMgr: UIMgr
  interface AnyView extends BaseView {}
  interface Singletons {
    UIMgr: UIMgr
  }
}

/** An object outside views that is updated every frame. */
interface Render {
  isDestroy: boolean
  onUpdate(dt: number): void
}

export type ViewOf<K> = K extends keyof Views ? Views[K] & BaseView : BaseView

type PopEntry = [name: string, ...args: unknown[]]

/** The views of the main screen. Fights, the back key and links to other screens leave them open. */
export const MAIN_SCREEN: readonly ViewName[] = ["MainView", "BattleHubView"]
const openStates = new Set([UIViewState.Init, UIViewState.Loading, UIViewState.Open, UIViewState.Opening])

/**
 * Opens views by name and keeps one instance of each. Views are closed after the frame has been drawn, so any code can
 * open and close views during a frame.
 */
export class UIMgr {
  readonly pNodes = Object.fromEntries(
    Object.values(ViewType).map(layer => [layer, findInScene(`UIRoot/${layer}`)!]),
  ) as Record<ViewType, Node>
  readonly allViews = new Map<string, BaseView>()
  readonly openList: BaseView[] = []
  readonly openingList: BaseView[] = []
  readonly closeingList: BaseView[] = []
  readonly closeList: BaseView[] = []
  /** Open views that cover the whole screen. While there are any, the fight behind them isn't drawn. */
  readonly openFullScreenNum = new Set<string>()
  curPopView: PopEntry | null = null
  lastClickObj: Node | null = null
  /** Whether the tutorial is running. */
  isOpenGuide = false
  /** The view that the current step of the tutorial allows to open; "all" allows any. */
  guidePassView = ""
  /** The name of the developer console's view, which can't be opened in a release. */
  checkView = ""
  UIFont: FontAsset | null = null
  readonly #popQueue: PopEntry[] = []
  /** Views whose script is being downloaded, with their latest arguments. */
  readonly #downloading = new Map<string, readonly unknown[]>()
  readonly #renders = new Set<Render>()
  #hideViewList: BaseView[] = []
  #closeProcessing = false
  /** `closeAllView` is running. Closing a pop-up must not open the next one. */
  #closesAll = false

  constructor() {
    _G("uiMgr", this)
    frame.on(FrameEvent.AfterDraw, this.onClearCloseView, this)
    normalEvent.on(ViewEvent.ViewOpen, this.checkPopView, this)
    normalEvent.on(ViewEvent.ViewClose, this.#onViewClose, this)
    if (uiMirror) for (const layer of Object.values(this.pNodes)) layer.setScale(-1, 1)
  }

  openView<K extends ViewName>(name: K, ...args: ViewArgs<K>): BaseView | undefined {
    return this.#open(name, args)
  }

  /**
   * Opens a view whose name comes from a table or the server. Returns false if there is no such view. For literal names
   * use openView.
   */
  openNamed<N extends string>(name: string extends N ? N : never, ...args: readonly unknown[]): boolean {
    if (!isView(name)) return false
    this.#open(name, args)
    return true
  }

  /** Opens a view that is given by its name, or by its name and arguments. */
  openAs(opening: ViewTaking | Opening): void {
    const [name, ...args] = typeof opening === "string" ? [opening] : opening
    this.#open(name, args)
  }

  #open(name: string, args: readonly unknown[]): BaseView | undefined {
    if (!this.#isAllowedByGuide(name)) {
      printLogWarn("引导中不能打开界面:", name)
      return undefined
    }
    return this.#show(name, args)
  }

  #show(name: string, args: readonly unknown[]): BaseView | undefined {
    if (isLateView(name)) {
      const isRequested = this.#downloading.has(name)
      this.#downloading.set(name, args)
      if (!isRequested) void this.#showLate(name)
      return undefined
    }
    let view = this.allViews.get(name)
    if (view) drop(this.closeList, view)
    else {
      view = this.createView(name)
      this.allViews.set(name, view)
    }
    view.open(args)
    return view
  }

  /**
   * Opens a view after its script has been downloaded, unless it was closed in the meantime. Doesn't check again
   * whether the tutorial allows the view, because the tutorial may have reached its next step.
   */
  async #showLate(name: string): Promise<void> {
    const isLoaded = await loadLateView(name)
    const args = this.#downloading.get(name)
    if (!args) return
    this.#downloading.delete(name)
    if (isLoaded) this.#show(name, args)
    else {
      this.#forgetPopView(name)
      await this.reportLoadFailure()
    }
  }

  /** Closes a view whose script is still being downloaded. */
  #abandonDownload(name: string): void {
    if (this.#downloading.delete(name)) this.#forgetPopView(name)
  }

  /** Ends the current pop-up if it is this view. Needed for pop-ups that never opened, because they emit no event. */
  #forgetPopView(name: string): void {
    if (this.curPopView?.[0] === name) this.curPopView = null
  }

  /** Tells the player that a view couldn't be loaded: offers the new release if there is one, otherwise shows a tip. */
  async reportLoadFailure(): Promise<void> {
    if (await laterScripts.areOutdated()) ISN("CommonControl").offerNewVersion()
    else tip(Texts.ConnectionFailed)
  }

  /** Opens the developer console with a prefab that the server names. */
  openViewByUrl(file: string): BaseView | undefined {
    const name = this.checkView
    if (!name || !this.CheckOpenView(name)) return undefined
    const view = getOrAdd(this.allViews, name, () => this.createView(name))
    view.url = `ui/module/common/${file}`
    return this.#open(name, [])
  }

  CheckOpenView(name: string): boolean {
    return GlobalDefine.SERVER_LIST_TYPE !== 2 || name !== this.checkView
  }

  createView(name: string): BaseView {
    const create = ModuleInclude[name]
    if (!create) throw new Error(`${name} no register class!`)
    const view = new create()
    view.name = name
    view.url ||= prefabOf(name)
    return view
  }

  close(name: ViewName): void {
    if (this.#closeProcessing) printLogErr("正在处理关闭操作，不能调用！", name)
    else {
      this.#abandonDownload(name)
      this.allViews.get(name)?.close()
    }
  }

  closeAllView(except: readonly ViewName[] = []): void {
    const kept: readonly string[] = ["ReconnectView", "MainView", ...except]
    this.#closesAll = true
    for (const name of [...this.#downloading.keys()]) if (!kept.includes(name)) this.#abandonDownload(name)
    for (const view of [...this.allViews.values()]) if (!kept.includes(view.name)) view.close()
    this.#closesAll = false
  }

  getView<K extends ViewName>(name: K): ViewOf<K> | undefined {
    return this.allViews.get(name) as ViewOf<K> | undefined
  }

  getOpenView<K extends ViewName>(name: K): ViewOf<K> | undefined {
    return this.findOpenView(name) as ViewOf<K> | undefined
  }

  /** Whether a view is open or about to open, and not about to close. */
  staysOpen(view: BaseView): boolean {
    return openStates.has(view.state) && !this.closeingList.includes(view)
  }

  /** Like `getOpenView`, for names from tables. */
  findOpenView(name: string): BaseView | undefined {
    return this.#openViews().find(view => view.name === name)
  }

  /** Returns the view that was opened last, except for those in `exceptNames`. */
  GetTopOpenView(exceptNames: readonly ViewName[] = []): BaseView | undefined {
    const isOther = (view: BaseView) => !isOneOf(view, exceptNames)
    return this.openList.findLast(isOther) ?? this.openingList.findLast(isOther)
  }

  /** Whether exactly these views are open, and all of them are visible. */
  checkOnlyOpenView(names: readonly ViewName[] = MAIN_SCREEN): boolean {
    const open = this.#openViews()
    return open.length === names.length && open.every(view => view.visible && isOneOf(view, names))
  }

  /** Whether no view or panel is open over the main screen, and none is loading. */
  isMainScreenFree(): boolean {
    const isLoading = (view: BaseView) => view.state === UIViewState.Loading && !view.parentView
    return (
      this.checkOnlyOpenView() &&
      !this.getOpenView("MainView")?.hasActivePanel() &&
      ![...this.allViews.values()].some(isLoading)
    )
  }

  checkOnlyOpenView2(name: ViewName, ignore?: ReadonlySet<string>): BaseView | undefined {
    const others = ignore ? this.openList.filter(view => !ignore.has(view.name)) : this.openList
    return others.length > (ignore ? 1 : 2) ? undefined : this.getOpenView(name)
  }

  checkFullScreenView(): boolean {
    return this.#openViews().some(view => view.checkFullSrceen())
  }

  checkBanDefeatView(): boolean {
    return this.#openViews().some(view => view.banDefeat)
  }

  /** Queues a pop-up. Pop-ups open one after the other while nothing but the main screen is open. */
  addPopView<K extends ViewName>(name: K, ...args: ViewArgs<K>): void {
    this.#popQueue.push([name, ...args])
    this.checkPopView()
  }

  /** Like `addPopView`, but puts the pop-up first. A pop-up that is already open closes and opens again afterwards. */
  addFirstPopView<K extends ViewName>(name: K, ...args: ViewArgs<K>): void {
    this.#postponePopView([name, ...args])
    this.checkPopView()
  }

  /** Opens a view at once. The current pop-up closes, and opens again when the main screen is free. */
  openBeforePopView<K extends ViewName>(name: K, ...args: ViewArgs<K>): void {
    this.openView(name, ...args)
    this.#postponePopView()
  }

  /** Closes the current pop-up and puts it back at the front of the queue, behind `first`. */
  #postponePopView(...first: PopEntry[]): void {
    const entry = this.curPopView
    this.curPopView = null
    this.#popQueue.unshift(...first, ...(entry ? [entry] : []))
    if (!entry) return
    this.#abandonDownload(entry[0])
    this.allViews.get(entry[0])?.close()
  }

  ViewIsAddPop(name: ViewName): boolean {
    return this.curPopView?.[0] === name || this.#popQueue.some(([queued]) => queued === name)
  }

  checkPopView(): void {
    if (this.curPopView || this.#closesAll || !this.#popQueue.length || !this.isMainScreenFree()) return
    // Pop-ups that the tutorial doesn't allow wait until it has finished.
    if (!this.#isAllowedByGuide(this.#popQueue[0]![0])) return
    const entry = this.#popQueue.shift()!
    const [name, ...args] = entry
    this.curPopView = entry
    try {
      this.#open(name, args)
    } catch (error) {
      printLogException(error, `pop-up ${name}`)
      this.curPopView = null
    }
  }

  /** Hides the open views until `ShowAllHideView`, and closes those that are still loading. */
  HideAllView(keepNames: readonly ViewName[] = []): void {
    this.closeAllView([...keepNames, ...this.openList.map(({ name }) => name).filter(isView)])
    for (const view of this.openList) {
      if (isOneOf(view, keepNames)) continue
      view.visible = false
      this.#hideViewList.push(view)
    }
  }

  ShowAllHideView(): void {
    for (const view of this.#hideViewList) if (this.openList.includes(view)) view.visible = true
    this.#hideViewList = []
  }

  addRender(render: Render): void {
    this.#renders.add(render)
  }

  InitUIFont(): Promise<FontAsset | null> {
    printLogErr("开始加载字体")
    return new Promise(done => {
      resourceMgr.loadBuiltRes("fonts/font", "font", ({ item }) => {
        if (!item) printLogErr("字体加载错误")
        this.UIFont = item?.asset ?? null
        done(this.UIFont)
      })
    })
  }

  update(dt: number): void {
    for (const view of this.openList) view._update(dt)
    if (this.openingList.length) {
      ftime.beginFTime(ftime.UIOpen)
      do this.openingList.shift()!._openView()
      while (this.openingList.length && !ftime.checkPass(ftime.UIOpen))
    }
    for (const render of this.#renders) {
      if (render.isDestroy) this.#renders.delete(render)
      else this.#updateRender(render, dt)
    }
  }

  /** Removes an object whose update throws an error. */
  #updateRender(render: Render, dt: number): void {
    try {
      render.onUpdate(dt)
    } catch (error) {
      printLogException(error, `update ${render.constructor.name}`)
      this.#renders.delete(render)
    }
  }

  /** Runs after drawing. Closes the views that `close` was called for, then destroys those whose `poolTime` is over. */
  onClearCloseView(): void {
    this.#closeProcessing = true
    // Opening a view removes it from the list.
    for (let view = this.closeingList[0]; view; view = this.closeingList[0]) {
      try {
        view._closeView()
      } catch (error) {
        printLogException(error, `[CloseView] view:${view.name}`)
      }
      drop(this.closeingList, view)
    }
    this.#clearPool()
    this.#closeProcessing = false
    this.checkPopView()
  }

  #clearPool(): void {
    const now = platform.now()
    ftime.beginFTime(ftime.UIPoolClear)
    for (let i = this.closeList.length - 1; i >= 0; i--) {
      const view = this.closeList[i]!
      if (view.poolTime === -1) continue
      if (now - view.closeTime > view.poolTime) {
        this.closeList.splice(i, 1)
        try {
          view.destroy()
        } catch (error) {
          printLogException(error, `[ClearCloseView] view:${view.name}`)
        }
      }
      if (ftime.checkPass(ftime.UIPoolClear)) return
    }
  }

  // The following methods are called by the views.

  addOpenTask(view: BaseView): void {
    if (!this.openingList.includes(view)) this.openingList.push(view)
  }

  removeOpenTask(view: BaseView): void {
    drop(this.openingList, view)
  }

  addCloseTask(view: BaseView): void {
    if (!this.closeingList.includes(view)) this.closeingList.push(view)
  }

  removeCloseTask(view: BaseView): void {
    drop(this.closeingList, view)
  }

  onViewStateChange(view: BaseView, state: UIViewState): void {
    switch (state) {
      case UIViewState.Open:
        if (!this.openList.includes(view)) this.#insertOpen(view)
        break
      case UIViewState.Close:
        drop(this.openList, view)
        this.closeList.push(view)
        break
      case UIViewState.Destroy:
        drop(this.openList, view)
        this.allViews.delete(view.name)
        this.#forgetPopView(view.name)
    }
  }

  /** Inserts a view below those of its layer that were requested later, even if they loaded faster. */
  #insertOpen(view: BaseView): void {
    const isAbove = (other: BaseView) => other.viewType === view.viewType && other.sortIdx > view.sortIdx
    const place = this.openList.findIndex(isAbove)
    this.openList.splice(place < 0 ? this.openList.length : place, 0, view)
  }

  /**
   * Puts a view that is being opened above all others of its layer, and at the end of `openList` if it is already
   * there.
   */
  OpenViewSortIdx(view: BaseView): void {
    if (view.parentView) return
    const others = [...this.allViews.values()].filter(
      other => other !== view && other.viewType === view.viewType && openStates.has(other.state),
    )
    view.sortIdx = Math.max(0, ...others.map(other => other.sortIdx)) + 1
    if (!this.openList.includes(view)) return
    drop(this.openList, view)
    this.openList.push(view)
  }

  /**
   * Returns the sibling index of a view's node. It follows the order of opening, not the order in which views loaded.
   */
  CheckNewSort(view: BaseView): number {
    const place = view.node.siblingIndex
    const others = this.openList
      .filter(other => other !== view && other.viewType === view.viewType)
      .sort((a, b) => a.sortIdx - b.sortIdx)
    const above = others.find(other => other.sortIdx > view.sortIdx)
    if (above) {
      const index = above.node.siblingIndex
      return place < index ? index - 1 : index
    }
    const highest = others.at(-1)?.node.siblingIndex ?? -1
    return Math.max(view.sortIdx, place < highest ? highest : highest + 1)
  }

  #onViewClose(name: string): void {
    this.#forgetPopView(name)
    this.checkPopView()
  }

  #openViews(): BaseView[] {
    return this.openingList.length ? [...this.openList, ...this.openingList] : this.openList
  }

  #isAllowedByGuide(name: string): boolean {
    const { isOpenGuide, guidePassView } = this
    return !isOpenGuide || name === "ReconnectView" || guidePassView === "all" || guidePassView === name
  }
}

function drop<T>(list: T[], item: T): void {
  const index = list.indexOf(item)
  if (index >= 0) list.splice(index, 1)
}

export function isOneOf({ name }: BaseView, names: readonly ViewName[]): boolean {
  return (names as readonly string[]).includes(name)
}
