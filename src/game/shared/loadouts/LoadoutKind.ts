import type { KV } from "../../../../build/generated/messages"
import type { Texts } from "../../../../build/generated/texts"
import type { Event } from "../../../base/event"
import type { Node } from "../../../engine/Node"
import type { BaseView } from "../../../ui/view/BaseView"
import type { PendingSlots } from "./PendingSlots"
import type { SkillPlace } from "./skills"

type Price = readonly (readonly number[])[]

/** Things of which a few are worn, in sets that the player names: skills and pets. */
export interface LoadoutKind {
  /** The places that the player fills. */
  readonly places: readonly number[]
  /** Shared with the pages of single ones. */
  readonly pendingSlots: PendingSlots
  /** How many sets there are. */
  readonly tabs: number
  /** The name under which `TabRenameView` and the goods' composing know them. */
  readonly system: "skill" | "pet"
  readonly composeType: number
  /** Things that may be seen, in the order of the list. */
  list(): number[]
  /** 0 until it is owned. */
  levelOf(id: number): number
  qualityOf(id: number): number
  /** What reaching a level costs; nothing when there is no such level. */
  priceAt(id: number, level: number): Price | undefined
  /** What owning it at a level gives. */
  ownEffect(id: number, level: number): Price
  canRaise(id: number): boolean
  composable(): KV[]
  recommended(): readonly number[]
  /** What is worn at a place now, and in one of the sets. */
  worn(place: number): SkillPlace
  placeIn(tab: number, place: number): SkillPlace
  /** Where it is worn; 0: nowhere. */
  wornAt(id: number): number
  /** The first free place that nothing else is on its way to. */
  emptyFor(id: number): number | undefined
  currentTab(): number
  tabName(tab: number): string
  /** Fills a `SkillSlot` or a `PetSlot`. */
  showSlot(view: BaseView, slot: Node, place: SkillPlace): void
  redPath(family: "equip" | "upgrade" | "compose"): string

  /** Says what a locked place waits for. */
  showLockReason(place: number): void
  open(id: number): void
  /** 0 takes off what is there. */
  wearAt(place: number, id: number): void
  wearBest(ids: readonly number[]): void
  raise(ids: readonly number[]): void
  chooseTab(tab: number): void
  /** What the chat carries of a set. */
  share(tab: number): { readonly linkType: number; readonly showString: string; readonly cacheData: object }

  readonly texts: { readonly help: Texts; readonly nothingToRaise: Texts }
  readonly raiseSound: string
  readonly events: {
    readonly worn: readonly Event[]
    readonly list: readonly Event[]
    /** One that waits for the player to say which makes room. */
    readonly waits: Event<[id: number]>
    readonly tabs: readonly Event[]
  }
}
