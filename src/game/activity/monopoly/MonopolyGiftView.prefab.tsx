import { PackWindow } from "../common/parts"
import { town } from "./skin"

export default <PackWindow title="Gift shop" thing="present" {...town} />
