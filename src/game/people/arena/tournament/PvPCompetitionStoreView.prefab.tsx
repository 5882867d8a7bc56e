import { ResourceStrip, Window } from "../../../../ui/kit"
import { ShelfList } from "../../../trade/mall/public/parts"

export default (
  <Window title="The tournament's tent" width={684} height={1080}>
    <ResourceStrip width={620} />
    <ShelfList columns={2} lines height={850} />
  </Window>
)
