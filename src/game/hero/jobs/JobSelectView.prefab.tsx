/*
 * Lays out the window for choosing a job: a sideways list of job cards, a description and a
 * confirm button.
 */
import { Button, Chosen, Label, List, Node, Sheet, Sprite, Well, Window } from "../../../ui/kit"

const row = (
  <Node name="itemJob" width={196} height={330} press={0}>
    <Sheet width={190} height={322} radius={28} />
    <Chosen name="selected" width={196} height={328} radius={28} active />
    <Sprite name="imgJob" size={176} y={-4} />
    <Sprite name="imgArms" width={172} height={58} bottom={20}>
      <Label name="txtArms" size="small" lines={2} lineHeight={21} on="ink" width={156} height={48} y={2} />
    </Sprite>
  </Node>
)

/**
 * The list is 608 wide, so three job cards fit without scrolling: 3 * 196 + 2 * 4 for gaps + 2 * 4
 * for padding = 604.
 */
export default (
  <Window title="Where to from here?" gap={16}>
    <Well width={624} height={360}>
      <List name="scroll" row={row} width={608} height={344} horizontal gap={4} pad={4} />
    </Well>
    <Label name="txtDesc" lines={3} width={600} />
    <Button name="btnSure" text="This is my way" look="gold" width={300} />
  </Window>
)
