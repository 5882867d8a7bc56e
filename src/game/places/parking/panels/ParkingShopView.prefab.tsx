import { ResourceStrip } from "../../../../ui/kit"
import { Panel } from "../../../shared/blocks"
import { ShelfList } from "../../../trade/mall/public/parts"

export default (
  <Panel title="Stable shop" height={880}>
    <ResourceStrip width={620} />
    <ShelfList height={656} />
  </Panel>
)
