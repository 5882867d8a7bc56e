/*
 * Lays out the tournament's store, with a strip of resources above a well that holds the shelves.
 */
import { ResourceStrip, Well, Window } from "../../../../ui/kit"
import { ShelfList } from "../../../trade/mall/public/parts"

export default (
  <Window title="The tournament's tent" width={684} height={964}>
    <ResourceStrip width={620} />
    <Well grow width={652}>
      <ShelfList lines />
    </Well>
  </Window>
)
