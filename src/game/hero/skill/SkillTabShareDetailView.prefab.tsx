import { SkillSlot } from "../../shared/blocks"
import { SharedSetWindow } from "../../shared/loadouts/SharedSetWindow"
import { SKILL_PLACES } from "../../shared/loadouts/sharedSkills"

export default <SharedSetWindow title="Skills" slot={SkillSlot} places={SKILL_PLACES} />
