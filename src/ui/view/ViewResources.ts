import type { Handler } from "../../base/EventInvoker"
import type { Event, EventValues } from "../../base/event"
import { GlobalDefine } from "../../base/GlobalDefine"
import { printLogException, printLogWarn } from "../../base/log"
import { TimerGroup } from "../../base/TimerGroup"
import type { Point } from "../../base/V2"
import type { Procedure } from "../../core/CoroutineGroup"
import { StringUtil } from "../../core/util/StringUtil"
import type { ScrollView } from "../../engine/components/ScrollView"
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

/** A character: its body, its hair and what it wears, as `UIUnitModelObj` takes them, and where it stands. */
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
  /** When a hidden view hears it. */
  whenHidden: "now" | "later" | "never"
}

interface Missed {
  entry: Subscription
  values: never[]
}

/**
 * What a view borrows while it is shown. Closing gives everything back by itself, in one fixed order, so no screen has to
 * unsubscribe or free by hand. Nothing is made before it is asked for.
 */
export abstract class ViewResources {
  /** Its registered name. */
  name = ""
  protected isVisible = true
  #timers: TimerGroup | null = null
  /** Timers that the opening has begun. */
  readonly #openingTimers: number[] = []
  #isOpening = false
  #tweens: TweenGroup | null = null
  readonly #lists: UIList[] = []
  /** Effects that still live, by ids that are never used twice. */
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
  /** What it hears as soon as it is no longer hidden. */
  readonly #missed: Missed[] = []

