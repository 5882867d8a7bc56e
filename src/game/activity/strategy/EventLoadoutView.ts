import type { KV } from "../../../../build/generated/messages"
import { Texts } from "../../../../build/generated/texts"
import type { Event } from "../../../base/event"
import { LOCKED } from "../../../config/contract/eventGames"
import { IDEA } from "../../../config/contract/eventGoods"
import type { Pairs } from "../../../config/pairs"
import { textWith } from "../../../core/util/textWith"
import { Button } from "../../../engine/components/Button"
import { Label } from "../../../engine/components/Label"
import type { Node } from "../../../engine/Node"
import { quickTaps } from "../../../engine/quickTaps"
import { ListItem } from "../../../ui/list/ListItem"
import type { UIList } from "../../../ui/list/UIList"
import { tip } from "../../../ui/text/tip"
import { BaseView } from "../../../ui/view/BaseView"
import { need } from "../../../ui/view/need"
import { BagEventDefine } from "../../hero/bag/BagDefine"
import type { PendingSlots } from "../../shared/loadouts/PendingSlots"
import type { SkillPlace } from "../../shared/loadouts/skills"
import { totalEffect } from "../../shared/loadouts/totalEffect"
import { showPrice } from "../../shared/prices"
import { bestChanges, effectRules, freePlace } from "./eventLoadout"
import { ActivityStrategyEvent } from "./StrategyDefine"

/** What `EventLoadoutView` needs to know about the skills or pets of the event character. */
export interface EventLoadoutKind {
  /** Numbers of the slots that the player fills. */
  readonly places: readonly number[]
  /** The ids of all skills or pets, in the list's order. */
  list(): number[]
  /** The slot that holds it. 0: none. `LOCKED`: not unlocked yet. */
  placeOf(id: number): number
  levelOf(id: number): number
  qualityOf(id: number): number
  nameOf(id: number): string
  /** Describes the effect in fights. */
  about(id: number): string
  /** The unlock price in `IDEA` goods. */
  priceOf(id: number): number
  /** The attributes that owning it at a level gives. */
  ownEffect(id: number, level: number): Pairs
  /** Ids recommended for the character's job. */
  recommended(): readonly number[]
  /** The id in a slot. */
  worn(place: number): number | undefined
  /** Shared with the views of single skills or pets. */
  readonly pendingSlots: PendingSlots
  /** Fills a `SkillSlot` or a `PetSlot`. */
  showSlot(view: BaseView, slot: Node, place: SkillPlace): void
  unlock(id: number): void
  /** Requests changes of slots. `k` is the slot and `v` the new id. 0 empties the slot. */
  changeSlots(changes: KV[]): void
  /** Whether the best set empties the slots that it doesn't fill. */
  readonly emptiesRest: boolean
  /** The message if the best set is requested before anything is unlocked. */
  readonly noneUnlocked: Texts
  /** Opens the details of a skill or pet. */
  open(id: number): void
  readonly listUpdate: Event
  /**
   * Emitted when the player equips the skill or pet `id` in its details view while all slots are full. The list view
   * then lets the player choose the slot whose content is replaced.
   */
  readonly slotNeeded: Event<[id: number]>
}

/** A skill or pet in the list. */
class EventLoadoutCell extends ListItem<number, EventLoadoutView> {
  override onInit(): void {
    this.onClick("", () => this.view.openOrUnlock(this.data))
    // The whole cell handles taps.
    this.need("slot").get(Button)!.enabled = false
    this.onClick("btnWear", () => this.view.wear(this.data))
    this.onClick("btnRemove", () => this.view.wearAt(this.view.kind.placeOf(this.data), 0))
  }

