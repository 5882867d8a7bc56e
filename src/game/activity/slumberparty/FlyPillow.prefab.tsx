/*
 * Draws the pillow that flies from a button to the boss.
 */
import { Sprite } from "../../../ui/kit"

export const path = "ui/module/slumberparty/FlyPillow"

export default <Sprite size={84} picture="ui/atlas/festival/pillow_white" />
