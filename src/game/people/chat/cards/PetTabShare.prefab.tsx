/*
 * Declares the PetTabShare card as a pressable Loadout of places 1 to 5.
 */
import { Loadout } from "./loadoutPaper"

export default <Loadout card="PetTabShare" places={[1, 2, 3, 4, 5]} press />
