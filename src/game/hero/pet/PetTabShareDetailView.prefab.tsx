/*
 * Lays out the window of a shared pet set with five slots.
 */
import { PetSlot } from "../../shared/blocks"
import { SharedSetWindow } from "../../shared/loadouts/SharedSetWindow"

export default <SharedSetWindow title="Pets" slot={PetSlot} places={[1, 2, 3, 4, 5]} />
