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
 * A screen. It owns one node made from its prefab and passes through the states of `UIViewState`; the view manager opens
 * and closes it by name. A view that has a `parentView` is a part of that one: shown and hidden by `setActive`, and known
 * to the manager only through its host.
 */
export abstract class BaseView extends ViewResources {
  /** The prefab in "bundle-res". */
  url = ""
  viewType = ViewType.NormalView
  /** Milliseconds that it is kept after closing; -1 for ever. */
  poolTime = 30000
  closeDestroy = false
  /** The game can't go on without it: if it never loads, a notice ends the start. */
  isNeeded = false
  /** Covers everything below it. */
  fullScreen = false
  /** Holds back the fight's defeat display. */
  banDefeat = false
  /** Above 0 the prefab's own motion plays at each opening. */
  tweenOpenTime = 0.01

  state = UIViewState.None
  sortIdx = 0
  parentView: BaseView | null = null
  /** There from `onInit` on. */
  node!: Node
  /**
   * What it was opened with: the list behind the name, or for a part the first value behind `setActive`. Each view
   * declares its own.
   */
  openArgs: unknown
  closeTime = 0
  /** Whether the host shows it. */
  isActive = false
  readonly subViews = new Map<string, BaseView>()
  #onLoad: ((result: LoadResult<"prefab">) => void) | null = null
  /** The path of the prefab that it holds a reference on; "" for a part on a node of its host. */
  #prefab = ""
  /** Its frames failed; they rest until it opens again. */
  #isStill = false
  #instantiating = 0
  #isCleaned = true
  readonly #listeners = new Map<Node, Map<string, Handler>>()

