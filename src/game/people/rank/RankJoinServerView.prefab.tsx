import { Label, List, Sheet, Well, Window } from "../../../ui/kit"

const row = (
  <Sheet name="server" height={72} width={184}>
    <Label name="txtServer" bold width={160} />
  </Sheet>
)

export default (
  <Window title="Realms that take part" container="content" width={640} height={340}>
    <Well grow>
      <List name="scroll" row={row} columns={3} />
    </Well>
  </Window>
)
