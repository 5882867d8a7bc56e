/*
 * Lays out the shop, with the player's resources above the shelves of goods.
 */
import { ResourceStrip, Well, Window } from "../../../ui/kit"
import { ShelfList } from "../../trade/mall/public/parts"

export default (
  <Window title="Medal shop" look="teal" height={1100}>
    <ResourceStrip width={632} />
    <Well grow>
      <ShelfList />
    </Well>
  </Window>
)
