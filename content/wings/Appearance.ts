import { found, grown } from "./wings"

const WING = 12

/** Skeletons of the wings on a character's back. */
export default [...grown, ...found].map(({ id, spine }) => ({ id, part: WING, spine }))
