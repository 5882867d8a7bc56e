/*
 * Fills the shared loadout page with skill slots for the places in SKILL_PLACES.
 */
import { SKILL_PLACES } from "../../../config/contract/skills"
import { SkillSlot } from "../../shared/blocks"
import { LoadoutPage } from "../../shared/loadouts/LoadoutPage"

export default (
  <LoadoutPage slot={SkillSlot} places={SKILL_PLACES} from={226} timed choose="Tap the skill that makes room" />
)
