/*
 * Lays out the pet page with five slots on the shared `LoadoutPage`.
 */
import { PetSlot } from "../../shared/blocks"
import { LoadoutPage } from "../../shared/loadouts/LoadoutPage"

export default (
  <LoadoutPage slot={PetSlot} places={[1, 2, 3, 4, 5]} from={134} paper choose="Tap the pet that makes room" />
)
