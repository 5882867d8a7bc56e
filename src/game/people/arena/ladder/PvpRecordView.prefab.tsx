/*
 * Lays out the list of past fights, each row with its score change and buttons to share and replay
 * it. `Empty` lies in the same box as the list, and `PvpRecordView` switches it on when there are
 * no rows.
 */
import { Empty, Icon, Label, List, Node, PersonRow, Token, Well, Window } from "../../../../ui/kit"

const row = (
  <PersonRow about="txtTime">
    <Node name="score" width={96} height={40}>
      <Icon glyph="trophy" size={30} color="gold" left={0} />
      <Label name="txtScore" bold align="left" left={38} right={0} />
    </Node>
    <Token name="btnShare" glyph="share" look="sky" size={68} />
    <Token name="btnGo" glyph="play-button" look="go" size={68} />
  </PersonRow>
)

export default (
  <Window title="Your fights" container="content" width={684} height={1052}>
    <Node name="records" width={652} grow>
      <Well inset={0} />
      <List name="scrollPvp" pad={4} row={row} inset={8} />
      <Empty text="No fights yet" glyph="crossed-swords" />
    </Node>
  </Window>
)
