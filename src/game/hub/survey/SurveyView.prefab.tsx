/*
 * Lays out a titled window around one list, whose row puts two buttons in the same spot. The claim
 * button starts inactive, so a row that isn't filled yet offers Answer.
 */
import { Button, Label, List, Sheet, Sprite, Well, Window } from "../../../ui/kit"

const row = (
  <Sheet name="survey" height={112} pad={0}>
    <Sprite size={72} left={18} picture="kit/token-72/violet/checklist" />
    <Label name="txtTitle" bold lines={2} align="left" left={108} right={200} />
    <Button name="btnGo" text="Answer" look="sky" small width={170} right={14} />
    <Button name="btnClaim" text="Claim" small width={170} right={14} active={false} />
  </Sheet>
)

export default (
  <Window title="We are all ears" height={280}>
    <Well grow>
      <List name="scroll" row={row} />
    </Well>
  </Window>
)
