/*
 * Lays out the window of draw probabilities and gives CardGroups an inactive cell that holds one
 * FateSlot named card.
 */
import { Node } from "../../../ui/kit"
import { CardGroups } from "./CardGroups"
import { FateSlot } from "./fateBlocks"

export default (
  <CardGroups
    title="What fate deals"
    height={130}
    window={704}
    cell={
      <Node name="cell" width={146} height={130} top={64} anchorY={1} active={false}>
        <FateSlot name="card" size={112} />
      </Node>
    }
  />
)
