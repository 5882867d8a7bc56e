/*
 * Lays out a window with a level label between two buttons, above a panel of rows for a quality's
 * picture, name and rate. The labels have no text until `PoolInfoView` fills them.
 */
import { Button, Label, Node, Row, Sprite, Well, Window } from "../../../ui/kit"

/**
 * `PoolInfoView` looks up row1 to row9 by name, so both counts must agree.
 */
const QUALITIES = 9

export default (
  <Window title="Chances" width={560} gap={16}>
    <Row height={64} gap={16}>
      <Button name="btnMinus" icon="minus" look="sky" square small />
      <Label name="txtLevel" size="name" width={220} />
      <Button name="btnAdd" icon="plus" look="sky" square small />
    </Row>
    <Well name="odds" width={500} height={430} pad={[12, 16]} gap={4}>
      {Array.from({ length: QUALITIES }, (_, i) => (
        <Node name={`row${i + 1}`} width={464} height={41}>
          <Sprite size={30} left={0} picture={`kit/sheet-7/q${i + 1}`} />
          <Label name="txtName" align="left" left={48} width={220} />
          <Label name="txtRate" bold align="right" right={0} width={190} />
        </Node>
      ))}
    </Well>
  </Window>
)
