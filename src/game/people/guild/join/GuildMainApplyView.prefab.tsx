/*
 * Lays out the page for players without a guild: a search row, a list of guilds, and two buttons
 * below it. The list and `noList` are separate nodes, and the view shows one or the other
 * depending on whether guilds were found.
 */
import { Button, Edit, Empty, InUse, Label, List, Node, Page, Row, Sheet, Title, Token, Well } from "../../../../ui/kit"
import { GuildRow } from "./guildRow"

/**
 * `btnJoin` and `apply` share one place of 150 by 76, so only one of them should be active at a
 * time. `limited` adds the `txtLimit` label, which the view writes to for each row.
 */
const row = (
  <GuildRow limited>
    <Node name="join" width={150} height={76}>
      <Button name="btnJoin" text="Join" small width={150} />
      <InUse name="apply" text="Asked" width={150} active={false} />
    </Node>
  </GuildRow>
)

/** A list of guilds, a search field, and buttons that found a guild or join any. */
export default (
  <Page background="">
    <Sheet look="paper" radius={40} width={692} top={60} bottom={104} solid />
    <Title text="Guilds" top={28} />
    <Label text="Hunt together, hide treasure together." color="soft" width={600} top={112} />
    <Row name="nodeSearch" width={648} height={68} gap={12} top={152}>
      <Edit name="EditBox" max={14} grow />
      <Token name="btnSearch" glyph="magnifying-glass" look="sky" size={64} />
      <Token name="btnRefresh" glyph="clockwise-rotation" look="quiet" size={64} />
    </Row>
    <Well width={660} top={232} bottom={226} />
    <List name="scroll" row={row} width={648} top={238} bottom={232} />
    <Node name="noAlly" width={640} height={400}>
      <Empty name="noList" text="No guild here has room. Found your own!" glyph="vertical-banner" />
    </Node>
    <Row name="buttons" width={648} gap={24} bottom={126}>
      <Button name="btnCreate" text="Found a guild" look="coral" width={300} />
      <Button name="btnRandom" text="Join any" width={300} />
    </Row>
  </Page>
)
