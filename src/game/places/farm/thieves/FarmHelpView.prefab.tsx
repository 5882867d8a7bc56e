/*
 * A window with the list of requests, a text for when there are none, and a button to ignore them.
 * The row template below supplies the button and the `txtTold` line that `RequestRow` looks up by
 * name.
 */
import { Button, Empty, List, Node, PersonRow, Window } from "../../../../ui/kit"

const row = (
  <PersonRow about="txtTold">
    <Button name="btnHelp" text="Help" look="danger" small width={150} />
  </PersonRow>
)

export default (
  <Window title="Friends need help" width={664} height={744}>
    <Node name="requests" width={632} grow>
      <List name="scroll" row={row} inset={0} />
      <Empty text="Everything is quiet" glyph="barn" />
    </Node>
    <Button name="btnIgnore" text="Not today" look="quiet" width={260} />
  </Window>
)
