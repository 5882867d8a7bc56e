import { SupplyWindow } from "../common/parts"
import { week } from "./skin"

export default (
  <SupplyWindow title="Parcel" text="It comes every few hours, and grows with your victories." rules {...week} />
)
