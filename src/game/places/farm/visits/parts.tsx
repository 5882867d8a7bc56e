/*
 * Builds the list that the panels for friends' farms and for stealing share, with one row template
 * for both.
 */
import { Button, type Element, Label, List, PersonRow, Sprite } from "../../../../ui/kit"

/** A list of farms to visit. `FarmRow` fills the rows. */
export function FarmList({ name, height }: { name: string; height: number }): Element {
  // `txtState` has two lines because a running theft shows the time above a text. The button
  // starts at y 3, and `FarmRow` moves it to 16 when `txtTime` is filled.
  const row = (
    <PersonRow
      below={<Label name="txtState" size="small" color="soft" align="left" lines={2} />}
      height={116}
      room={232}
    >
      <Sprite name="imgState" size={60} right={168} top={25} picture="kit/token-60/disabled/wheat" />
      <Button name="btnPlant" text="Visit" small width={148} right={12} y={3} />
      <Label name="txtTime" size="small" color="soft" width={148} right={12} bottom={12} />
    </PersonRow>
  )
  return <List name={name} width={640} height={height} row={row} />
}
