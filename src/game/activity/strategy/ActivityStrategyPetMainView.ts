/*
 * Binds the shared loadout view to the `pets` kind.
 */
import { EventLoadoutView } from "./EventLoadoutView"
import { pets } from "./kinds"

export class ActivityStrategyPetMainView extends EventLoadoutView {
  readonly kind = pets
}
