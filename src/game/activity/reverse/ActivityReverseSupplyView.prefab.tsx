/*
 * A `SupplyWindow` with this event's title, picture, text and look.
 */
import { SupplyWindow } from "../common/parts"
import { wild } from "./parts"

export default (
  <SupplyWindow title="Supplies" thing="bones_violet" text="Every few hours new bones lie at the gate" {...wild} />
)
