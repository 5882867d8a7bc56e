/*
 * Lays out the event log; each row carries a barn button, which `LogRow` shows only for some
 * entries.
 */
import { Token } from "../../../../ui/kit"
import { LogEntry, LogPage } from "../../../shared/logs/logBlocks"

const row = (
  <LogEntry>
    <Token name="btnPlant" glyph="barn" look="teal" size={64} right={20} bottom={16} />
  </LogEntry>
)

export default <LogPage row={row} none="Nothing has happened yet" glyph="notebook" />
