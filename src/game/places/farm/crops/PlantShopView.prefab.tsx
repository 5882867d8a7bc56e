import { ResourceStrip } from "../../../../ui/kit"
import { ShelfList } from "../../../shared/store/parts"
import { Panel } from "../parts"

export default (
  <Panel title="Seeds and more" height={812}>
    <ResourceStrip width={600} />
    <ShelfList height={588} />
  </Panel>
)
