/*
 * Declares the SlaveShare card as a violet, pressable Call with fixed texts.
 */
import { Call } from "./papers"

export default <Call card="SlaveShare" glyph="prisoner" look="violet" title="Free me!" text="I am held captive" press />
