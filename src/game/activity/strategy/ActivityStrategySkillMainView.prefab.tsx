/*
 * Builds the skills' loadout window with places 2 to 6.
 */
import { SkillSlot } from "../../shared/blocks"
import { EventLoadoutWindow } from "./EventLoadoutWindow"

export default <EventLoadoutWindow title="Skills" slot={SkillSlot} radius={48} places={[2, 3, 4, 5, 6]} />
