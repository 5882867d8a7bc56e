import type { Event } from "../../../base/event"
import type { ViewTaking } from "../../../ui/view/enterViews"
import type { Looks } from "./looks"

/** What the page of a feature's looks needs besides the looks. */
export interface LookKind extends Looks {
  canRaise(id: number): boolean
  inUse(): number
  skillInUse(): number
  raise(id: number): void
  /** 0 takes it off. */
  use(id: number): void
  useSkill(id: number): void
  /** Lends it for a fight, owned or not. */
  tryOut?(id: number): void
  /** The column that names an attribute. */
  readonly attributeName: "name" | "desc"
  /** The view that shows what the skill will become. */
  readonly milestones: ViewTaking<[id: number, level: number]>
  readonly scale: number
  readonly events: { readonly changed: Event; readonly chosen: Event<[look: number]>; readonly skill: Event<[]> }
}
