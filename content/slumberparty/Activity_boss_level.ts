import { levels } from "../curve"

/** The realm clears about one level per day, or two if many players take part. */
export default levels(30, level => ({ boss_id: 1801, level, boss_hp: 40_000 + 8000 * level }))
