/*
 * Lays out the guild's log with two tabs, a list and a note for when the list is empty.
 * `GuildLogView` fills it and finds the nodes by name.
 */
import {
  Button,
  Column,
  Empty,
  Label,
  List,
  Node,
  RichText,
  Row,
  Sheet,
  Slip,
  Tab,
  Well,
  Window,
} from "../../../../ui/kit"

/**
 * The button starts hidden, and `LogRow` shows it for hunts only. It shares a centred column with
 * the time.
 */
const row = (
  <Sheet name="itemLog" height={112}>
    <RichText name="txtDesc" align="left" left={20} top={35} width={440} lines={2} />
    <Slip text="New" width={64} left={-4} top={-8} />
    <Column name="end" live width={150} height={100} right={12} top={0} gap={0} justify="center" align="end">
      <Button name="btnWatch" text="Ranks" look="sky" small width={116} active={false} />
      <Label name="txtTime" size="small" color="soft" align="right" width={150} />
    </Column>
  </Sheet>
)

export default (
  <Window title="Chronicle" height={1000}>
    <Row name="tabs" width={632} height={84} gap={16}>
      <Tab name="item1" text="Members" width={220} />
      <Tab name="item2" text="Deeds" width={220} />
    </Row>
    <Node name="log" grow width={632}>
      <Well inset={0} />
      <List name="scroll" inset={8} row={row} />
      <Empty text="Nothing to tell yet" glyph="quill-ink" />
    </Node>
  </Window>
)
