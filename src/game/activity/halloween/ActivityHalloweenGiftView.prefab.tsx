import { PackWindow } from "../common/parts"
import { pumpkins } from "./skin"

export default <PackWindow single title="Trick and treat" thing="gift_violet" {...pumpkins} height={452} />
