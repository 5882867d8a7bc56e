import type { Event } from "../../../base/event"
import type { ViewTaking } from "../../../ui/view/enterViews"
import type { Looks } from "./looks"

/** What `LookSkinView` needs to know about a feature's looks. */
export interface LookKind extends Looks {
  canRaise(id: number): boolean
  inUse(): number
  skillInUse(): number
  raise(id: number): void
  /** An `id` of 0 takes the look off. */
  use(id: number): void
  useSkill(id: number): void
  /** Starts a fight with the look, whether it is owned or not. */
  tryOut?(id: number): void
  /** The column of `Attribute` with the name to show. */
  readonly attributeName: "name" | "desc"
  /** The view that compares the skill with its next milestone. */
  readonly milestones: ViewTaking<[id: number, level: number]>
  readonly scale: number
  readonly events: { readonly changed: Event; readonly chosen: Event<[look: number]>; readonly skill: Event<[]> }
}
