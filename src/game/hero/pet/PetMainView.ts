import { LoadoutMainView } from "../../shared/loadouts/LoadoutMainView"
import { petKind } from "./petKind"

/** The page of pets: those that walk along, all others, and the player's sets of them. */
export class PetMainView extends LoadoutMainView {
  override readonly kind = petKind()
}
