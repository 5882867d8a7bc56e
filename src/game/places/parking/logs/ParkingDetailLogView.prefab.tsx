/*
 * Lays out a log row with two buttons: 20 + 64 + 8 puts the left one at 92 from the right edge.
 */
import { Token } from "../../../../ui/kit"
import { LogEntry, LogPage } from "../../../shared/logs/logBlocks"

const row = (
  <LogEntry tools={2}>
    <Token name="btnReward" glyph="two-coins" look="gold" size={64} right={92} bottom={16} />
    <Token name="btnPark" glyph="barn" look="teal" size={64} right={20} bottom={16} />
  </LogEntry>
)

export default <LogPage row={row} none="Nothing has happened yet" glyph="notebook" />
