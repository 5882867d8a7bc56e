import type { Handler } from "../../base/EventInvoker"
import type { Event, EventValues } from "../../base/event"
import { printLogErr, printLogException, printLogWarn } from "../../base/log"
import { viewRequests } from "../../core/viewRequests"
import type { Component, ComponentClass } from "../../engine/Component"
import { Clip } from "../../engine/components/Clip"
import { type Node, NodeEvent } from "../../engine/Node"
import { platform } from "../../engine/platform"
import { quickTaps } from "../../engine/quickTaps"
import type { LoadResult } from "../res/ResourceMgr"
import { need } from "./need"
import { UIViewState, ViewEvent, ViewEventType, ViewType } from "./ViewDefine"
import { ViewResources } from "./ViewResources"

/**
 * The base class of all screens. A view owns one node, an instance of its prefab. The view manager opens and closes
 * views by name. A view with a `parentView` is a sub view: its host shows and hides it with `setActive`, and the view
 * manager doesn't list it.
 */
export abstract class BaseView extends ViewResources {
  /** The path of the prefab in "bundle-res". */
  url = ""
  viewType = ViewType.NormalView
  /** How long the view is kept after closing, in milliseconds; -1 keeps it forever. */
  poolTime = 30000
  closeDestroy = false
  /** The game can't run without this view: if it fails to load, a notice ends the start. */
  isNeeded = false
  /** Whether the view covers the whole screen. */
  fullScreen = false
  /** Prevents the notice of a lost fight while the view is open. */
  banDefeat = false
  /** If above 0, the prefab's animation plays at each opening. */
  tweenOpenTime = 0.01

  state = UIViewState.None
  sortIdx = 0
  parentView: BaseView | null = null
  /** Set before `onInit`. */
  node!: Node
  /**
   * The arguments after the name in `openView`; for a sub view, the first argument after `on` in `setActive`. Each view
   * declares its own type.
   */
  openArgs: unknown
  closeTime = 0
  /** Whether the host shows this sub view. */
  isActive = false
  readonly subViews = new Map<string, BaseView>()
  #onLoad: ((result: LoadResult<"prefab">) => void) | null = null
  /** The path of the prefab that the view holds a reference to; "" for a sub view on a node of its host. */
  #prefab = ""
  /** onUpdate threw an error. Updates are paused until the next opening. */
  #isPaused = false
  #instantiating = 0
  #isCleaned = true
  readonly #listeners = new Map<Node, Map<string, Handler>>()

  /** Runs once per node. Find children, add click handlers and create lists here. */
  onInit(): void {}
  /** Runs at every opening, before `onAfterOpen`. Call `addEvent` here. */
  registerUpdateHandler(): void {}
  /** Runs at every opening, after the node is shown. Requests sent here are sent again after a reconnect. */
  onAfterOpen(): void {}
  /** Runs at every closing, after timers, events, effects and models have been released. */
  onBeforeClose(): void {}
  onDestroy(): void {}
  /**
   * The tutorial is about to point at the node at `path`: show it if it is hidden. "" when the tutorial has finished.
   */
  reveal(_path: string): void {}
  /** Runs every frame while the view is open. */
  onUpdate(_dt: number): void {}

  open(openArgs?: unknown): void {
    if (this.state === UIViewState.Destroy) {
      printLogWarn(`${this.name} 已被销毁`)
      return
    }
    this.openArgs = openArgs
    uiMgr.removeCloseTask(this)
    switch (this.state) {
      case UIViewState.Loading:
        printLogWarn(`${this.name} 正在加载中，请稍后`)
        break
      case UIViewState.None:
        uiMgr.OpenViewSortIdx(this)
        this.#load()
        break
      case UIViewState.Close:
        uiMgr.OpenViewSortIdx(this)
        this._setViewState(UIViewState.Opening)
        uiMgr.addOpenTask(this)
        break
      case UIViewState.Open:
        uiMgr.OpenViewSortIdx(this)
        // Otherwise the view would have each listener and timer twice.
        this.undoOpening()
        this._openView()
    }
  }

