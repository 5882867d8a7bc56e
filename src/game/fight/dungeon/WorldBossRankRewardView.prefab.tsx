/*
 * Fills a window with one scrolling list, whose rows are drawn as PrizeLine blocks.
 */
import { List, Well, Window } from "../../../ui/kit"
import { PrizeLine } from "../../people/rank/public/prizeBlocks"

export default (
  <Window title="Prizes" height={736}>
    <Well grow>
      <List name="scroll" row={<PrizeLine />} />
    </Well>
  </Window>
)
