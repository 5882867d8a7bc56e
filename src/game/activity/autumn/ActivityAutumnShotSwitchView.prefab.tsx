/*
 * Sets the shared slingshot ammunition window to a count of three.
 */
import { BulletWindow } from "../common/slingshot/parts"

export default <BulletWindow count={3} />