  /** Closes the view after the current frame has been drawn. */
  close(): void {
    switch (this.state) {
      case UIViewState.None:
      case UIViewState.Closeing:
        break
      case UIViewState.Loading:
        this.#abandonLoad()
        break
      case UIViewState.Close:
      case UIViewState.CloseTween:
      case UIViewState.Destroy:
        if (this.node?.isValid) this.node.active = false
        break
      case UIViewState.Opening:
        uiMgr.removeOpenTask(this)
        if (this.fullScreen) uiMgr.openFullScreenNum.delete(this.name)
        this._setViewState(UIViewState.Close)
        break
      default:
        uiMgr.addCloseTask(this)
    }
  }

  destroy(): void {
    if (this.state === UIViewState.Loading) this.#abandonLoad()
    else if (this.state !== UIViewState.Destroy) this._closeView(true)
  }

  /** Shows or hides a sub view. The first of `args` becomes its `openArgs`. */
  setActive(on: boolean, ...args: unknown[]): void {
    if (on === this.isActive) return
    this.isActive = on
    if (on) this.open(args[0])
    else this.close()
  }

  get visible(): boolean {
    return this.isVisible
  }

  set visible(value: boolean) {
    if (value === this.isVisible) return
    this.isVisible = value
    if (this.node?.isValid) this.node.active = value
    this.#updateCover()
    if (value) this.deliverMissed()
  }

  /** Whether one of the view's tabs shows a panel. */
  hasActivePanel(): boolean {
    return false
  }

  playAnim(clip?: string, sample = false): void {
    this.node.get(Clip)?.play(clip, sample)
  }

  checkFullSrceen(): boolean {
    return this.fullScreen || this.activeSubViews().some(view => view.checkFullSrceen())
  }

  findChild(path: string): Node | null {
    return this.node.find(path)
  }

  findChildComponent<T extends Component>(path: string, type: ComponentClass<T>): T | null {
    return this.node.find(path)?.get(type) ?? null
  }

  /** Returns the node at a path, or one of its components. Throws an error if it is missing. */
  need(path: string): Node
  need<T extends Component>(path: string, type: ComponentClass<T>): T
  need(path: string, type?: ComponentClass): Node | Component {
    return need(this.node, path, type)
  }

