/*
 * Lays out a try-on window with a stage, a chooser that names the current figure, and the list
 * that the chooser folds open. The view finds the nodes by their names.
 */
import { Icon, Label, List, ModelHolder, Node, Sheet, Sprite, Well, Window } from "../../../ui/kit"

/**
 * Used in the list rows and in the chooser under the same names. Both start hidden; the view shows
 * the one that fits the sex, or neither for sex 0.
 */
const signs = [
  <Icon name="male" glyph="male" size={30} color="blue" right={52} top={14} active={false} />,
  <Icon name="female" glyph="female" size={30} color="pink" right={52} top={14} active={false} />,
]

const row = (
  <Sheet name="itemModel" height={68} press>
    <Label name="txtName" align="left" left={18} right={90} top={14} />
    {signs}
    <Sprite name="imgSelected" size={32} right={12} top={13} picture="kit/token-32/go/tick" active={false} />
  </Sheet>
)

export default (
  <Window title="Try it on" container="root" live width={600}>
    <Node name="stage" width={560} height={440}>
      <ModelHolder width={300} height={0} y={-180} scale={1.6} />
    </Node>
    <Sprite name="chooser" width={400} height={72} picture="kit/sheet-20/night" press={5}>
      <Label name="txtName" bold color="paper" left={90} right={90} y={4} />
      {signs}
      <Icon name="arrow" glyph="down" size={28} color="gold" right={16} y={4} />
    </Sprite>
    <Node name="options" width={400} height={180}>
      <Well inset={0} />
      <List name="scroll" row={row} gap={8} inset={4} />
    </Node>
  </Window>
)
