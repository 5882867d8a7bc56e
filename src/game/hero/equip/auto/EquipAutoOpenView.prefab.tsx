/*
 * Lays out the automatic opening window as three stacked bands: the quality to keep, two sets of
 * wanted attributes, and the batch size with the ticket option and the start button. The view
 * class looks these nodes up by path, so a renamed or moved node needs the same change there.
 */
import { Button, Check, Choice, Column, Label, Node, Row, Sheet, Window } from "../../../../ui/kit"
import { BandMask } from "../BandMask"

/**
 * The set number becomes part of the node name: with `set={1}`, the first choice is found at
 * `band2/set1/attr0`.
 */
const Extras = ({ set }: { set: number }) => (
  <Sheet name={`set${set}`} width={616} row pad={8} gap={8}>
    <Check name="toggle" width={56} />
    <Choice name="attr0" width={244} />
    <Choice name="attr1" width={244} />
  </Sheet>
)

export default (
  <Window title="Auto-open" width={664} gap={12}>
    <Node name="band1" width={632} height={144}>
      <Label text="Keep pieces that are" bold top={4} />
      <Choice name="btnQuality" width={380} top={44} />
      <Label text="If it stops too often, choose a higher quality." size="small" color="soft" bottom={0} />
    </Node>
    <Column name="band2" width={632} gap={8}>
      <Label text="…and have both extras of one of these lines" bold />
      <Extras set={0} />
      <Extras set={1} />
      <Label text="Everything else is sold at once, even if it is better than yours." size="small" color="soft" />
    </Column>
    <Column name="band3" width={632} gap={12}>
      <Row gap={16}>
        <Label text="At a time" bold align="right" width={102} />
        <Choice name="btnMultiNum" width={272} />
      </Row>
      <Check name="ticket" text="Stop when arena tickets are full" width={500} x={-16} />
      <Button name="btnStart" text="Start" width={320} y={8} />
    </Column>
    <BandMask top={0} press={0} />
  </Window>
)
