import { LoadoutMainView } from "../../shared/loadouts/LoadoutMainView"
import { petKind } from "./petKind"

/** The page of pets: the worn ones, all others, and the loadouts. */
export class PetMainView extends LoadoutMainView {
  override readonly kind = petKind()
}
