import { PackWindow } from "../common/parts"
import { week } from "./skin"

export default <PackWindow title="Gifts" thing="gift_blue" {...week} />
