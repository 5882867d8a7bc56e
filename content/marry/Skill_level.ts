/*
 * Gives skill 7790 six levels, as many as `Ring_level` reaches with `Math.ceil(60 / 10)`.
 */
import { AttribDefine } from "../../src/config/contract/attributes"
import { levels } from "../curve"
import { shareOf } from "../foundLooks"

export default levels(6, level => shareOf(7790, level, AttribDefine.att_dam, 80 + 40 * level, 60 * level))
