/*
 * Lays out the flag editor as a tree of named nodes: a stage with the flag and three round
 * buttons, a list of groups below it, the save button and a sheet of rules that starts hidden. The
 * view's code finds the nodes by name and path, so renaming or moving one breaks its lookup there.
 * The group is the list's row template, and the inactive option inside it is in turn a template
 * that the row clones.
 */
import {
  Button,
  Chosen,
  GuildPinItem,
  Icon,
  Label,
  List,
  Node,
  Plain,
  ScrollText,
  Sheet,
  Sprite,
  Token,
  Well,
  Window,
} from "../../../../ui/kit"

/**
 * Four options fit into this width: their centres are 140 apart and each is 88 wide, which makes
 * 508.
 */
const WIDTH = 616

/** A collapsible group of options. */
const group = (
  <Node name="group" width={WIDTH} height={42} anchorY={1}>
    <Plain name="open" width={WIDTH} height={42} top={0} anchorY={1} look="white" radius={21} />
    <Plain name="head" width={WIDTH} height={42} top={0} look="violet" radius={21} press={0}>
      <Label name="txtTitle" on="violet" bold align="left" left={24} width={480} />
      <Icon name="imgFold" glyph="up" size={28} right={22} />
      <Icon name="imgUnfold" glyph="down" size={28} right={22} />
    </Plain>
    <Node name="option" width={88} height={88} top={57} active={false} press={4}>
      <Sprite size={84} picture="kit/well-20/violet" />
      <Sprite name="imgIcon" size={64} />
      <Chosen size={88} radius={20} />
    </Node>
  </Node>
)

export default (
  <Window title="The guild's flag" width={684} height={1190} container="view">
    <Node name="stage" width={640} height={384}>
      <Sprite width={640} height={384} picture="kit/well-32/sky" />
      <GuildPinItem editable scale={1.3} />
      <Token name="btnTips" glyph="help" look="quiet" size={56} left={12} top={12} />
      <Token name="btnRandom" glyph="rolling-dices" look="violet" size={68} right={12} top={12} />
      <Token name="btnBack" glyph="anticlockwise-rotation" look="quiet" size={68} right={12} bottom={12} />
    </Node>
    <Well grow width={640}>
      <List name="scroll" row={group} gap={12} />
    </Well>
    <Button name="btnSave" text="Hoist it" width={280} />
    <Sheet name="tips" width={560} height={300} top={130} active={false} press={0}>
      <ScrollText text="txtTips" width={520} height={250} />
    </Sheet>
  </Window>
)
