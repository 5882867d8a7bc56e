/*
 * Lays out the questionnaire window: the remaining time and the rewards on top, the form below.
 * The form's row template holds a node for each kind of line, and `FormLine` shows one of them and
 * sets the height. The window title is empty because it comes from the questionnaire. The list
 * names and node paths must match those used in `SurveyInfoView`.
 */
import { Button, Column, Edit, GoodsList, Icon, Label, List, Node, Sheet, Sprite, Well, Window } from "../../../ui/kit"

const WIDTH = 600

const line = (
  <Node name="line" width={WIDTH} height={84} anchorY={1}>
    <Node name="title" width={WIDTH} height={84} top={0}>
      <Label name="txtTitle" bold lines={2} align="left" width={WIDTH - 16} />
    </Node>
    <Node name="option" width={WIDTH} height={60} top={0} press active={false}>
      <Sheet width={WIDTH - 16} height={54} radius={20} />
      <Sprite size={36} left={18} y={2} picture="kit/box-18/white" />
      <Icon name="imgChecked" glyph="tick" size={30} color="go" left={21} y={2} active={false} />
      <Label name="txtOption" lines={2} lineHeight={24} align="left" left={68} width={WIDTH - 100} y={2} />
    </Node>
    <Edit name="edit" width={WIDTH - 16} height={64} top={0} max={200} />
    <Button name="btnCommit" text="Send" width={260} top={8} active={false} />
  </Node>
)

export default (
  <Window mask="still" title="" height={1100} gap={12}>
    <Column name="head" live width={WIDTH} height={136} gap={4} justify="center">
      <Label name="txtTime" color="warm" width={WIDTH} />
      <GoodsList name="rewards" size={84} pad={[0, 8]} width={WIDTH} height={100} />
    </Column>
    <Well grow>
      <List name="form" row={line} gap={8} />
    </Well>
  </Window>
)