  /** Sets the click handler of a node, given by its path or itself. Replaces an earlier handler. Errors are logged. */
  onClick(target: string | Node, handler: () => void): void {
    const node = typeof target === "string" ? this.need(target) : target
    this.addComponentCallbackListener(node, NodeEvent.Click, () => {
      handler()
      // A quick second tap must not hit the view below.
      if (uiMgr.closeingList.includes(this.#rootView())) quickTaps.ignoreNext()
    })
  }

  /** Makes the return key in a text field press a button. */
  pressOnReturn(field: string, button: string): void {
    this.addComponentCallbackListener(this.need(field), NodeEvent.EditReturn, () =>
      this.getComponentClickCallBack(this.need(button))?.(),
    )
  }

  /** Makes taps on these nodes close the view. */
  closesOn(...paths: string[]): void {
    for (const path of paths) this.onClick(path, () => this.leave())
  }

  /** Runs when the player closes the view with a button or the back key. Override it to ask first, or to refuse. */
  leave(): void {
    if (!this.isNeeded) this.close()
  }

  /** Sets the handler of a node's event. Replaces an earlier handler of the same event. Errors are logged. */
  addComponentCallbackListener<E extends Event>(
    node: Node,
    eventType: E,
    handler: (...values: EventValues<E>) => void,
  ): void {
    const root = this.#rootView()
    let known = root.#listeners.get(node)
    if (!known) {
      known = new Map()
      root.#listeners.set(node, known)
      // Destroyed list rows must not stay in the map.
      node.on(NodeEvent.Destroyed, () => root.#listeners.delete(node))
    }
    const isClick = (eventType as Event) === NodeEvent.Click
    const earlier = known.get(eventType)
    if (earlier) node.off(eventType, earlier)
    const wrapped = (...values: EventValues<E>) => {
      try {
        handler(...values)
      } catch (error) {
        printLogException(error, `[CompoentEvent] err: ${root.name} - eventType: ${eventType}`)
      }
      if (isClick) afterClick(node)
    }
    known.set(eventType, wrapped)
    node.on(eventType, wrapped)
  }

  /** Returns the click handler of a node. The tutorial calls it to press the button. */
  getComponentClickCallBack(node: Node): Handler | undefined {
    return this.#rootView().#listeners.get(node)?.get(NodeEvent.Click)
  }

  /** Adds a registered view as a sub view: on `node`, or with its own prefab, which loads when it is first shown. */
  addSubView<T extends BaseView = BaseView>(name: string, node?: Node): T | undefined {
    if (this.subViews.has(name)) {
      printLogErr(`SubView has already register name : ${name}`)
      return undefined
    }
    const view = uiMgr.createView(name)
    view.parentView = this
    this.subViews.set(name, view)
    if (node) view.#adopt(node)
    return view as T
  }

  /** Removes a sub view from the list without closing it. */
  removeSubView(name: string): void {
    this.subViews.delete(name)
  }

  /** Returns the parent node for a sub view that has its own prefab. */
  protected containerOf(name: string): Node {
    return this.findChild(`container/${name}`) ?? this.node
  }

  protected attachSubView(hosted: BaseView): void {
    this.containerOf(hosted.name).addChild(hosted.node)
  }

  _update(dt: number): void {
    if (!this.#isPaused)
      try {
        this.updateResources(dt)
        this.onUpdate(dt)
      } catch (error) {
        printLogException(error, `update ${this.name}`)
        this.#isPaused = true
      }
    for (const view of this.subViews.values()) if (view.isActive && view.state === UIViewState.Open) view._update(dt)
  }

  _openView(): void {
    if (!this.node?.isValid) return
    this.node.active = this.isVisible
    this._updateDeth()
    if (this.tweenOpenTime > 0) this.node.get(Clip)?.play()
    this.#isCleaned = this.#isPaused = false
    quickTaps.markChanged(this.node)
    // Allows views from the pool to close themselves in onAfterOpen.
    if (this.state === UIViewState.Opening) this.state = UIViewState.Init
    try {
      if (this.fullScreen) this.#coverScreen()
      viewRequests.record(this, () =>
        this.duringOpening(() => {
          this.registerUpdateHandler()
          this.onAfterOpen()
        }),
      )
    } catch (error) {
      printLogException(error, `openview err ${this.name}`)
    }
    this._setViewState(UIViewState.Open)
  }

  /** Registers a visible full-screen view with the view manager, which then stops drawing the fight behind it. */
  #coverScreen(): void {
    if (this.#isSeen) uiMgr.openFullScreenNum.add(this.name)
    else uiMgr.openFullScreenNum.delete(this.name)
  }

  /** Updates the full-screen state of this view and its sub views after `visible` has changed. */
  #updateCover(): void {
    if (this.fullScreen && this.state === UIViewState.Open) this.#coverScreen()
    for (const view of this.activeSubViews()) view.#updateCover()
  }

  get #isSeen(): boolean {
    return this.isVisible && (!this.parentView || this.parentView.#isSeen)
  }

  _closeView(destroy = this.closeDestroy): void {
    if (this.state !== UIViewState.Close) this._beforeClose()
    if (!destroy) {
      this.closeTime = platform.now()
      if (this.node?.isValid) this.node.active = false
      // The next opening shows the view, even if it was hidden when it closed.
      this.isVisible = true
      this._setViewState(UIViewState.Close)
      return
    }
    this.#release()
    this.#runClosingHook(this.onDestroy)
    for (const view of this.subViews.values()) view.destroy()
    this.subViews.clear()
    if (this.node?.isValid) this.node.destroy()
    this._setViewState(UIViewState.Destroy)
  }

  /** Releases everything that the view has used since the last opening. */
  _beforeClose(): void {
    if (this.#isCleaned) return
    this.#isCleaned = true
    if (this.fullScreen) uiMgr.openFullScreenNum.delete(this.name)
    viewRequests.remove(this)
    this.releaseAtClose()
    for (const view of this.activeSubViews()) view.#closeWithHost()
    this.#runClosingHook(this.onBeforeClose)
  }

  /** Logs errors of a hook, so that they don't stop the closing. */
  #runClosingHook(hook: () => void): void {
    try {
      hook.call(this)
    } catch (error) {
      printLogException(error, `[CloseView] view:${this.name}`)
    }
  }

  /** Sets the order of the node among its siblings. */
  protected _updateDeth(): void {
    this.node.siblingIndex = this.parentView ? -1 : uiMgr.CheckNewSort(this)
  }

  _setViewState(state: UIViewState): void {
    if (state === this.state && state !== UIViewState.None) return
    const emitsClose = this.state !== UIViewState.Close
    this.state = state
    if (this.parentView) {
      if (state === UIViewState.Init) this.#attachToHost(this.parentView)
      if (state === UIViewState.LoadFail) this.#reportLoadFailure()
      // A sub view without a node loads again when it is next shown.
      if (state === UIViewState.LoadFail || state === UIViewState.Destroy) this.state = UIViewState.None
      return
    }
    uiMgr.onViewStateChange(this, state)
    switch (state) {
      case UIViewState.Init:
        uiMgr.pNodes[this.viewType].addChild(this.node)
        this.#openFirstTime()
        break
      case UIViewState.LoadFail:
        this.#reportLoadFailure()
        uiMgr.onViewStateChange(this, UIViewState.Destroy)
        break
      case UIViewState.Open:
        normalEvent.emit(ViewEvent.ViewOpen, this.name)
        break
      case UIViewState.Close:
      case UIViewState.Destroy:
        if (emitsClose) normalEvent.emit(ViewEvent.ViewClose, this.name)
    }
  }

  #reportLoadFailure(): void {
    printLogErr(`界面加载失败 [${this.name}] : ${this.url}`)
    // For needed views, the resource manager shows a notice that ends the start.
    if (!this.isNeeded) void uiMgr.reportLoadFailure()
  }

  protected _openViewInit(): void {
    this.#initNode()
    this._openView()
  }

  protected activeSubViews(): BaseView[] {
    return [...this.subViews.values()].filter(view => view.isActive)
  }

  /** Runs `onInit`, then makes "btnClose" and "imgMask" close the view if they have no click handler yet. */
  #initNode(): void {
    this.onInit()
    // Windows that adapt their height have the close button in their container.
    for (const path of ["btnClose", "root/btnClose", "imgMask"]) {
      const node = this.findChild(path)
      if (node && !this.getComponentClickCallBack(node)) this.closesOn(path)
    }
  }

  #attachToHost(host: BaseView): void {
    host.attachSubView(this)
    this.#openFirstTime()
  }

