/*
 * Makes a row for each war monster, with its sign as both icons.
 */
import { monsters } from "./monsters"

export default monsters.map(({ id, sign }) => ({ id, obj_type: 2, head: sign, scene_head: sign }))
