/*
 * Lays out a list that pairs a description with a plan in each row, above a button for saving. A
 * single drop-down list serves all rows: the view moves `entries` to the tapped row, and a tap on
 * `mask` folds it.
 */
import { Button, Choice, Icon, Label, List, Node, Page, Sheet, Sprite, Well } from "../../../ui/kit"

/**
 * The height of 152 is repeated as `ROW` in the view, which computes distances and the list's
 * position from it. Change both together.
 */
const row = (
  <Sheet name="itemPreset" width={648} height={152} pad={0}>
    <Sprite name="imgIcon" size={104} left={20} top={20} />
    <Label name="txtDesc" size="name" align="left" left={144} width={230} top={54} />
    <Choice name="btnPlan" width={236} right={18} top={40} />
  </Sheet>
)

/**
 * Numbers start at 1: entry 3 begins at (3 − 1) × 66 = 132, and 4 remain between entries.
 */
const entry = (number: number) => (
  <Node name={`entry${number}`} width={236} height={62} top={(number - 1) * 66} press>
    <Sheet name="bg" width={236} height={62} look="night" radius={20} />
    <Label name="txtName" on="night" width={170} y={4} />
    <Icon name="lock" glyph="padlock" size={28} right={12} y={4} />
  </Node>
)

export default (
  <Page background="">
    <Node name="page" live width={680} height={1010} top={226} bottom={44}>
      <Label text="Each of these begins with its own plan." color="soft" width={640} top={6} />
      <Well width={672} top={46} bottom={104} />
      <List name="scroll" row={row} gap={16} width={664} top={54} bottom={112} />
      <Button name="btnSure" text="Save" width={260} bottom={8} />
      {/* The view places the entries relative to the top of the chooser: directly below the tapped button. */}
      <Node name="chooser" width={720} height={1280} x={-12} top={-52} anchorY={1} active={false}>
        <Node name="mask" width={800} height={1680} top={-200} press={0} />
        <Node name="entries" width={236} height={260} anchorY={1}>
          <Sheet width={252} height={284} top={-8} look="ink" radius={26} solid />
          {[1, 2, 3, 4].map(entry)}
        </Node>
      </Node>
    </Node>
  </Page>
)
