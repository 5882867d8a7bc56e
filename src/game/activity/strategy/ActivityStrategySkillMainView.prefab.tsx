import { SkillSlot } from "../../shared/blocks"
import { LentWindow } from "./LentWindow"

export default <LentWindow title="Skills" slot={SkillSlot} places={[2, 3, 4, 5, 6]} />
