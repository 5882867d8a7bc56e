/*
 * Offers the kit's name plate, unchanged, under a prefab path.
 */
import { NamePlate } from "../../../../../ui/kit"

export const path = "ui/module/guild/scene/PlayerInfo"

export default <NamePlate />
