import { PackWindow } from "../common/parts"
import { blossom } from "./skin"

export default <PackWindow title="Gifts" thing="gift_pink" {...blossom} mask="still" />
