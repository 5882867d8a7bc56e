import { PackWindow } from "../common/parts"

export default <PackWindow title="Gift packs" thing="gift" land="town" look="coral" />
