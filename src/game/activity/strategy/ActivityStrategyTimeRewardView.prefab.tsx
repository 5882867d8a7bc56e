import { SupplyWindow } from "../common/parts"
import { skin } from "./skin"

export default (
  <SupplyWindow
    title="Parcel"
    thing="cardboard-box"
    text="Every few hours, and more with each victory"
    rules
    {...skin}
  />
)
