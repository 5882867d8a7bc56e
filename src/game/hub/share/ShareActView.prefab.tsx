/*
 * Lays out the festival's share window, using the shared `ShareWindow`.
 */
import { ShareWindow } from "./parts"

export default <ShareWindow title="Invite to the moon" height={432} />
