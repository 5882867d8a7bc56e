/*
 * Sets the mount stand above the growth panel on a bare 720 by 1280 node, without a window frame.
 */
import { Node } from "../../../../ui/kit"
import { Growth, Stand } from "../parts"

export default (
  <Node width={720} height={1280}>
    <Stand top={160} />
    <Growth top={716} height={372} />
  </Node>
)
