/*
 * Lays out a window with a scrolling list whose rows are buttons, one per server.
 */
import { Button, List, Well, Window } from "../../../ui/kit"

const row = <Button name="itemServer" label="txtName" look="sky" width={560} />

export default (
  <Window mask="still" title="Where to?" height={520}>
    <Well grow>
      <List name="scrollServerList" row={row} />
    </Well>
  </Window>
)
