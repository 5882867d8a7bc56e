/*
 * Lays out a window with a countdown and two identical fighter columns, named `own` and `enemy`,
 * on either side of a pair of crossed swords. The title is empty because the view sets it from the
 * road.
 */
import { Column, Countdown, type Element, Head, HelpButton, Icon, Label, Row, Window } from "../../../../ui/kit"

const Fighter = ({ side }: { side: string }): Element => (
  <Column name={side} live width={230} height={240} gap={8} justify="center">
    <Head size={132} />
    <Label name="txtName" bold />
    <Label name="txtServer" size="small" color="soft" />
    <Label name="txtPower" size="small" />
  </Column>
)

export default (
  <Window title="" width={640}>
    <Countdown look="paper" />
    <Row gap={16} height={240}>
      <Fighter side="own" />
      <Icon glyph="crossed-swords" size={84} color="coral" y={44} />
      <Fighter side="enemy" />
    </Row>
    <HelpButton size={64} left={16} top={20} />
  </Window>
)
