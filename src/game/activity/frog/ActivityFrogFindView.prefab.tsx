import { FindWindow } from "../common/find/parts"
import { pond } from "./skin"

export default <FindWindow thing="find_teal" rules {...pond} />
