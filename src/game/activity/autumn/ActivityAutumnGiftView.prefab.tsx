import { PackWindow } from "../common/parts"
import { moon } from "./skin"

export default <PackWindow title="Under the moon" thing="gift_violet" {...moon} height={450} />
