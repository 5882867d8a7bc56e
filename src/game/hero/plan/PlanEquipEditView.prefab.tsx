/*
 * Lays out a window with a scrolling list of equipment sets and a button that leads to the page
 * for changing them. The list's row is a template: `PlanEquipEditView` copies it for each set and
 * finds the parts by their names.
 */
import { Button, InUse, Label, List, Row, Sheet, Well, Window } from "../../../ui/kit"
import { AccessorySlot } from "../../shared/blocks"
import { PieceSlot } from "./blocks"

/**
 * `nodeCur` and `btnSwitch` share the top right corner, so the view shows one of them at a time.
 */
const row = (
  <Sheet name="set" width={616} height={396} pad={[8, 12]} gap={8}>
    <Label name="txtName" bold align="left" width={576} height={56} y={10} />
    <InUse name="nodeCur" right={16} top={10} active={false} />
    <Button name="btnSwitch" text="Use" small width={150} height={56} right={16} top={6} />
    {[
      [1, 2, 3, 4, 5],
      [6, 7, 8, 9, 10],
    ].map(locations => (
      <Row width={592} height={96} gap={16}>
        {locations.map(location => (
          <PieceSlot location={location} />
        ))}
      </Row>
    ))}
    <Row width={592} height={90} gap={24}>
      <AccessorySlot kind="mount" />
      <AccessorySlot kind="artifact" />
      <AccessorySlot kind="relic" />
      <AccessorySlot kind="fate" />
    </Row>
  </Sheet>
)

export default (
  <Window title="Equipment of this plan" height={1120} container="content">
    <Well grow width={640} pad={4}>
      <List name="scroll" row={row} gap={16} />
    </Well>
    <Button name="btnGoTo" text="Change them" look="sky" width={280} />
  </Window>
)
