/*
 * Lays out a group purchase card with a caption, a price with its icon, a row of goods and a line
 * of text below.
 */
import { GoodsSlot, Label, Node, Sprite } from "../../../../ui/kit"
import { Paper } from "./papers"

/**
 * The slots are named `item1` to `item5` and stand 76 apart. The last ends at 4 * 76 + 72 = 376,
 * within the 378 of `content`.
 */
export default (
  <Paper card="ActivityHallowmasShare" press>
    <Label text="Who will buy with me?" size="name" align="left" left={20} width={250} top={12} />
    <Node name="ScrollView" width={416} height={80} top={50}>
      <Node name="view" width={416} height={80}>
        <Node name="content" width={378} height={80} left={0} anchorX={0}>
          {[0, 1, 2, 3, 4].map(i => (
            <Node name={`item${i + 1}`} width={72} height={72} left={i * 76}>
              <GoodsSlot size={68} />
            </Node>
          ))}
        </Node>
      </Node>
    </Node>
    <Label name="txt" size="name" color="warm" align="left" width={110} right={16} top={12}>
      <Sprite name="itemIcon" size={38} left={-44} />
    </Label>
    <Label name="txtNum" size="small" color="soft" width={400} bottom={14} />
  </Paper>
)
