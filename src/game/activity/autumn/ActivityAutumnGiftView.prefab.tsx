/*
 * Configures the shared pack window with a title, picture, skin and height.
 */
import { PackWindow } from "../common/parts"
import { moon } from "./skin"

export default <PackWindow title="Moon gift" thing="gift_violet" {...moon} height={450} />
