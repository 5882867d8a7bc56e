/*
 * Lays out the window for applicants: two rows of settings above a list that shares its area with
 * a notice for when it is empty. The view finds these nodes by paths such as `limit/btnLimit`, so
 * names here and there must change together.
 */
import { Choice, Empty, Label, List, Node, PersonRow, Row, Switch, Token, Well, Window } from "../../../../ui/kit"

/**
 * The buttons take up the right 168 of the row (100 + 68), which fits into the `room` of 184.
 */
const row = (
  <PersonRow about="txtLevel" room={184}>
    <Token name="btnRefuse" glyph="x" look="quiet" size={68} right={100} top={20} />
    <Token name="btnAccept" glyph="tick" look="go" size={68} right={16} top={20} />
  </PersonRow>
)

export default (
  <Window title="Applicants" height={964}>
    <Row name="auto" gap={16} width={620} height={68}>
      <Label text="Accept all applicants automatically" align="left" />
      <Switch name="togAuto" />
    </Row>
    <Row name="limit" gap={16} width={620} height={68}>
      <Label text="Who may apply" align="left" />
      <Choice name="btnLimit" width={220} />
    </Row>
    <Node name="applicants" grow width={632}>
      <Well inset={0} />
      <List name="scroll" inset={8} row={row} />
      <Empty text="No applicants yet" glyph="person" />
    </Node>
  </Window>
)
