import { PetSlot } from "../../shared/blocks"
import { RaisedWindow } from "../../shared/loadouts/RaisedWindow"

export default <RaisedWindow slot={PetSlot} />
