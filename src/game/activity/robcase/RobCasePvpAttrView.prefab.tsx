/*
 * Builds a violet TrickWindow with a hint on how tricks are learnt.
 */
import { TrickWindow } from "../common/den/parts"

export default <TrickWindow look="violet" text="Beat a thief, and you may learn a trick for today" />
