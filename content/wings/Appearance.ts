import { WING } from "../../src/config/contract/equipment"
import { found, grown } from "./wings"

/** Skeletons of the wings on a character's back. */
export default [...grown, ...found].map(({ id, spine }) => ({ id, part: WING, spine }))
