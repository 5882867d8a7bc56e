/*
 * Lays out the fusion tab from top to bottom: a horizontal strip of recipes, the result above its
 * two material slots, the recipe's description, the owned materials and the button that starts the
 * fusion. The view reaches the nodes by path, such as `top/card1` or `card/imgDot` within a
 * recipe, so names and nesting must match it.
 */
import { Button, Empty, HelpButton, Icon, Label, List, Node, Sprite } from "../../../ui/kit"
import { CardWell, FateSlot } from "./fateBlocks"

const WIDTH = 640

/**
 * The message for an empty list is placed over the well of materials, where the cards would
 * otherwise be.
 */
export default (
  <Node width={720} height={1280}>
    <List
      name="recipes"
      row={
        <Node name="recipe" width={108} height={132} press>
          <FateSlot name="card" size={84} top={4} />
          <Label name="txtName" fontSize={18} lines={2} lineHeight={20} width={108} height={40} bottom={0} />
        </Node>
      }
      horizontal
      gap={8}
      pad={4}
      width={580}
      height={140}
      top={138}
    />
    <Node name="top" width={WIDTH} height={480} top={122} anchorY={1}>
      <Sprite width={WIDTH} height={322} bottom={0} picture="kit/well-28/violet" />
      <Sprite size={320} bottom={5} picture="kit/rays-320/white" opacity={0.4} />
      <FateSlot name="result" size={130} top={172} />
      <FateSlot name="card1" size={116} x={-170} bottom={30} />
      <Icon glyph="up" color="gold" bottom={64} />
      <FateSlot name="card2" size={116} x={170} bottom={30} />
      <HelpButton right={12} top={170} />
    </Node>
    <Label name="txtDesc" color="soft" lines={2} width={WIDTH - 20} top={608} />
    <CardWell list="materials" row="material" width={WIDTH} height={356} top={676} />
    <Empty text="No card can be folded into it" glyph="card-random" y={-214} />
    <Button name="btnMerge" text="Fold" look="violet" width={280} top={1050} />
  </Node>
)
