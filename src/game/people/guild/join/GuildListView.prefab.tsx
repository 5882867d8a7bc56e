/*
 * Fills a window with a scrolling list of plain guild rows.
 */
import { List, Well, Window } from "../../../../ui/kit"
import { GuildRow } from "./guildRow"

export default (
  <Window title="All guilds" height={1040}>
    <Well grow>
      <List name="scroll" row={<GuildRow />} />
    </Well>
  </Window>
)
