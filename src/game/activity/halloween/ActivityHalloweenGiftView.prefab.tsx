import { PackWindow } from "../common/parts"
import { pumpkins } from "./skin"

export default <PackWindow title="Trick and treat" thing="gift_violet" {...pumpkins} height={452} />
