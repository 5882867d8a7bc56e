/*
 * Exposes the chapters of the match-3 game as a table of their own.
 */
import { chapters } from "./chapters"

/**
 * Their `monster` ids refer to the rows in Corvan_monster.
 */
export default chapters
