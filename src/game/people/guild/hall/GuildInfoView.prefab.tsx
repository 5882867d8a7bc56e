/*
 * Puts the head and the notice, without the buttons for one's own guild, above a list that takes
 * the remaining height.
 */
import { List, Well, Window } from "../../../../ui/kit"
import { GuildHead, GuildNotice } from "./guildHead"
import { MemberRow } from "./memberRow"

export default (
  <Window width={684} height={1048} pad={[48, 16, 24, 16]}>
    <GuildHead />
    <GuildNotice />
    <Well grow width={640}>
      <List name="scroll" row={<MemberRow />} />
    </Well>
  </Window>
)
