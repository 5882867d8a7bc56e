/*
 * Lays out the catalogue by handing a cell to the shared `CardGroups` layout. Each cell is a wide
 * strip with the card on the left, and its name and up to three lines of attributes on the right.
 */
import { Label, Node, RichText, Sheet } from "../../../ui/kit"
import { CardGroups } from "./CardGroups"
import { FateSlot } from "./fateBlocks"

export default (
  <CardGroups
    title="All cards"
    height={164}
    cell={
      <Node name="cell" width={606} height={164} top={64} anchorY={1} active={false}>
        <Sheet width={600} height={154} radius={22} />
        <FateSlot name="card" size={108} left={20} y={3} />
        <Label name="txtName" size="name" align="left" left={146} width={440} top={14} />
        <RichText name="txtLines" align="left" lines={3} left={146} width={440} top={50} />
      </Node>
    }
  />
)
