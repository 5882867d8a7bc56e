/*
 * Declares the guildBossNoticeShare card as a pressable Call in danger look.
 */
import { Call } from "./papers"

export default (
  <Call
    card="guildBossNoticeShare"
    glyph="dragon-head"
    look="danger"
    title="The guild hunts!"
    text="Everybody is needed: come along"
    press
  />
)
