/*
 * Lays out the guild shop's window: a resource strip on top, and below it a well with the shelf
 * list.
 */
import { ResourceStrip, Well, Window } from "../../../../ui/kit"
import { ShelfList } from "../../../trade/mall/public/parts"

export default (
  <Window title="The guild's shop" width={684} height={1080}>
    <ResourceStrip width={620} />
    <Well grow width={652}>
      <ShelfList noteLines={2} />
    </Well>
  </Window>
)
