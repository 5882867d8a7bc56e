import type { KV } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import type { Event } from "../../../base/event"
import { format } from "../../../base/format"
import { Button } from "../../../engine/components/Button"
import { Label } from "../../../engine/components/Label"
import { ScrollView } from "../../../engine/components/ScrollView"
import type { Node } from "../../../engine/Node"
import { quickTaps } from "../../../engine/quickTaps"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { BagEventDefine } from "../../hero/bag/BagDefine"
import { bestOf, totalEffect } from "../../shared/loadouts/LoadoutMainView"
import type { PendingSlots } from "../../shared/loadouts/PendingSlots"
import type { SkillPlace } from "../../shared/loadouts/skills"
import { showPrice } from "../../shared/prices"
import { IDEA, LOCKED } from "./StrategyDefine"

/** Things that the event lends its hero, of which five are in use: skills and pets. */
export interface LentKind {
  readonly places: readonly number[]
  list(): number[]
  /** `LOCKED`, 0 while it isn't in use, else its place. */
  placeOf(id: number): number
  levelOf(id: number): number
  qualityOf(id: number): number
  /** In ideas. */
  priceOf(id: number): number
  ownEffect(id: number, level: number): readonly (readonly number[])[]
  /** By the calling. */
  recommended(): readonly number[]
  worn(place: number): number | undefined
  /** Shared with the pages of single ones. */
  readonly ahead: PendingSlots
  showSlot(view: BaseView, slot: Node, place: SkillPlace): void
  unlock(id: number): void
  /** Things by place; 0 empties it. */
  put(changes: KV[]): void
  /** The finest clear the places that they leave over. */
  readonly clearsRest: boolean
  readonly nothingToUse: Texts
  /** Opens the thing's own page. */
  open(id: number): void
  readonly changed: Event
  /** One waits for the player to say which makes room. */
  readonly waits: Event<[id: number]>
}

class LentItem extends ListItem<number, LentMainView> {
  override onInit(): void {
    this.onClick("", () => this.view.look(this.data))
    // The whole cell answers taps.
    this.need("slot").get(Button)!.enabled = false
    this.onClick("btnWear", () => this.view.wear(this.data))
    this.onClick("btnRemove", () => this.view.put(this.view.kind.placeOf(this.data), 0))
  }

  override onRender(id: number): void {
    const { kind } = this.view
    const place = kind.placeOf(id)
    const isLocked = place === LOCKED
    const slot = this.need("slot")
    kind.showSlot(this.view, slot, { id, level: isLocked ? undefined : kind.levelOf(id) })
    for (const part of ["imgFrame", "imgIcon"]) need(slot, part).opacity = isLocked ? 0.5 : 1
    this.need("imgLock").active = isLocked
    this.need("price").active = isLocked
    if (isLocked) showPrice(this.view, this.need("price/cost"), IDEA, kind.priceOf(id))
    this.need("imgRecommended").active = kind.recommended().includes(id)
    this.need("imgWorn").active = place > 0
    this.need("btnWear").active = place === 0
    this.need("btnRemove").active = place > 0
  }
}

/** What is in use above all that there is. Its prefab is a `LentWindow`. */
export abstract class LentMainView extends BaseView {
  abstract readonly kind: LentKind
  #list!: UIList<LentItem>
  /** Waits for a place that it takes from another; 0: none. */
  #chosen = 0

