import type { KV } from "../../../../build/generated/messages"
import type { Texts } from "../../../../build/generated/texts"
import type { Event } from "../../../base/event"
import type { ChatLinkType } from "../../../config/contract/chat"
import type { ComposeKind } from "../../../config/contract/goods"
import type { Pairs } from "../../../config/pairs"
import type { Node } from "../../../engine/Node"
import type { BaseView } from "../../../ui/view/BaseView"
import type { PendingSlots } from "./PendingSlots"
import type { SkillPlace } from "./skills"

/** What `LoadoutMainView` needs to know about skills or pets. */
export interface LoadoutKind {
  /** Numbers of the slots that the player fills. */
  readonly places: readonly number[]
  /** Shared with the views of single skills or pets. */
  readonly pendingSlots: PendingSlots
  /** Number of loadouts. */
  readonly tabs: number
  /** The name for `TabRenameView`, and the type for requests that compose goods. */
  readonly system: "skill" | "pet"
  readonly composeType: ComposeKind
  /** Ids of the visible skills or pets, in the list's order. */
  list(): number[]
  /** The level of a skill or pet. 0: not owned. */
  levelOf(id: number): number
  qualityOf(id: number): number
  /** The price of reaching a level. Undefined if there is no such level. */
  priceAt(id: number, level: number): Pairs | undefined
  /** The attributes that a skill or pet of a level gives as soon as it is owned. */
  ownEffect(id: number, level: number): Pairs
  canRaise(id: number): boolean
  /** Whether any visible skill or pet can be composed. */
  canCompose(): boolean
  /** The goods to compose, and how many times. */
  composable(): KV[]
  recommended(): readonly number[]
  /** The content of a slot, now and in a saved loadout. */
  worn(place: number): SkillPlace
  placeIn(tab: number, place: number): SkillPlace
  /** The slot that holds a skill or pet. 0: none. */
  wornAt(id: number): number
  /** The first free slot without a pending request. */
  emptyFor(id: number): number | undefined
  currentTab(): number
  tabName(tab: number): string
  /** Fills a `SkillSlot` or a `PetSlot`. */
  showSlot(view: BaseView, slot: Node, place: SkillPlace): void
  redPath(family: "equip" | "upgrade" | "compose"): string

  /** Shows what unlocks a slot. */
  showLockReason(place: number): void
  open(id: number): void
  /** An `id` of 0 empties the slot. */
  wearAt(place: number, id: number): void
  wearBest(ids: readonly number[]): void
  raise(ids: readonly number[]): void
  chooseTab(tab: number): void
  /** The data with which the chat shares a loadout. */
  share(tab: number): { readonly linkType: ChatLinkType; readonly showString: string; readonly cacheData: object }

  readonly texts: { readonly help: Texts; readonly nothingToRaise: Texts }
  readonly raiseSound: string
  readonly events: {
    readonly worn: readonly Event[]
    readonly list: readonly Event[]
    /** Emitted with the id of a skill or pet when the player equips it and all slots are full. */
    readonly waits: Event<[id: number]>
    readonly tabs: readonly Event[]
  }
}
