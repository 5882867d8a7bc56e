/*
 * Defines a single gold amphora sprite of size 48 as a prefab.
 */
import { Sprite } from "../../../ui/kit"

export const path = "ui/module/plant/FlyOil"

export default <Sprite size={48} picture="kit/token-48/gold/amphora" />
