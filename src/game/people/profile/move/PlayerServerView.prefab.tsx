/*
 * Lays out the server window: area tabs on top, groups of servers on the left, and on the right
 * the list of servers or heroes. `PlayerServerView` finds the nodes by their names and paths, so a
 * renamed node must be renamed there, too.
 */
import { Icon, Label, List, Node, Row, Sheet, Slip, Sprite, Tab, Well, Window } from "../../../../ui/kit"

// Ranges are 55 high, with 8 between them, and start 5 below the group's head.
const group = (
  <Node name="itemGroup" width={196} height={132} anchorY={1}>
    <Sprite name="head" width={196} height={72} top={0} picture="kit/sheet-20/quiet" press>
      <Sprite name="selected" width={196} height={72} picture="kit/sheet-20/coral" active={false} />
      <Icon name="arrow" glyph="down" size={26} right={10} y={4} />
    </Sprite>
    <Label name="txtTitle" on="ink" width={140} top={16} />
    <Node name="rows" width={196} height={63} top={77} anchorY={1} components={[{ type: "Layout", kind: "vertical" }]}>
      <Node name="range" width={196} height={63} press>
        <Sprite name="sheet" width={180} height={55} top={0} picture="kit/plain-16/inset">
          <Sprite name="selected" width={180} height={55} picture="kit/plain-16/gold" active={false} />
          <Label name="txtName" width={164} />
        </Sprite>
      </Node>
    </Node>
  </Node>
)

/**
 * `hot` and `closed` share the same corner because a server has one state, so at most one of them
 * is shown. A name label of 230, the gap of 8 and the tick of 36 take 274 of the title's 300.
 */
const server = (
  <Sheet name="itemServer" height={96} press>
    <Row name="title" live width={300} height={36} left={18} top={10} gap={8} justify="start">
      <Label name="txtName" hug width={230} bold />
      <Sprite name="imgUsed" size={36} picture="kit/token-36/go/tick" active={false} />
    </Row>
    <Label name="txtLevel" size="small" color="soft" align="left" left={18} width={150} top={50} />
    <Label name="txtTime" size="small" color="soft" align="right" right={18} width={200} top={50} />
    <Slip name="hot" text="Full" width={70} right={10} top={-6} />
    <Slip name="closed" text="Closed" look="quiet" width={92} right={10} top={-6} />
  </Sheet>
)

/**
 * The tab names are the prefix `area` with the numbers from 1 that the code makes from `areas`, so
 * another area needs another tab. The columns fill the window's width: 212 + 16 + 424 = 652, which
 * is 684 less 16 at each side.
 */
export default (
  <Window
    width={684}
    height={640}
    pad={[56, 16, 16, 16]}
    tabs={
      <Row name="areas" gap={8} justify="start">
        <Tab name="area1" text="America" width={200} />
        <Tab name="area2" text="Europe" width={200} />
      </Row>
    }
  >
    <Row gap={16} height={560}>
      <List name="groups" row={group} width={212} height={560} gap={8} pad={4} />
      <Node name="servers" width={424} height={560}>
        <Well inset={0} />
        <List name="scroll" row={server} inset={8} />
      </Node>
    </Row>
  </Window>
)
