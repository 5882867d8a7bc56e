import { List, Medal, Node } from "../../../../ui/kit"
import { PAGE, Target } from "../parts"

export default (
  <Node {...PAGE}>
    <List name="scroll" row={<Target before={<Medal />} />} {...PAGE} />
  </Node>
)
