/*
 * Lays out the choice of a mount over its income and a status area. The button and the two notices
 * of the status area share one place and start hidden, and the view turns on at most one of them.
 */
import { Button, Column, Label, Node, Plain, Row, Sprite, Window } from "../../../../ui/kit"
import { Stand } from "../parts"

/**
 * The parts stand side by side without overlap: the icon ends at 14 + 40 = 54, the rate runs from
 * 64 to 184, and the bonus from 188 to 294, inside the width of 300.
 */
const Income = ({ index }: { index: number }) => (
  <Plain name={`income${index}`} width={300} height={56} radius={20}>
    <Sprite name="imgIcon" size={40} left={14} />
    <Label name="txtRate" bold align="left" width={120} left={64} />
    <Label name="txtBonus" bold color="good" align="left" width={106} left={188} />
  </Plain>
)

/**
 * Two income cells and their gap take 300 + 16 + 300 = 616 of the window's 684. The row for finds
 * has its own name, so the view can hide it as a whole.
 */
export default (
  <Window title="Park a mount" width={684}>
    <Stand />
    <Column name="income" gap={8}>
      <Row gap={16} height={56}>
        <Income index={0} />
        <Income index={1} />
      </Row>
      <Row name="finds" width={400} height={32} gap={8}>
        <Label text="Better finds" size="small" color="soft" align="right" width={220} />
        <Label name="txtSpec" size="small" bold color="good" align="left" width={120} />
      </Row>
    </Column>
    <Node name="status" width={420} height={80}>
      <Button name="btnPark" text="Park here" width={280} active={false} />
      <Plain name="parked" width={300} height={56} radius={28} active={false}>
        <Label text="Is out already" bold color="soft" width={270} />
      </Plain>
      <Plain name="wait" look="ink" width={300} height={56} radius={28} active={false}>
        <Sprite size={30} left={20} picture="kit/glyph-30/gold/hourglass" />
        <Label name="txtWait" bold color="white" left={60} right={20} />
      </Plain>
    </Node>
  </Window>
)
