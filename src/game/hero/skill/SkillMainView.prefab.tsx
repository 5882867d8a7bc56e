import { SkillSlot } from "../../shared/blocks"
import { LoadoutPage } from "../../shared/loadouts/LoadoutPage"
import { SKILL_PLACES } from "../../shared/loadouts/sharedSkills"

export default (
  <LoadoutPage slot={SkillSlot} places={SKILL_PLACES} from={226} timed choose="Tap the skill that makes room" />
)
