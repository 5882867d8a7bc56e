/*
 * Shows the shared trick window in orange, with a text about doors.
 */
import { TrickWindow } from "../common/den/parts"

export default <TrickWindow look="orange" text="Win at a door, and you may learn a trick for tonight" />