  /** An error in `onInit` counts as a failed load. */
  #openFirstTime(): void {
    try {
      this._openViewInit()
    } catch (error) {
      printLogException(error, `init ${this.name}`)
      this.#release()
      this.node.destroy()
      this._setViewState(UIViewState.LoadFail)
    }
  }

  #adopt(node: Node): void {
    this.node = node
    node.active = false
    this.#initNode()
    this.state = UIViewState.Close
  }

  #closeWithHost(): void {
    this.isActive = false
    if (this.state !== UIViewState.Open) {
      // It is still loading or about to open.
      this.close()
      return
    }
    this._beforeClose()
    this.node.active = false
  }

  #load(): void {
    const onLoad = ({ item }: LoadResult<"prefab">) => {
      this.#onLoad = null
      if (!item) {
        this._setViewState(UIViewState.LoadFail)
        return
      }
      this.#prefab = item.url
      this.#instantiating = nodeInstantiate.instantiateAsync(item.asset, (_, node) => {
        this.#instantiating = 0
        node.setPosition(0, 0)
        node.name = this.name
        this.node = node
        this._setViewState(UIViewState.Init)
      })!
    }
    this.#onLoad = onLoad
    if (this.isNeeded) resourceMgr.loadNeeded(this.url, "prefab", onLoad)
    else resourceMgr.loadRes(this.url, "prefab", onLoad)
    this._setViewState(UIViewState.Loading)
  }

  #abandonLoad(): void {
    printLogWarn(`${this.name}放弃加载!!!!,原因是:没加载完成之前,有人调用了CloseView()`)
    if (this.#onLoad) resourceMgr.cancelLoadRes(this.url, this.#onLoad)
    this.#onLoad = null
    if (this.#instantiating) nodeInstantiate.remove(this.#instantiating)
    this.#instantiating = 0
    this.#release()
    this._setViewState(this.parentView ? UIViewState.None : UIViewState.Destroy)
  }

  #release(): void {
    this.#listeners.clear()
    this.releaseAtDestroy()
    if (this.#prefab) resourceMgr.releaseResRef(this.#prefab)
    this.#prefab = ""
  }

  #rootView(): BaseView {
    return this.parentView ? this.parentView.#rootView() : this
  }
}

function afterClick(node: Node): void {
  audioMgr.playSound("common_tap")
  uiMgr.lastClickObj = node
  normalEvent.emit(ViewEventType.EventClick, node)
}
