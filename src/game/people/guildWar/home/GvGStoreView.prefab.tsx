/*
 * Lays out the shop's window: the strip of resources above, the shelves below.
 */
import { ResourceStrip, Well, Window } from "../../../../ui/kit"
import { ShelfList } from "../../../trade/mall/public/parts"

export default (
  <Window title="The war's shop" width={684} height={1084}>
    <ResourceStrip width={620} />
    <Well grow width={652}>
      <ShelfList />
    </Well>
  </Window>
)
