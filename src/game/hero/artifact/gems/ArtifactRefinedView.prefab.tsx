/*
 * Lays out the tab with a ring of gem slots above a sheet for the summed attributes. The sheet
 * `info` and the panel `nothing` overlap, and the view shows one or the other.
 */
import { Button, HelpButton, Label, List, Node, Plain, RichText, Sheet, Sprite } from "../../../../ui/kit"
import { GemRing } from "./gemBlocks"

const WIDTH = 640

/**
 * Two of these rows and the gap of 4 take 604 of the list's 632 units. The height of 36 plus that
 * gap is the 40 per row by which the view moves `txtSet`.
 */
const total = (
  <Node name="total" width={(WIDTH - 40) / 2} height={36}>
    <Label name="txtName" size="small" align="left" left={8} width={190} />
    <Label name="txtValue" bold color="good" align="right" right={12} width={92} />
  </Node>
)

export default (
  <Node width={720} height={1280}>
    <Sprite name="show" width={WIDTH} height={480} top={150} picture="kit/well-28/violet">
      <GemRing name="ring" size={440} look="white" />
      <HelpButton left={12} top={12} />
    </Sprite>
    <Sheet name="info" width={WIDTH} height={380} top={646} pad={0}>
      <Label text="All gems together" size="name" width={500} top={14} />
      <List name="totals" row={total} columns={2} gap={4} pad={[4, 12]} width={WIDTH - 8} height={236} top={54} />
      <RichText name="txtSet" color="good" lines={3} width={WIDTH - 48} top={296} />
    </Sheet>
    <Plain name="nothing" width={WIDTH} height={120} top={776} radius={30}>
      <Label text="No gem is set in your artifact yet." width={WIDTH - 60} lines={2} />
    </Plain>
    <Button name="btnChange" text="Choose gems" width={240} top={1046} />
  </Node>
)
