/*
 * Lays out the result of a draw: a list of prizes in five columns, two buttons to draw again and a
 * close button. `DrawResultView` finds the parts by name and repeats the list's `y`, column count
 * and column pitch as constants, so they must change together.
 */
import { CloseButton, Dim, GoodsSlot, Label, List, Node, Page, Plain, Row, Slip, Sprite, Title } from "../../../ui/kit"
import { DrawButton } from "./DrawButton"

/**
 * One prize. `light` is a small node behind the slot where the light effects are placed.
 */
const cell = (
  <Node name="item" width={122} height={170}>
    <Node name="light" width={10} height={10} y={27} />
    <GoodsSlot name="itemGrid" size={112} y={27}>
      <Slip text="New" width={76} left={-14} top={-20} active={false} />
    </GoodsSlot>
    <Label name="txtName" size="small" on="ink" lines={2} lineHeight={21} width={126} bottom={6} />
  </Node>
)

export default (
  <Page background="" components={[{ type: "Clip", clip: "shake" }]}>
    <Dim />
    {/* The names have no paper behind them: texts of the main screen must not shine through. */}
    <Plain width={1600} height={2400} look="ink" radius={2} opacity={0.6} />
    <Sprite size={700} y={60} picture="kit/rays-700/gold" opacity={0.16} />
    <Title text="Look what's here!" y={330} width={470} />
    <List name="scroll" width={706} height={412} y={50} row={cell} columns={5} gap={8} pad={32} />
    <Row name="draws" width={680} height={108} y={-220} gap={24}>
      <DrawButton name="btnDraw0" look="go" />
      <DrawButton name="btnDraw1" look="gold" />
    </Row>
    <CloseButton x={290} y={330} />
  </Page>
)
