/*
 * Lays out the guest window: a count, two tabs and one list that both tabs share.
 */
import { Button, Column, Empty, Icon, InUse, Label, List, Node, Row, Tab, Window } from "../../../../ui/kit"
import { FavorRow } from "../friends/favorRow"

const at = { right: 10, top: 26 }

/**
 * The button and the three labels lie over each other at the right edge. The labels start
 * inactive, and `GuestRow` then shows the one node that matches the invitation, or none for the
 * couple themselves.
 */
const row = (
  <FavorRow>
    <Button name="btnInvite" text="Invite" look="coral" small width={136} {...at} />
    <Label name="sent" text="Invited" color="soft" bold width={136} right={10} top={42} active={false} />
    <InUse name="accepted" text="Coming" width={136} right={10} top={36} active={false} />
    <Label name="refused" text="Not coming" color="soft" width={136} right={10} top={42} active={false} />
  </FavorRow>
)

/**
 * The names `tab0` and `tab1` match the prefix `tabs/tab` and the values 0 and 1 of the view's
 * `Tab` enum.
 */
export default (
  <Window title="Guests" height={1084}>
    <Label name="txtCount" size="name" width={560} />
    <Row name="tabs" width={616} height={84} gap={4}>
      <Tab name="tab0" text="Friends" width={260} />
      <Tab name="tab1" text="Guild" width={260} />
    </Row>
    <Node name="friends" width={640} grow>
      <List name="scroll" inset={0} row={row} />
      <Empty text="Make friends first" glyph="person" />
      <Column name="noGuild" gap={8} width={400} active={false}>
        <Icon glyph="castle" size={120} color="edge" />
        <Label text="No guild yet" color="soft" />
      </Column>
    </Node>
  </Window>
)
