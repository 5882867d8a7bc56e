/*
 * Lays out the upgrade result window with skill slots.
 */
import { SkillSlot } from "../../shared/blocks"
import { RaisedWindow } from "../../shared/loadouts/RaisedWindow"

export default <RaisedWindow slot={SkillSlot} />
