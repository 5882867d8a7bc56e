/*
 * Lays out the dialog for skill delays: six rows, each with a title and a button, above Cancel and
 * Confirm. SkillDelayView finds the nodes by paths such as rows/row3/btnDelay, so names and number
 * of rows must match on both sides.
 */
import { Button, Column, HelpButton, Icon, Label, Row, Sheet, Sprite, Window } from "../../../ui/kit"

/**
 * Only row 1 has its title here. The view writes the titles of rows 2 to 6.
 */
const Line = ({ row }: { row: number }) => (
  <Sheet name={`row${row}`} row width={600} height={84} pad={[8, 16]} gap={12}>
    <Label name="txtTitle" text={row === 1 ? "Calling" : undefined} bold align="left" />
    <Sprite name="btnDelay" width={230} height={64} picture="kit/sheet-20/night" press={5}>
      <Sprite name="imgSign" size={30} left={16} y={4} />
      <Label name="txtDelay" bold color="paper" left={52} width={130} y={4} />
      <Icon name="imgArrow" glyph="down" size={28} color="gold" right={14} y={4} />
    </Sprite>
  </Sheet>
)

export default (
  <Window title="When skills begin" width={664} close={false} gap={16}>
    <Label text="How long after the start of a fight?" color="soft" width={560} />
    <Column name="rows" width={600} gap={8}>
      {[1, 2, 3, 4, 5, 6].map(row => (
        <Line row={row} />
      ))}
    </Column>
    <Row gap={24}>
      <Button name="btnCancel" text="Cancel" look="quiet" width={230} />
      <Button name="btnOk" text="Confirm" width={230} />
    </Row>
    <HelpButton right={18} top={22} />
  </Window>
)
