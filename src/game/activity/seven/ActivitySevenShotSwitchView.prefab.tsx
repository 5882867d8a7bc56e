/*
 * Lays out the slingshot's ammunition window for two bullets.
 */
import { BulletWindow } from "../common/slingshot/parts"

export default <BulletWindow count={2} look="violet" />
