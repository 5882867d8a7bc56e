/*
 * Lays out the shared set window with skill slots at `SKILL_PLACES`.
 */
import { SKILL_PLACES } from "../../../config/contract/skills"
import { SkillSlot } from "../../shared/blocks"
import { SharedSetWindow } from "../../shared/loadouts/SharedSetWindow"

export default <SharedSetWindow title="Skills" slot={SkillSlot} places={SKILL_PLACES} />
