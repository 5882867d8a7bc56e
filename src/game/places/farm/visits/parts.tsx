import { Button, type Element, List, PersonRow, Sprite } from "../../../../ui/kit"

/** A list of farms to visit. `FarmRow` fills the rows. */
export function FarmList({ name, height }: { name: string; height: number }): Element {
  const row = (
    <PersonRow about="txtState" height={108} room={232}>
      <Sprite name="imgState" size={60} right={164} top={20} picture="kit/token-60/disabled/wheat" />
      <Button name="btnPlant" text="Visit" small width={132} right={16} top={18} />
    </PersonRow>
  )
  return <List name={name} width={640} height={height} row={row} />
}
