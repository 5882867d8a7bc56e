import { Label } from "../../../ui/kit"
import { SkillSlot } from "../../shared/blocks"
import { LentInfoWindow } from "./LentInfoWindow"

const picture = [<SkillSlot name="slot" size={120} />, <Label name="txtRest" on="blue" width={120} bottom={14} />]

export default <LentInfoWindow high={250} picture={picture} />
