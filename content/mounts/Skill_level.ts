import { AttribDefine } from "../../src/config/contract/attributes"
import { levels } from "../curve"
import { shareOf, skillLevelsOf } from "../foundLooks"
import { found, tamed } from "./mounts"

/** The skill of the shared level raises the attack speed. */
export default [
  ...levels(tamed.length, level => shareOf(6800, level, AttribDefine.att_speed, 150 + 100 * level, 60 * level)),
  ...skillLevelsOf(found),
]
