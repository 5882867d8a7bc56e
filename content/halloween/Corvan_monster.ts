/*
 * Exposes the 28 monsters of the match-3 game, four for each of seven chapters.
 */
import { monsters } from "./chapters"

/**
 * Ids come from the same `idOf` as the chapters' references, so both stay in step.
 */
export default monsters