  /** Once a node: find children, wire taps, make lists. */
  onInit(): void {}
  /** At every opening, before `onAfterOpen`: `addEvent`. */
  registerUpdateHandler(): void {}
  /** At every opening, once the node is shown. What it asks the server is asked again when a broken line is back. */
  onAfterOpen(): void {}
  /** At every closing, when everything borrowed has been given back. */
  onBeforeClose(): void {}
  onDestroy(): void {}
  /** Somebody is about to point at a node; a view that has put it away shows it now. "" when nobody points any more. */
  reveal(_path: string): void {}
  /** Every frame while open. */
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
        // Or it would hear everything twice, and its clocks would run twice as fast.
        this.dropOpening()
        this._openView()
    }
  }

  /** Asks to be closed; that happens once the frame is drawn. */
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

  /** For a part of another view: shows it with the next values, or hides it. */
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
    if (value) this.hearMissed()
  }

  /** Whether one of its tabs shows a panel. */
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

  /** A node, or its component, that the view can't do without. */
  need(path: string): Node
  need<T extends Component>(path: string, type: ComponentClass<T>): T
  need(path: string, type?: ComponentClass): Node | Component {
    return need(this.node, path, type)
  }

  /** A guarded handler for taps on a node, by its path or itself. A later one takes the place of an earlier. */
  onClick(target: string | Node, handler: () => void): void {
    const node = typeof target === "string" ? this.need(target) : target
    this.addComponentCallbackListener(node, NodeEvent.Click, () => {
      handler()
      // An impatient finger taps once more, and mustn't hit what lay below.
      if (uiMgr.closeingList.includes(this.#rootView())) quickTaps.ignoreNext()
    })
  }

  /** A tap on any of these nodes leaves it. */
  closesOn(...paths: string[]): void {
    for (const path of paths) this.onClick(path, () => this.leave())
  }

  /** The player goes: by its way out, or by the phone's back key. Whoever asks first, or can't be left, says so here. */
  leave(): void {
    if (!this.isNeeded) this.close()
  }

  /** One guarded handler for each node and event; a later one takes the place of an earlier. */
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
      // A row that goes away takes its handlers along.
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

  /** What a tap on the node runs: the tutorial's finger uses it to press the real button. */
  getComponentClickCallBack(node: Node): Handler | undefined {
    return this.#rootView().#listeners.get(node)?.get(NodeEvent.Click)
  }

  /** Hosts a registered view: on a node of this one's prefab, or with its own prefab when it is first shown. */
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

  /** Forgets a hosted view without closing it. */
  removeSubView(name: string): void {
    this.subViews.delete(name)
  }

  /** Where a hosted view with a prefab of its own hangs. */
  protected placeOf(name: string): Node {
    return this.findChild(`container/${name}`) ?? this.node
  }

  protected takeIn(hosted: BaseView): void {
    this.placeOf(hosted.name).addChild(hosted.node)
  }

  _update(dt: number): void {
    if (!this.#isStill)
      try {
        this.updateResources(dt)
        this.onUpdate(dt)
      } catch (error) {
        printLogException(error, `update ${this.name}`)
        this.#isStill = true
      }
    for (const view of this.subViews.values()) if (view.isActive && view.state === UIViewState.Open) view._update(dt)
  }

  _openView(): void {
    if (!this.node?.isValid) return
    this.node.active = this.isVisible
    this._updateDeth()
    if (this.tweenOpenTime > 0) this.node.get(Clip)?.play()
    this.#isCleaned = this.#isStill = false
    quickTaps.markChanged(this.node)
    // Whoever closes itself as it opens is closed like any other, also when it comes back from the pool.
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

  /** What lies below need not be seen, or heard, unless this is hidden or a part of what is. */
  #coverScreen(): void {
    if (this.#isSeen) uiMgr.openFullScreenNum.add(this.name)
    else uiMgr.openFullScreenNum.delete(this.name)
  }

  /** The view was hidden or shown, and all its parts with it. */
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
      // Whatever hid it is over when it opens again.
      this.isVisible = true
      this._setViewState(UIViewState.Close)
      return
    }
    this.#giveBack()
    this.#runClosingHook(this.onDestroy)
    for (const view of this.subViews.values()) view.destroy()
    this.subViews.clear()
    if (this.node?.isValid) this.node.destroy()
    this._setViewState(UIViewState.Destroy)
  }

  /** Gives back what was borrowed since the last opening. */
  _beforeClose(): void {
    if (this.#isCleaned) return
    this.#isCleaned = true
    if (this.fullScreen) uiMgr.openFullScreenNum.delete(this.name)
    viewRequests.remove(this)
    this.releaseAtClose()
    for (const view of this.activeSubViews()) view.#closeWithHost()
    this.#runClosingHook(this.onBeforeClose)
  }

  /** An error in a hook is logged, and the view closes all the same. */
  #runClosingHook(hook: () => void): void {
    try {
      hook.call(this)
    } catch (error) {
      printLogException(error, `[CloseView] view:${this.name}`)
    }
  }

  /** Places the node among its siblings. */
  protected _updateDeth(): void {
    this.node.siblingIndex = this.parentView ? -1 : uiMgr.CheckNewSort(this)
  }

  _setViewState(state: UIViewState): void {
    if (state === this.state && state !== UIViewState.None) return
    const tellsClose = this.state !== UIViewState.Close
    this.state = state
    if (this.parentView) {
      if (state === UIViewState.Init) this.#hangBelowHost(this.parentView)
      if (state === UIViewState.LoadFail) this.#tellFailure()
      // A part without a node loads again when it is next shown.
      if (state === UIViewState.LoadFail || state === UIViewState.Destroy) this.state = UIViewState.None
      return
    }
    uiMgr.onViewStateChange(this, state)
    switch (state) {
      case UIViewState.Init:
        uiMgr.pNodes[this.viewType].addChild(this.node)
        this.#begin()
        break
      case UIViewState.LoadFail:
        this.#tellFailure()
        uiMgr.onViewStateChange(this, UIViewState.Destroy)
        break
      case UIViewState.Open:
        normalEvent.emit(ViewEvent.ViewOpen, this.name)
        break
      case UIViewState.Close:
      case UIViewState.Destroy:
        if (tellsClose) normalEvent.emit(ViewEvent.ViewClose, this.name)
    }
  }

  #tellFailure(): void {
    printLogErr(`界面加载失败 [${this.name}] : ${this.url}`)
    // Without a needed one a notice ends the game.
    if (!this.isNeeded) void uiMgr.excuse()
  }

  protected _openViewInit(): void {
    this.#setUp()
    this._openView()
  }

  protected activeSubViews(): BaseView[] {
    return [...this.subViews.values()].filter(view => view.isActive)
  }

  /** The ways out that every window has are wired here, unless the view does something of its own with them. */
  #setUp(): void {
    this.onInit()
    for (const path of ["btnClose", "imgMask"]) {
      const node = this.findChild(path)
      if (node && !this.getComponentClickCallBack(node)) this.closesOn(path)
    }
  }

  #hangBelowHost(host: BaseView): void {
    host.takeIn(this)
    this.#begin()
  }

  /** A view that can't be set up is as good as one that didn't load. */
  #begin(): void {
    try {
      this._openViewInit()
    } catch (error) {
      printLogException(error, `init ${this.name}`)
      this.#giveBack()
      this.node.destroy()
      this._setViewState(UIViewState.LoadFail)
    }
  }

  #adopt(node: Node): void {
    this.node = node
    node.active = false
    this.#setUp()
    this.state = UIViewState.Close
  }

  #closeWithHost(): void {
    this.isActive = false
    if (this.state !== UIViewState.Open) {
      // It was still to come.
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
    this.#giveBack()
    this._setViewState(this.parentView ? UIViewState.None : UIViewState.Destroy)
  }

  #giveBack(): void {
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
