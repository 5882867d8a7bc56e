import { PetSlot } from "../../shared/blocks"
import { LentWindow } from "./LentWindow"

export default <LentWindow title="Pets" slot={PetSlot} places={[1, 2, 3, 4, 5]} />
