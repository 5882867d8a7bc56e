/*
 * Lays out the general share window, using the shared `ShareWindow`.
 */
import { ShareWindow } from "./parts"

export default <ShareWindow title="Tell your friends" height={704} />