  override onRender(id: number): void {
    const { kind } = this.view
    const place = kind.placeOf(id)
    const isLocked = place === LOCKED
    const slot = this.need("slot")
    kind.showSlot(this.view, slot, { id, level: isLocked ? undefined : kind.levelOf(id) })
    this.need("imgDark").active = isLocked
    this.need("imgLock").active = isLocked
    this.need("price").active = isLocked
    if (isLocked) showPrice(this.view, this.need("price/cost"), IDEA, kind.priceOf(id))
    this.need("imgRecommended").active = kind.recommended().includes(id)
    this.need("imgWorn").active = place > 0
    this.need("btnWear").active = place === 0
    this.need("btnRemove").active = place > 0
  }
}

/** The slots and the list of all skills or pets of the event character. Its prefab is an `EventLoadoutWindow`. */
export abstract class EventLoadoutView extends BaseView {
  abstract readonly kind: EventLoadoutKind
  #list!: UIList<EventLoadoutCell>
  /** The skill or pet for which the player has to choose a slot. 0: none. */
  #chosen = 0

  override onInit(): void {
    this.#list = this.addList("scroll", EventLoadoutCell)
    for (const place of this.kind.places) {
      this.onClick(`top/worn/slot${place}/slot`, () => this.#onPlace(place))
      this.onClick(`top/worn/slot${place}/btnRemove`, () => this.wearAt(place, 0))
    }
    this.onClick("top/btnWearMask", () => this.#choose(0))
    this.onClick("btnWearAll", () => this.#wearBest())
  }

  override registerUpdateHandler(): void {
    this.addEvent(this.kind.listUpdate, this.#show)
    // The event's state, also after a reconnect.
    this.addEvent(ActivityStrategyEvent.OnStrategyInfoBack, this.#show)
    this.addEvent(this.kind.slotNeeded, this.#choose)
    this.addEvent(BagEventDefine.GOODS_INFO_UPDATE, () => this.#list.updateAll())
  }

  override onAfterOpen(): void {
    audioMgr.playSound("common_jiemian")
    this.kind.pendingSlots.clear()
    this.#choose(0)
    this.#show()
  }

  /** Opens the details, or asks whether to unlock a locked skill or pet for its price. */
  openOrUnlock(id: number): void {
    const { kind } = this
    if (kind.placeOf(id) !== LOCKED) {
      kind.open(id)
      return
    }
    const bonus = textWith(Texts.BonusPercent, totalEffect(kind, [id]))
    uiMgr.openView("ActivityStrategyConfirmView", {
      about: `<b>${kind.nameOf(id)}</b> · ${bonus}<br/>${kind.about(id)}`,
      desc1: GetLanguage(Texts.UnlockFor),
      goodsId: IDEA,
      num: kind.priceOf(id),
      cb: answer => answer && kind.unlock(id),
    })
  }

  wear(id: number): void {
    const place = freePlace(this.kind, id)
    if (place) this.wearAt(place, id)
    else this.#choose(id)
  }

  wearAt(place: number, id: number): void {
    if (!this.#chosen) this.kind.changeSlots([{ k: place, v: id }])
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
    this.wearAt(place, chosen)
  }

  #choose(id: number): void {
    this.#chosen = id
    this.need("top/btnWearMask").active = id > 0
    this.need("top/txtChoose").active = id > 0
    this.need("top/txtEffect").active = !id
    // A tap fills the slot. A quick second tap must not open the details of its content.
    for (const place of this.kind.places) quickTaps.setSubject(this.need(`top/worn/slot${place}/slot`), id > 0)
  }

  #wearBest(): void {
    const { kind } = this
    const changes = bestChanges(kind)
    if (changes === undefined) tip(kind.noneUnlocked)
    else if (changes.length) kind.changeSlots(changes)
  }

  #show(): void {
    const { kind } = this
    const all = kind.list()
    this.#list.datas = all
    this.need("top/txtEffect", Label).text = textWith(Texts.BonusPercent, totalEffect(effectRules(kind), all))
    for (const place of kind.places) {
      const id = kind.worn(place)
      if (id) kind.pendingSlots.fill(place)
      const node = this.need(`top/worn/slot${place}`)
      kind.showSlot(this, need(node, "slot"), id ? { id, level: kind.levelOf(id) } : "empty")
      need(node, "btnRemove").active = !!id
    }
  }
}
