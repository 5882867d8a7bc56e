/*
 * Lays out the window for writing a request. Both titles take the same place in the column, and
 * the view activates the one that fits: a date or a proposal.
 */
import { Button, Column, Edit, Icon, Label, Row, Window } from "../../../../ui/kit"

export default (
  <Window width={624} gap={24}>
    <Icon glyph="love-letter" size={120} color="coral" />
    <Column height={48}>
      <Label name="txtDate" text="Ask for a date" size="title" width={520} top={0} />
      <Label name="txtProposal" text="Ask for a hand" size="title" width={520} top={0} active={false} />
    </Column>
    <Edit name="edit" multiline max={120} width={560} height={180} />
    <Row gap={24}>
      <Button name="btnCancel" text="Not yet" look="quiet" width={240} />
      <Button name="btnSend" text="Send" look="coral" width={240} />
    </Row>
  </Window>
)
