/*
 * Lays out the shop as a resource strip above a list of goods in two columns.
 */
import { ResourceStrip } from "../../../../ui/kit"
import { Panel } from "../../../shared/blocks"
import { ShelfList } from "../../../trade/mall/public/parts"

export default (
  <Panel still title="Seeds and more" height={812}>
    <ResourceStrip width={616} />
    <ShelfList columns={2} height={588} />
  </Panel>
)
