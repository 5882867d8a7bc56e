import { ResourceStrip, Window } from "../../../../ui/kit"
import { ShelfList } from "../../../trade/mall/public/parts"

export default (
  <Window title="The guild's store" width={684} height={1080}>
    <ResourceStrip width={620} />
    <ShelfList noteLines={2} height={850} />
  </Window>
)
