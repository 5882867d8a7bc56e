/*
 * Lays out the window for polishing a gem: the gem with its levels and experience on top, then its
 * attributes, a hint, the materials and the buttons. Two bars lie on each other, the preview below
 * and the present experience above, so the expected gain shows beyond the violet part. The view
 * finds its nodes by name and switches hints, arrows and the `block` node on and off.
 */
import { Bar, Button, Choice, Icon, Label, List, Node, Row, Sprite, Well, Window } from "../../../../ui/kit"
import { GemSlot } from "./gemBlocks"

const WIDTH = 632
/** The width of the experience bar, which ends above the right edge of the lists. */
const BAR = WIDTH - 166

/**
 * The right half has fixed columns for the present value, the arrow and the next value. Hiding the
 * last two therefore doesn't move the first.
 */
const attribute = (
  <Node name="attribute" width={WIDTH - 16} height={32}>
    <Label name="txtName" align="left" left={16} width={280} />
    <Label name="txtValue" bold align="right" right={186} width={110} />
    <Icon name="imgArrow" glyph="right" size={24} color="go" right={144} />
    <Label name="txtNext" bold color="good" align="right" right={16} width={110} />
  </Node>
)

/**
 * The order matters: the first text becomes `txt1`, and `#showHint` in the view chooses by that
 * number. The labels share one place, so at most one may be active.
 */
const hints = [
  "It will gain an attribute.",
  "It will gain an attribute, or one will grow.",
  "One of its attributes will grow.",
  "Every fourth level brings it something new.",
]

/**
 * Six materials fill the width exactly: 6 * 84 + 5 * 16 + 2 * 24 = 632. `block` comes last so that
 * it lies over the whole window; it is active during the animation, when a tap on it skips to the
 * end.
 */
export default (
  <Window mask="still" title="Polish a gem" width={680} height={1150} gap={12}>
    <Node name="target" width={WIDTH} height={150}>
      <GemSlot name="slot" size={130} left={10} top={6} />
      <Label name="txtTitle" size="name" align="left" left={166} width={440} top={6} />
      <Row name="levels" live width={360} height={36} left={166} top={50} gap={12} justify="start">
        <Label name="txtLevel" hug size="name" />
        <Icon name="imgArrow" glyph="right" size={28} color="go" />
        <Label name="txtNext" hug size="name" color="good" />
      </Row>
      <Bar name="preview" width={BAR} height={36} look="go" left={166} top={98} />
      {/* Without a bed of its own, which would cover the preview. */}
      <Node name="exp" width={BAR} height={36} left={166} top={98} components={[{ type: "ProgressBar", inset: 3 }]}>
        <Sprite name="bar" width={BAR - 6} height={30} picture="kit/bar-30/violet" anchorX={0} />
      </Node>
      <Label name="txtExp" on="ink" width={BAR - 20} left={176} top={101} />
    </Node>
    <Well width={WIDTH} height={180} pad={0}>
      <List name="attributes" row={attribute} gap={0} />
    </Well>
    <Node name="hints" width={WIDTH} height={34}>
      {hints.map((text, i) => (
        <Label name={`txt${i + 1}`} text={text} color="warm" width={WIDTH - 20} />
      ))}
    </Node>
    <Node name="body" width={WIDTH} height={420}>
      <Well width={WIDTH} height={420} />
      <List
        name="materials"
        row={<GemSlot name="material" size={84} />}
        columns={6}
        gap={16}
        pad={[12, 24]}
        width={WIDTH}
        height={408}
        top={2}
      />
      <Label name="txtNothing" text="There is nothing to polish it with." color="soft" lines={2} width={460} />
    </Node>
    <Row name="choices" width={WIDTH} height={70} gap={16}>
      <Choice name="btnAttr" width={340} />
      <Button name="btnAutoSel" text="Choose for me" look="sky" small width={260} />
    </Row>
    <Button name="btnConfirm" text="Polish" look="violet" width={300} />
    <Node name="block" width={720} height={1600} top={-300} press={0} active={false} />
  </Window>
)
