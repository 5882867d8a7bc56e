import type { Handler } from "../../base/EventInvoker"
import type { Event, EventValues } from "../../base/event"
import { GlobalDefine } from "../../base/GlobalDefine"
import { getOrAdd } from "../../base/getOrAdd"
import { printLogException, printLogWarn } from "../../base/log"
import { TimerGroup } from "../../base/TimerGroup"
import type { Point } from "../../base/V2"
import type { Procedure } from "../../core/CoroutineGroup"
import { StringUtil } from "../../core/util/StringUtil"
import { ScrollView } from "../../engine/components/ScrollView"
import type { Sprite } from "../../engine/components/Sprite"
import type { Node } from "../../engine/Node"
import type { ListItem } from "../list/ListItem"
import { UIList } from "../list/UIList"
import { UIEffectAsset } from "../model/UIEffectAsset"
import { UIUnitModelObj } from "../model/UIUnitModelObj"
import type { RedPoint } from "../red/RedPoint"
import type { RedPointType } from "../red/RedPointType"
import type { Tween } from "../tween/Tween"
import { TweenGroup } from "../tween/TweenGroup"
import { IconAseetType, ItemIcon } from "../widgets/ItemIcon"
import type { BaseView } from "./BaseView"

/** A character's appearance, as in `UIUnitModelObj`, and the node to which it is added. */
export interface UnitModelDesc {
  parent: Node
  job: number
  dressId: number
  gender?: number
  color: number
  weapon: number
  ornaments: number
  face: number
  shenqi?: number
  fate?: number
  wing?: number
  mount?: number
}

interface Subscription {
  event: Event
  action: Handler
  target: unknown
  /** When the handler runs if the view is hidden. */
  whenHidden: "now" | "later" | "never"
}

interface Missed {
  entry: Subscription
  values: never[]
}

/**
 * The resources that a view uses while it is open: timers, tweens, events, lists, pictures, music, effects and models.
 * Closing the view releases them, so subclasses don't have to.
 */
export abstract class ViewResources {
  /** The name under which the view is registered. */
  name = ""
  protected isVisible = true
  #timers: TimerGroup | null = null
  /** Timers that were started while the view was opening. */
  readonly #openingTimers: number[] = []
  #isOpening = false
  #tweens: TweenGroup | null = null
  readonly #lists: UIList[] = []
  /** Running effects by id. Ids are never used again. */
  readonly #effects = new Map<number, UIEffectAsset>()
  readonly #models = new Map<number, UIUnitModelObj>()
  readonly #monsters = new Map<Node, { readonly modelId: number; readonly model: UIUnitModelObj }>()
  #effectId = 0
  #modelId = 0
  readonly #icons = new Map<Sprite, ItemIcon>()
  readonly #redPoints = new Map<string, RedPoint>()
  readonly #subscriptions = new Map<
    Event,
    { listener: (...values: readonly unknown[]) => void; entries: Subscription[] }
  >()
  /** Events that arrived while the view was hidden. */
  readonly #missed: Missed[] = []

