/*
 * Lays out the exception window: a growing list of rows with wrapping text, and a refresh button
 * below it.
 */
import { Button, Label, List, Node, Well, Window } from "../../../ui/kit"

const row = (
  <Node name="itemLog" width={600} height={40}>
    <Label name="txtName" size="small" wrap align="left" width={600} top={5} />
  </Node>
)

export default (
  <Window mask="still" title="Last exceptions" height={1000}>
    <Well grow>
      <List name="scrollAssets" row={row} />
    </Well>
    <Button name="btnRef" text="Refresh" look="sky" />
  </Window>
)
