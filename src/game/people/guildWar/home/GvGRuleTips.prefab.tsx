import { Popup, ScrollText } from "../../../../ui/kit"

export default (
  <Popup title="Rules" width={640} mask>
    <ScrollText text="txtRule" width={596} height={452} />
  </Popup>
)
