import { ResourceStrip, Window } from "../../../../ui/kit"
import { ShelfList } from "../../../shared/store/parts"

export default (
  <Window title="The war's counter" width={684} height={1040}>
    <ResourceStrip width={620} />
    <ShelfList height={810} />
  </Window>
)