  override onInit(): void {
    this.#list = this.addUIList(this.need("scroll", ScrollView), LentItem)
    for (const place of this.kind.places) {
      this.onClick(`top/worn/slot${place}/slot`, () => this.#onPlace(place))
      this.onClick(`top/worn/slot${place}/btnRemove`, () => this.put(place, 0))
    }
    this.onClick("top/btnWearMask", () => this.#choose(0))
    this.onClick("btnWearAll", () => this.#wearBest())
  }

  override registerUpdateHandler(): void {
    this.addEvent(this.kind.changed, () => this.#show())
    this.addEvent(this.kind.waits, this.#choose)
    this.addEvent(BagEventDefine.GOODS_INFO_UPDATE, () => this.#list.updateAll())
  }

  override onAfterOpen(): void {
    audioMgr.playSound("common_jiemian")
    this.kind.ahead.clear()
    this.#choose(0)
    this.#show()
  }

  /** A locked one asks for its price first. */
  look(id: number): void {
    const { kind } = this
    if (kind.placeOf(id) !== LOCKED) {
      kind.open(id)
      return
    }
    uiMgr.openView("ActivityStrategyConfirmView", {
      desc1: GetLanguage(Texts.UnlockFor),
      goodsId: IDEA,
      num: kind.priceOf(id),
      cb: answer => answer && kind.unlock(id),
    })
  }

  wear(id: number): void {
    const place = freePlace(this.kind, id)
    if (place) this.put(place, id)
    else this.#choose(id)
  }

  put(place: number, id: number): void {
    if (!this.#chosen) this.kind.put([{ k: place, v: id }])
  }

  #onPlace(place: number): void {
    const worn = this.kind.worn(place)
    if (!worn) return
    const chosen = this.#chosen
    if (!chosen) {
      this.kind.open(worn)
      return
    }
    this.#choose(0)
    this.put(place, chosen)
  }

  #choose(id: number): void {
    this.#chosen = id
    this.need("top/btnWearMask").active = id > 0
    this.need("top/txtChoose").active = id > 0
    this.need("top/txtEffect").active = !id
    // A tap on a place fills it, and only later opens what it holds.
    for (const place of this.kind.places) quickTaps.setSubject(this.need(`top/worn/slot${place}/slot`), id > 0)
  }

  #wearBest(): void {
    const { kind } = this
    const changes = bestChanges(kind)
    if (changes === undefined) tip(kind.nothingToUse)
    else if (changes.length) kind.put(changes)
  }

  #show(): void {
    const { kind } = this
    const all = kind.list()
    this.#list.datas = all
    this.need("top/txtEffect", Label).text = format(GetLanguage(Texts.BonusPercent), totalEffect(usable(kind), all))
    for (const place of kind.places) {
      const id = kind.worn(place)
      if (id) kind.ahead.fill(place)
      const node = this.need(`top/worn/slot${place}`)
      kind.showSlot(this, need(node, "slot"), id ? { id, level: kind.levelOf(id) } : "empty")
      need(node, "btnRemove").active = !!id
    }
  }
}

/** The first free place that nothing else is on its way to. */
export function freePlace({ places, worn, ahead }: LentKind, id: number): number | undefined {
  return ahead.find(
    id,
    places.filter(place => !worn(place)),
  )
}

type Finest = Pick<
  LentKind,
  "places" | "list" | "placeOf" | "levelOf" | "qualityOf" | "ownEffect" | "recommended" | "worn" | "clearsRest"
>

/** What has to change for the finest to be in use; nothing at all where there is none to use. */
export function bestChanges(kind: Finest): KV[] | undefined {
  const best = bestOf(usable(kind), kind.list())
  if (!best.length) return undefined
  return kind.places.flatMap((place, i) => {
    const id = best[i] ?? 0
    const isLeft = !id && !kind.clearsRest
    return isLeft || (id && kind.worn(place) === id) ? [] : [{ k: place, v: id }]
  })
}

/** Locked ones count for nothing. */
function usable<K extends Pick<LentKind, "levelOf" | "placeOf" | "qualityOf" | "ownEffect" | "recommended">>(kind: K) {
  return {
    ownEffect: kind.ownEffect,
    qualityOf: kind.qualityOf,
    recommended: kind.recommended,
    levelOf: (id: number) => (kind.placeOf(id) === LOCKED ? 0 : kind.levelOf(id)),
  }
}
