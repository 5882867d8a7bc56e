/*
 * Lays out the details of a fate card: the slot with name and level, the effect lines, the fused
 * skill, the price of the next level and a row of buttons. The view hides the parts that don't
 * apply to the card.
 */
import { Button, Column, Label, Node, RichText, Sprite, Token, Window } from "../../../ui/kit"
import { CardLines, FateSlot, FusedSkill } from "./fateBlocks"

const WIDTH = 580

/**
 * The five buttons have no position of their own, because the view places the visible ones. Their
 * centres are then 280 apart, which leaves 40 between buttons of 240.
 */
export default (
  <Window container="root" live width={640}>
    <Node name="top" width={WIDTH} height={160}>
      <FateSlot name="card" size={150} left={0} top={4} />
      <Label name="txtName" size="name" align="left" left={174} width={330} top={28} />
      <Label name="txtLevel" size="name" color="warm" align="left" left={174} width={200} top={76} />
      <Token name="btnReset" glyph="clockwise-rotation" look="quiet" size={64} right={0} bottom={16} />
    </Node>
    <Column name="body" width={WIDTH} gap={12} live fits>
      <CardLines width={WIDTH} count={4} />
      <FusedSkill name="skill" bold width={WIDTH} />
      <Node name="cost" width={WIDTH} height={52}>
        <Sprite name="imgIcon" size={48} x={-46} />
        <RichText name="txtCost" align="left" width={180} x={76} />
      </Node>
    </Column>
    <Node name="actions" width={WIDTH} height={84}>
      <Button name="btnUp" text="Raise" badge width={240} />
      <Button name="btnSet" text="Fold this" width={240} />
      <Button name="btnCancel" text="Take back" look="quiet" width={240} />
      <Button name="btnWear" text="Wear" look="sky" width={240} />
      <Button name="btnOff" text="Take out" look="quiet" width={240} />
    </Node>
  </Window>
)
