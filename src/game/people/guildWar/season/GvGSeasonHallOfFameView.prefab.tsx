/*
 * Lays out the hall of fame: a scrolling list of heroes and a text for when there are none.
 * `GvGSeasonHallOfFameView` fills both by name.
 */
import { Column, Empty, Head, Label, List, Sheet, Well, Window } from "../../../../ui/kit"

/**
 * The view's row class writes `txtTitle` and `txtScore` itself and passes the whole node to
 * `showFighter` for the rest.
 */
const row = (
  <Sheet name="itemFame" row height={124} pad={[8, 16]} gap={16}>
    <Head size={88} />
    <Column gap={4}>
      <Label name="txtTitle" size="small" color="soft" align="left" />
      <Label name="txtName" size="name" align="left" />
      <Label name="txtPower" size="small" align="left" />
    </Column>
    <Column width={120} gap={4}>
      <Label text="Points" size="small" color="soft" width={120} align="right" />
      <Label name="txtScore" size="name" color="warm" width={120} align="right" />
    </Column>
  </Sheet>
)

export default (
  <Window title="Hall of fame" look="gold" width={664} height={968}>
    <Well grow width={620}>
      <List name="scroll" row={row} />
    </Well>
    <Empty text="The first week's hero is still to come." glyph="laurel-crown" top={400} />
  </Window>
)
