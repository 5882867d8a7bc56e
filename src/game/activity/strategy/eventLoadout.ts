import type { KV } from "../../../../build/generated/messages"
import { LOCKED } from "../../../config/contract/eventGames"
import { bestOf } from "../../shared/loadouts/bestOf"
import type { EventLoadoutKind } from "./EventLoadoutView"

/** Returns the rules for `bestOf` and `totalEffect`. Locked skills and pets count as level 0. */
export function effectRules<
  K extends Pick<EventLoadoutKind, "levelOf" | "placeOf" | "qualityOf" | "ownEffect" | "recommended">,
>(kind: K) {
  return {
    ownEffect: kind.ownEffect,
    qualityOf: kind.qualityOf,
    recommended: kind.recommended,
    levelOf: (id: number) => (kind.placeOf(id) === LOCKED ? 0 : kind.levelOf(id)),
  }
}

type BestSetRules = Pick<
  EventLoadoutKind,
  "places" | "list" | "placeOf" | "levelOf" | "qualityOf" | "ownEffect" | "recommended" | "worn" | "emptiesRest"
>

/** Returns the first free slot without a pending request. */
export function freePlace({ places, worn, pendingSlots }: EventLoadoutKind, id: number): number | undefined {
  return pendingSlots.find(
    id,
    places.filter(place => !worn(place)),
  )
}

/** Returns the slots that must change to use the best set. Undefined if nothing is unlocked. */
export function bestChanges(kind: BestSetRules): KV[] | undefined {
  const best = bestOf(effectRules(kind), kind.list())
  if (!best.length) return undefined
  return kind.places.flatMap((place, i) => {
    const id = best[i] ?? 0
    const isKept = !id && !kind.emptiesRest
    return isKept || kind.worn(place) === id ? [] : [{ k: place, v: id }]
  })
}
