/*
 * Lays out the window for choosing a look: the hero's model beside the chosen look on top, and a
 * grid of looks below. EquipFigureView fills both parts and finds the nodes by name.
 */
import { Button, Chosen, GoodsSlot, Label, List, Node, Plain, Sprite, Well, Window } from "../../../../ui/kit"

/** The symbol of the worn piece's own look. */
const OwnMark = ({ size }: { size: number }) => (
  <Sprite name="imgOwn" size={size} y={3} picture={`kit/glyph-${size}/dark/hanger`} active={false} />
)

/**
 * This slot and the one in `chosen` both contain `imgOwn`, so `showLook` can fill either. `mask`
 * and `imgUsed` exist only in the cell, where Look switches them.
 */
const cell = (
  <Node name="item" width={112} height={148} press>
    <Chosen width={112} height={112} top={0} />
    <GoodsSlot name="slot" size={100} top={6} still>
      <OwnMark size={60} />
      <Plain name="mask" width={100} height={94} top={0} look="ink" radius={20} opacity={0.55} active={false} />
      <Sprite name="imgUsed" size={36} right={-4} top={-4} picture="kit/token-36/go/tick" active={false} />
    </GoodsSlot>
    <Label name="txtCondition" size="small" color="soft" lines={2} lineHeight={18} width={112} bottom={0} />
  </Node>
)

/**
 * `txtUsed`, `txtLocked` and `btnUse` overlap, so the view has to show one at a time. In the grid,
 * five cells of 112 and four gaps of 8 take 592 of the 632 available.
 */
export default (
  <Window title="Looks" width={664} gap={16}>
    <Well width={632} height={330} pad={0}>
      <Node name="stage" width={632} height={330}>
        <Sprite size={310} left={15} picture="kit/glow-310/white" />
        <Node name="model" width={10} height={10} left={165} y={24} scale={1.7} />
        <Node name="chosen" width={290} height={300} right={24}>
          <GoodsSlot name="slot" size={112} top={10} still>
            <OwnMark size={66} />
          </GoodsSlot>
          <Label name="txtName" size="name" lines={2} width={290} top={132} />
          <Label name="txtUsed" text="That's how you look now" color="good" width={290} top={218} />
          <Label name="txtLocked" text="Not found yet" size="small" color="soft" width={290} top={218} />
          <Button name="btnUse" text="Wear this look" width={270} top={208} />
        </Node>
      </Node>
    </Well>
    <Well width={632} height={346}>
      <List name="scroll" row={cell} columns={5} gap={8} pad={[8, 12]} />
    </Well>
  </Window>
)