  /** Starts a timer and returns its id. `loop` is the number of calls; below 0 it repeats until the view closes. */
  addTimer(seconds: number, loop: number, handler: () => void, target: unknown = this): number {
    this.#timers ??= new TimerGroup(`ui-${this.name}`)
    const id = this.#timers.start(seconds, loop, handler, target)
    if (this.#isOpening) this.#openingTimers.push(id)
    return id
  }

  /** Calls a function once after a delay. Returns the timer's id. */
  after(seconds: number, handler: () => void): number {
    return this.addTimer(seconds, 1, handler)
  }

  /** Calls a function repeatedly until the view closes. Returns the timer's id. */
  every(seconds: number, handler: () => void): number {
    return this.addTimer(seconds, -1, handler)
  }

  removeTimer(id: number): void {
    this.#timers?.stop(id)
  }

  /** Creates a tween. Call its `start` in the same frame. */
  addTween(from = 0, to = 1, duration = 1, onUpdate?: (tween: Tween, value: number) => void): Tween {
    this.#tweens ??= new TweenGroup(`ui-${this.name}`)
    return this.#tweens.to(from, to, duration, onUpdate)
  }

  startCoroutine(procedure: Procedure) {
    return coroutine.start(procedure, `ui-${this.name}`)
  }

  stopCoroutine(task: ReturnType<typeof coroutine.start>): void {
    coroutine.stop(task)
  }

  /**
   * Listens on `normalEvent` while the view is open. Hidden views get the event when they are shown again, or at once
   * with `hideTrigger`.
   */
  addEvent<E extends Event>(
    event: E,
    action: (...values: EventValues<E>) => void,
    target: unknown = this,
    hideTrigger = false,
  ): void {
    this.#subscribe({ event, action, target, whenHidden: hideTrigger ? "now" : "later" })
  }

  /** Like `addEvent`, but hidden views ignore the event. For events that are soon out of date. */
  addTransientEvent<E extends Event>(event: E, action: (...values: EventValues<E>) => void): void {
    this.#subscribe({ event, action, target: this, whenHidden: "never" })
  }

  /**
   * Creates a list in a scroll view. Call it in `onInit`; closing the view removes the rows. `touchEvent` tells whether
   * the player can scroll the list. `frameRenderTime` is the time budget per frame for creating rows, in milliseconds;
   * 0 creates all rows at once. At most `frameMaxNum` + 1 rows are created per frame.
   */
  addUIList<Item extends ListItem>(
    this: BaseView,
    scrollView: ScrollView,
    itemClass: new () => Item,
    touchEvent = true,
    frameRenderTime = 2,
    frameMaxNum = 2,
  ): UIList<Item> {
    const list = new UIList<Item>()
    list.frameRenderTime = frameRenderTime
    list.frameMaxNum = frameMaxNum
    list.init(scrollView, this, itemClass)
    scrollView.enabled = touchEvent
    this.#lists.push(list)
    return list
  }

  /**
   * Creates a list in a scroll view, which can be given by its path. Call it in `onInit`. `atOnce` creates all rows in
   * one frame instead of a few per frame. With `scrolls: false`, the player can't scroll the list.
   */
  addList<Item extends ListItem>(
    this: BaseView,
    scrollView: string | ScrollView,
    itemClass: new () => Item,
    { atOnce = false, scrolls = true } = {},
  ): UIList<Item> {
    const target = typeof scrollView === "string" ? this.need(scrollView, ScrollView) : scrollView
    return this.addUIList(target, itemClass, scrolls, atOnce ? 0 : undefined)
  }

  /**
   * Loads a picture into a sprite: a frame of an atlas, or another source given by `type`. Without a frame, clears the
   * sprite.
   */
  loadIcon(
    sprite: Sprite,
    atlas: string,
    frame: string,
    onShown?: (sprite: Sprite) => void,
    type = IconAseetType.UI_ATLAS,
    onFailed?: () => void,
  ): void {
    const icon = getOrAdd(this.#icons, sprite, () => new ItemIcon(sprite))
    icon.show(type, atlas, frame, onShown, onFailed)
  }

  /** Loads the icon of an item into a sprite. */
  loadGoodsIcon(sprite: Sprite, gtid: number): void {
    const goods = configGoods.getDataByKey(gtid)
    this.loadIcon(sprite, goods?.icon_group ?? "", goods?.icon ?? "")
  }

  /**
   * Loads a player's photo into a sprite, or the default one if there is no URL. `addTime` bypasses caches. If loading
   * fails, shows the default photo, unless there is an `onShown`: its caller shows a placeholder until then.
   */
  loadRemoteIcon(url: string, sprite: Sprite, onShown?: (sprite: Sprite) => void, addTime = false): void {
    const showDefault = () => this.loadIcon(sprite, "common", "grxx_ui_morentouxiang", onShown)
    if (!url || GlobalDefine.SERVER_LIST_TYPE === 0) showDefault()
    else {
      const address = addTime ? StringUtil.GetURLWithTime(url) : url
      this.loadIcon(sprite, "", address, onShown, IconAseetType.REMOTE, onShown ? undefined : showDefault)
    }
  }

  /** Shows the red dot of a path on a node. Each view has at most one dot per path. */
  addRedPoint(path: string, parentNode: Node, position: Readonly<Point>, type?: RedPointType, scale?: number): void {
    if (this.#redPoints.has(path)) return
    const dot = ISN("RedPointMgr").addRedPoint(path, parentNode, position, type, scale)
    if (dot) this.#redPoints.set(path, dot)
  }

  /**
   * Removes the red dot of a path. Call it before the dot's parent is destroyed, so that the path can get a new dot.
   */
  removeRedPoint(path: string): void {
    const dot = this.#redPoints.get(path)
    if (!dot) return
    this.#redPoints.delete(path)
    ISN("RedPointMgr").removeRedPoint(path, dot)
  }

  /** Plays music until the view closes. Then the music that it has interrupted continues. */
  playMusic(name: string): void {
    // A covered view comes to the front when it is opened again, but not when it only changes its music.
    audioMgr.playMusic(name, this, this.#isOpening)
  }

  /**
   * Shows an effect for a number of seconds; −1 keeps it until the view closes. `onReady` runs when its node exists.
   * Returns its id.
   */
  addUIEffect(
    url: string,
    parent: Node,
    seconds: number,
    position: Readonly<Point> = { x: 0, y: 0 },
    scale = 1,
    onReady?: (effect: UIEffectAsset, node: Node) => void,
  ): number {
    const id = ++this.#effectId
    const effect = UIEffectAsset.alloc(url, parent, seconds)
    effect.id = id
    effect.position = position
    effect.scale = scale
    effect.depth = 20
    effect.onFreed = () => this.#effects.delete(id)
    this.#effects.set(id, effect)
    if (onReady) effect.whenReady(node => onReady(effect, node))
    return id
  }

  removeUIEffect(id: number): void {
    this.#effects.get(id)?.free()
  }

  setUIEffect(id: number, position: Readonly<Point> = { x: 0, y: 0 }, scale = 1): void {
    const effect = this.#effects.get(id)
    if (!effect) return
    effect.position = position
    effect.scale = scale
  }

  getUIEffect(id: number): UIEffectAsset | undefined {
    return this.#effects.get(id)
  }

  /** Shows a character until the view closes. Returns its id. */
  addUnitModel(desc: UnitModelDesc, position: Readonly<Point> = { x: 0, y: 0 }, scale = 1): number {
    const { job, dressId, gender, parent, color, weapon, ornaments, face, shenqi, fate, wing, mount = 0 } = desc
    const id = ++this.#modelId
    const model = UIUnitModelObj.alloc(job, dressId, gender, parent)
    model.id = id
    model.position = position
    model.scale = scale
    model.setSkin(color, weapon, ornaments, face, shenqi, fate, wing)
    model.mount = mount
    model.onFreed = () => this.#models.delete(id)
    this.#models.set(id, model)
    return id
  }

  /** Shows a monster at a node until the view closes. Replaces the previous monster; `modelId` 0 only removes it. */
  showMonster(modelId: number, place: Node, scale: number): void {
    const before = this.#monsters.get(place)
    if (before?.modelId === modelId) {
      before.model.scale = scale
      return
    }
    before?.model.free()
    if (!modelId) return
    const model = UIUnitModelObj.allocModel(modelId, place)
    model.scale = scale
    model.direction = -1
    model.onFreed = () => this.#monsters.delete(place)
    this.#monsters.set(place, { modelId, model })
  }

  removeUnitModel(id: number): void {
    this.#models.get(id)?.free()
  }

  getUnitModel(id: number): UIUnitModelObj | undefined {
    return this.#models.get(id)
  }

  protected updateResources(dt: number): void {
    this.#timers?.update(dt)
    this.#tweens?.update(dt)
    for (const list of this.#lists) list.update()
  }

  protected releaseAtClose(): void {
    coroutine.stopGroup(`ui-${this.name}`)
    audioMgr.endMusic(this)
    this.#timers?.clear()
    this.undoOpening()
    for (const [sprite, icon] of this.#icons) {
      if (sprite.isValid) icon.close()
      else {
        // The sprite was destroyed while the view was open.
        icon.unload()
        this.#icons.delete(sprite)
      }
    }
    for (const list of this.#lists) {
      list.clearData()
      if (!list.keepsScrollPosition) list.toStart()
    }
    for (const effect of this.#effects.values()) effect.free()
    for (const model of this.#models.values()) model.free()
    for (const { model } of this.#monsters.values()) model.free()
    this.#tweens?.clear()
  }

  /** Runs the opening hooks. Timers that they start are stopped when the view is opened again. */
  protected duringOpening(open: () => void): void {
    this.#isOpening = true
    try {
      open()
    } finally {
      this.#isOpening = false
    }
  }

  /** Removes the event listeners, and the timers that the last opening has started. Other timers continue. */
  protected undoOpening(): void {
    for (const id of this.#openingTimers) this.removeTimer(id)
    this.#openingTimers.length = 0
    for (const [event, { listener }] of this.#subscriptions) normalEvent.off(event, listener)
    this.#subscriptions.clear()
    this.#missed.length = 0
  }

  /** Delivers the events that arrived while the view was hidden. */
  protected deliverMissed(): void {
    while (this.isVisible && this.#missed.length) {
      const { entry, values } = this.#missed.shift()!
      this.#deliver(entry, values)
    }
  }

  protected releaseAtDestroy(): void {
    for (const icon of this.#icons.values()) icon.unload()
    this.#icons.clear()
    for (const [path, dot] of this.#redPoints) ISN("RedPointMgr").removeRedPoint(path, dot)
    this.#redPoints.clear()
    for (const list of this.#lists) list.destroy()
    this.#lists.length = 0
  }

  #subscribe(entry: Subscription): void {
    const { event, action } = entry
    let known = this.#subscriptions.get(event)
    if (!known) {
      const entries: Subscription[] = []
      known = { entries, listener: (...values) => this.#dispatch(entries, values as never[]) }
      this.#subscriptions.set(event, known)
      normalEvent.on(event, known.listener)
    }
    if (known.entries.some(other => other.action === action)) printLogWarn(`${this.name}  already add!`)
    else known.entries.push(entry)
  }

  #dispatch(entries: readonly Subscription[], values: never[]): void {
    for (const entry of [...entries])
      if (this.isVisible || entry.whenHidden === "now") this.#deliver(entry, values)
      else if (entry.whenHidden === "later") this.#storeMissed(entry, values)
  }

  #deliver({ event, action, target }: Subscription, values: never[]): void {
    try {
      action.apply(target, values)
    } catch (error) {
      printLogException(error, `[NormalEvent] event-type: ${event} view: ${this.name}`)
    }
  }

  /** Stores an event for a hidden view. Of equal events, only the last is kept. */
  #storeMissed(entry: Subscription, values: never[]): void {
    const isSame = (other: Missed) =>
      other.entry === entry && other.values.length === values.length && other.values.every((v, i) => v === values[i])
    const earlier = this.#missed.findIndex(isSame)
    if (earlier >= 0) this.#missed.splice(earlier, 1)
    this.#missed.push({ entry, values })
  }
}