  /** `loop` below 0 repeats until the view closes. */
  addTimer(seconds: number, loop: number, handler: () => void, target: unknown = this): number {
    this.#timers ??= new TimerGroup(`ui-${this.name}`)
    const id = this.#timers.start(seconds, loop, handler, target)
    if (this.#isOpening) this.#openingTimers.push(id)
    return id
  }

  removeTimer(id: number): void {
    this.#timers?.stop(id)
  }

  /** A tween to set up and start at once. */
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

  /** Listens on `normalEvent` while the view is open. While it is hidden that waits until it returns, unless `hideTrigger`. */
  addEvent<E extends Event>(
    event: E,
    action: (...values: EventValues<E>) => void,
    target: unknown = this,
    hideTrigger = false,
  ): void {
    this.#subscribe({ event, action, target, whenHidden: hideTrigger ? "now" : "later" })
  }

  /** For what is over in a moment: whoever is hidden then misses it. */
  addMoment<E extends Event>(event: E, action: (...values: EventValues<E>) => void): void {
    this.#subscribe({ event, action, target: this, whenHidden: "never" })
  }

  /**
   * A list over a scroll view, with a class for its rows. Make it in `onInit`; its rows go at each closing. Without
   * `touchEvent` it stands still. Of its rows only `frameMaxNum` and one are made a frame; with a `frameRenderTime` of 0
   * all at once.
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

  /** Shows a picture in a sprite: the frame of an atlas, or what `type` says. Without a frame it shows nothing. */
  loadIcon(
    sprite: Sprite,
    atlas: string,
    frame: string,
    onShown?: (sprite: Sprite) => void,
    type = IconAseetType.UI_ATLAS,
  ): void {
    let icon = this.#icons.get(sprite)
    if (!icon) {
      icon = new ItemIcon(sprite)
      this.#icons.set(sprite, icon)
    }
    icon.show(type, atlas, frame, onShown)
  }

  /** Shows the picture of goods. */
  loadGoodsIcon(sprite: Sprite, gtid: number): void {
    const goods = configGoods.getDataByKey(gtid)
    this.loadIcon(sprite, goods?.icon_group ?? "", goods?.icon ?? "")
  }

  /** A player's own picture, or the usual head. `addTime`: past every cache. */
  loadRemoteIcon(url: string, sprite: Sprite, onShown?: (sprite: Sprite) => void, addTime = false): void {
    if (!url || GlobalDefine.SERVER_LIST_TYPE === 0) this.loadIcon(sprite, "common", "grxx_ui_morentouxiang", onShown)
    else this.loadIcon(sprite, "", addTime ? StringUtil.GetURLWithTime(url) : url, onShown, IconAseetType.REMOTE)
  }

  /** Shows the red dot of a path at a point of a node, once a path. */
  addRedPoint(path: string, parentNode: Node, position: Readonly<Point>, type?: RedPointType, scale?: number): void {
    if (this.#redPoints.has(path)) return
    const dot = ISN("RedPointMgr").addRedPoint(path, parentNode, position, type, scale)
    if (dot) this.#redPoints.set(path, dot)
  }

  /** Before the dot's node goes, so that the path can have another. */
  removeRedPoint(path: string): void {
    const dot = this.#redPoints.get(path)
    if (!dot) return
    this.#redPoints.delete(path)
    ISN("RedPointMgr").removeRedPoint(path, dot)
  }

  /** Shows an effect for so many seconds, or with −1 until the view closes. `onReady` is told once it has its node. */
  addUIEffect(
    url: string,
    parent: Node,
    seconds: number,
    position: Readonly<Point> = { x: 0, y: 0 },
    scale = 1,
    onReady?: (effect: UIEffectAsset) => void,
  ): number {
    const id = ++this.#effectId
    const effect = UIEffectAsset.alloc(url, parent, seconds)
    effect.id = id
    effect.position = position
    effect.scale = scale
    effect.depth = 20
    effect.onFreed = () => this.#effects.delete(id)
    this.#effects.set(id, effect)
    if (onReady) effect.whenReady(onReady)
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

  /** Shows a character until the view closes. */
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

  /** Lets a monster stand in a place until another one comes, or the view closes. With 0 nobody stands there. */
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
    this.#timers?.clear()
    this.dropOpening()
    for (const [sprite, icon] of this.#icons) {
      if (sprite.isValid) icon.close()
      else {
        // Name plates and the like come and go while their view is open.
        icon.unload()
        this.#icons.delete(sprite)
      }
    }
    for (const list of this.#lists) {
      list.clearData()
      if (!list.keepsPlace) list.toStart()
    }
    for (const effect of this.#effects.values()) effect.free()
    for (const model of this.#models.values()) model.free()
    for (const { model } of this.#monsters.values()) model.free()
    this.#tweens?.clear()
  }

  /** Runs what a view does at each opening. */
  protected duringOpening(open: () => void): void {
    this.#isOpening = true
    try {
      open()
    } finally {
      this.#isOpening = false
    }
  }

  /** Ends what the last opening has begun: the events it hears of and its timers. Others end what is under way. */
  protected dropOpening(): void {
    for (const id of this.#openingTimers) this.removeTimer(id)
    this.#openingTimers.length = 0
    for (const [event, { listener }] of this.#subscriptions) normalEvent.off(event, listener)
    this.#subscriptions.clear()
    this.#missed.length = 0
  }

  /** The view can be seen again: it hears what it has missed. */
  protected hearMissed(): void {
    while (this.isVisible && this.#missed.length) {
      const { entry, values } = this.#missed.shift()!
      this.#hear(entry, values)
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
      known = { entries, listener: (...values) => this.#tell(entries, values as never[]) }
      this.#subscriptions.set(event, known)
      normalEvent.on(event, known.listener)
    }
    if (known.entries.some(other => other.action === action)) printLogWarn(`${this.name}  already add!`)
    else known.entries.push(entry)
  }

  #tell(entries: readonly Subscription[], values: never[]): void {
    for (const entry of [...entries])
      if (this.isVisible || entry.whenHidden === "now") this.#hear(entry, values)
      else if (entry.whenHidden === "later") this.#miss(entry, values)
  }

  #hear({ event, action, target }: Subscription, values: never[]): void {
    try {
      action.apply(target, values)
    } catch (error) {
      printLogException(error, `[NormalEvent] event-type: ${event} view: ${this.name}`)
    }
  }

  /** Keeps what the view missed; of the same news the last is enough. */
  #miss(entry: Subscription, values: never[]): void {
    const isSame = (other: Missed) =>
      other.entry === entry && other.values.length === values.length && other.values.every((v, i) => v === values[i])
    const earlier = this.#missed.findIndex(isSame)
    if (earlier >= 0) this.#missed.splice(earlier, 1)
    this.#missed.push({ entry, values })
  }
}
