/*
 * Lays out a window with a list of tags and a Confirm button.
 */
import { Button, Label, List, Sheet, Sprite, Well, Window } from "../../../ui/kit"

/**
 * The tick starts hidden; `LabelRow` shows it on the chosen tag.
 */
const row = (
  <Sheet name="itemTag" height={84} press>
    <Label name="txtName" size="name" width={400} />
    <Sprite name="tick" size={44} right={20} picture="kit/token-44/go/tick" active={false} />
  </Sheet>
)

export default (
  <Window title="Who are you?" height={640}>
    <Well grow>
      <List name="scroll" row={row} />
    </Well>
    <Button name="btnSend" text="Confirm" />
  </Window>
)
