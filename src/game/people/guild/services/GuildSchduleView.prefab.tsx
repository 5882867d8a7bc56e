/*
 * Lays out the guild's calendar with two tabs and a list of activities. `GuildSchduleView` fills
 * it; because of the container, its paths start with `content/`.
 */
import { Button, Icon, Label, List, Node, Row, Sheet, Slip, Sprite, Tab, Token, Well, Window } from "../../../../ui/kit"

/**
 * A row holds two variants, and `ScheduleRow` shows one of them: `node1` for an activity, `node2`
 * for the closing note. Within `node1`, `txtTime` and `txtIng` take the same place, so only one of
 * them may be active at a time.
 */
const row = (
  <Node name="itemDay" width={616} height={148}>
    <Sheet name="node1" width={616} height={140}>
      <Sprite name="imgIcon" size={84} left={20} top={36} />
      <Slip name="guild" text="Guild" width={76} left={-4} top={-8} />
      <Label name="txtName" size="name" align="left" width={280} left={124} top={16} />
      <Label name="txtTime" size="small" color="soft" align="left" lines={2} width={270} left={124} top={58} />
      <Row name="txtIng" width={280} height={36} gap={8} justify="start" left={124} top={62} active={false}>
        <Icon glyph="hourglass" size={26} color="go" />
        <Label text="It's on!" bold color="good" align="left" />
      </Row>
      <Token name="btnRule" glyph="help" look="quiet" size={56} right={160} top={36} />
      <Button name="btnGo" text="Go" small width={132} right={20} top={34} />
    </Sheet>
    <Label name="node2" text="More may come. Look in again!" color="soft" width={600} active={false} />
  </Node>
)

export default (
  <Window title="Guild calendar" width={684} height={880} container="content">
    <Row name="buttonList" width={632} height={84} gap={16}>
      <Tab name="item1" text="Every day" width={220} />
      <Tab name="item2" text="Every week" width={220} />
    </Row>
    <Well grow width={640}>
      <List name="scroll" row={row} gap={4} />
    </Well>
  </Window>
)
