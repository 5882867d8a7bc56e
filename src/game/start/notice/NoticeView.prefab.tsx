/*
 * Lays out the news window: a list of announcements and, in the same place, a hint for when there
 * are none. NoticeView fills the list and switches the hint, which it finds as `nodeEmpty`. Each
 * row stacks a title and a wrapping text.
 */
import { Empty, Label, List, Node, Well, Window } from "../../../ui/kit"

/** Its height follows the text. */
const row = (
  <Node
    name="itemNotice"
    width={588}
    height={160}
    components={[
      { type: "Sprite", picture: "kit/sheet-24/white" },
      {
        type: "Layout",
        kind: "vertical",
        resizeMode: "container",
        align: "center",
        spacingY: 10,
        paddingTop: 18,
        paddingBottom: 30,
      },
    ]}
  >
    <Label name="txtTitle" size="name" color="coral" align="left" width={536} />
    <Label name="txtText" align="left" width={536} lineHeight={31} wrap />
  </Node>
)

export default (
  <Window title="News" height={776}>
    <Node name="notices" grow width={632}>
      <Well inset={0} />
      <List name="scroll" left={10} right={10} top={8} bottom={8} row={row} />
      <Empty text="All quiet in the realm." glyph="paper-plane" />
    </Node>
  </Window>
)
