/*
 * Lays out the report form: the player's name, a list of reasons, a description and optional
 * evidence. `InformView` fills it and finds the parts by their names.
 */
import { Button, Edit, Icon, Label, List, Row, Sheet, Sprite, Well, Window } from "../../../ui/kit"

/**
 * The row for one reason. The dot is centred in its box: 16 + 36 / 2 and 19 + 30 / 2 both give 34.
 */
const reason = (
  <Sheet name="itemReason" height={72} press>
    <Sprite name="box" size={36} left={16} top={14} picture="kit/box-18/white" />
    <Icon name="checkmark" glyph="dot" size={30} color="go" left={19} top={17} active={false} />
    <Label name="txtDesc" align="left" left={66} right={16} top={14} />
  </Sheet>
)

export default (
  <Window title="Report" height={1028}>
    <Row name="player" live gap={12} width={632} height={40} justify="center">
      <Label text="Player" color="soft" width={200} hug />
      <Label name="txtName" size="name" width={400} hug />
    </Row>
    <Well grow>
      <List name="scroll" row={reason} gap={8} />
    </Well>
    <Edit name="editBox" multiline height={140} />
    <Label text="Evidence, if there is any" size="small" color="soft" align="left" height={28} />
    <Edit name="evidence" multiline height={100} />
    <Button name="btnCommit" text="Report" look="danger" width={260} />
  </Window>
)
