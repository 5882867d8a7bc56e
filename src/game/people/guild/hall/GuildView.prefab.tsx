/*
 * Lays out the window of the player's own guild, with own set on the head and the notice so that
 * they include the editing buttons. The names in the actions row must match GuildView, which finds
 * taps and red dots by them.
 */
import { List, Node, Row, Well, Window } from "../../../../ui/kit"
import { ActionButton, GuildHead, GuildNotice } from "./guildHead"
import { MemberRow } from "./memberRow"

export default (
  <Window width={684} height={1172} pad={[48, 16, 16, 16]}>
    <GuildHead own />
    <GuildNotice own />
    <Node name="members" grow width={640}>
      <Well inset={0} />
      <List name="scroll" inset={6} row={<MemberRow acting />} />
    </Node>
    <Row name="actions" width={640} height={116} gap={8}>
      <ActionButton name="btnDonate" text="Donate" glyph="present" look="coral" />
      <ActionButton name="btnHelp" text="Help" glyph="shaking-hands" look="go" />
      <ActionButton name="btnFlag" text="Flag" glyph="vertical-banner" look="violet" />
      <ActionButton name="btnMembers" text="Members" glyph="three-friends" look="sky" />
      <ActionButton name="btnSettings" text="More" glyph="cog" look="quiet" />
    </Row>
  </Window>
)
