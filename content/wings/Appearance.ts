import { found, grown } from "./wings"

const WING = 12

/** How wings look on a hero's back. */
export default [...grown, ...found].map(({ id, spine }) => ({ id, part: WING, spine }))
