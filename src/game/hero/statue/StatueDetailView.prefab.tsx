/*
 * Lays out the window of chances: a heading with the level and two column titles above a scrolling
 * list. `StatueDetailView` finds the labels, badge and list by their names, so a name has to
 * change in both places.
 */
import { Label, List, Row, Sheet, Sprite, Well, Window } from "../../../ui/kit"

/**
 * Template of a list row. Its `txtNow` and `txtNext` share their names with the heading's labels,
 * but `ChanceRow` fills them for its own row.
 */
const row = (
  <Sheet name="itemChance" width={600} height={70} radius={18}>
    <Sprite name="imgBadge" size={40} left={20} y={4} />
    <Label name="txtName" bold align="left" left={76} width={180} y={4} />
    <Label name="txtNow" bold align="right" right={170} width={140} y={4} />
    <Label name="txtNext" bold color="good" align="right" right={22} width={140} y={4} />
  </Sheet>
)

export default (
  <Window title="What polishing brings" width={664} height={756} gap={12}>
    <Row width={600} height={40}>
      <Label name="txtLevel" bold align="left" />
      <Label name="txtNow" text="Now" size="small" color="soft" align="right" width={130} x={-10} />
      <Label name="txtNext" size="small" color="soft" align="right" width={140} x={-22} />
    </Row>
    <Well grow>
      <List name="scroll" row={row} gap={8} />
    </Well>
  </Window>
)
