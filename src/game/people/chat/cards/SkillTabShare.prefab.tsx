/*
 * Declares the SkillTabShare card as a pressable Loadout of places 2 to 6.
 */
import { Loadout } from "./loadoutPaper"

export default <Loadout card="SkillTabShare" places={[2, 3, 4, 5, 6]} press />
