/*
 * Builds the pets' loadout window with places 1 to 5.
 */
import { PetSlot } from "../../shared/blocks"
import { EventLoadoutWindow } from "./EventLoadoutWindow"

export default <EventLoadoutWindow title="Pets" slot={PetSlot} places={[1, 2, 3, 4, 5]} />
