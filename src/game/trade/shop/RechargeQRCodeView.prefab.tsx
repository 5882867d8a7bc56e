import { Label, Node, Popup, Sprite, Well } from "../../../ui/kit"

export default (
  <Popup title="Scan to pay">
    <Node name="code" width={420} height={420}>
      <Well width={420} height={420} />
      <Sprite name="imgCode" size={388} active={false} />
      <Label name="txtWait" text="Fetching the code…" width={360} />
    </Node>
  </Popup>
)
