/*
 * Lays out the result of a draw: a list of goods over a dimmed screen, with two buttons for
 * drawing and one to close. Each cell carries a "New" tag that starts hidden.
 */
import { CloseButton, Dim, GoodsSlot, Label, List, Node, Row, Sprite, Title } from "../../ui/kit"
import { DrawButton } from "./DrawButton"

/**
 * Ties the root to all four edges, so that it isn't bound to 720 by 1280.
 */
const whole = { type: "Widget", left: 0, right: 0, top: 0, bottom: 0 } as const

/**
 * Five cells of 122 with four gaps of 8 take 642 of the list's 660, which leaves 18 for the
 * padding.
 */
const cell = (
  <Node name="item" width={122} height={122}>
    <Node name="light" width={10} height={10} />
    <GoodsSlot name="itemGrid" size={112}>
      <Sprite name="imgNew" width={76} height={36} left={-8} top={-8} picture="kit/sheet-12/coral" active={false}>
        <Label text="New" size={19} on="coral" width={62} y={3} />
      </Sprite>
    </GoodsSlot>
  </Node>
)

export default (
  <Node width={720} height={1280} components={[whole, { type: "Clip", clip: "shake" }]}>
    <Dim />
    <Sprite size={700} y={96} picture="kit/rays-700/gold" opacity={0.16} />
    <Title text="Look what's here!" top={250} width={470} />
    <List name="scroll" width={660} height={300} top={394} row={cell} columns={5} gap={8} pad={[16, 8]} />
    <Row name="draws" width={680} height={108} top={760} gap={24}>
      <DrawButton name="btnDraw0" look="go" />
      <DrawButton name="btnDraw1" look="gold" />
    </Row>
    <CloseButton right={34} top={250} />
  </Node>
)
