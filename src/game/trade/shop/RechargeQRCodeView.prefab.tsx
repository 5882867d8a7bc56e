/*
 * Lays out the popup for a payment code, with the picture hidden at first and a waiting text in
 * view. A picture of 328 centred on the field of 420 leaves a margin of 46 on each side.
 */
import { Label, Node, Popup, Sprite, Well } from "../../../ui/kit"

export default (
  <Popup title="Scan to pay">
    <Node name="code" width={420} height={420}>
      <Well look="white" width={420} height={420} />
      {/* Scanners need a white margin. */}
      <Sprite name="imgCode" size={328} active={false} />
      <Label name="txtWait" text="Fetching the code…" width={360} />
    </Node>
  </Popup>
)
