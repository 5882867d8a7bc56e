/*
 * Lays out the window of chances: a line of explanation above a scrolling list, whose rows hold an
 * icon, a rate picture and a share under the names that the view looks up.
 */
import { Label, List, Sheet, Sprite, Well, Window } from "../../../ui/kit"

const row = (
  <Sheet name="slot" height={80} pad={0}>
    <Sprite name="imgIcon" size={60} left={16} top={7} />
    <Sprite name="imgPer" width={120} height={40} left={96} />
    <Label name="txtShare" bold align="right" right={20} width={140} />
  </Sheet>
)

export default (
  <Window title="Chances" look="gold" height={908}>
    <Label text="What comes back of the price, and how likely it is" color="soft" width={600} />
    <Well grow>
      <List name="scroll" row={row} gap={8} />
    </Well>
  </Window>
)
