import { List, Medal, Node } from "../../../../ui/kit"
import { PAGE, Prey } from "../parts"

export default (
  <Node {...PAGE}>
    <List name="scroll" row={<Prey before={<Medal />} />} {...PAGE} />
  </Node>
)
