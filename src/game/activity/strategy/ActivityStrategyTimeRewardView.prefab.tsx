/*
 * Sets up the shared supply window for the event's parcel.
 */
import { SupplyWindow } from "../common/parts"
import { skin } from "./skin"

export default (
  <SupplyWindow title="Parcel" thing="parcel_blue" text="Every few hours, and more with each victory" rules {...skin} />
)
