import { Node } from "../../../../ui/kit"
import { Growth, Stand } from "../parts"

export default (
  <Node width={720} height={1280}>
    <Stand top={156} />
    <Growth top={704} />
  </Node>
)
