import { Label, List, Popup, Sheet, Well } from "../../../../ui/kit"

const row = (
  <Sheet name="itemServer" height={72}>
    <Label name="txtServer" bold />
  </Sheet>
)

export default (
  <Popup title="Realms at war" height={500} mask>
    <Well grow width={500}>
      <List name="scroll" row={row} />
    </Well>
  </Popup>
)
