/*
 * Lays out the window for choosing whom to ask out: a notice above a list of friends, whose shared
 * row gets a button for the date.
 */
import { Button, Empty, Label, List, Node, Window } from "../../../../ui/kit"
import { FavorRow } from "../friends/favorRow"

const row = (
  <FavorRow>
    <Button name="btnDate" text="Ask out" look="coral" small width={136} right={10} top={26} />
  </FavorRow>
)

export default (
  <Window title="Who is it?" height={1004}>
    <Label name="txtNotice" color="soft" lines={2} width={580} />
    <Node name="friends" width={640} grow>
      <List name="scroll" inset={0} row={row} />
      <Empty text="Make friends first" glyph="person" />
    </Node>
  </Window>
)
