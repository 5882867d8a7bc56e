/*
 * Lays out the window that lists the guilds of one league at a time, with tabs above and a badge
 * and a count between. `GvGGroupPoolView` finds the nodes by their names, so a renamed node must
 * be renamed there too.
 */
import { Empty, GuildPinItem, Label, List, Node, Row, Sheet, Tab, Well, Window } from "../../../../ui/kit"
import { LeagueBadge } from "../parts"

const row = (
  <Sheet name="itemGuild" height={92}>
    <Node name="flag" width={72} height={72} left={16} top={6}>
      <GuildPinItem scale={0.28} />
    </Node>
    <Label name="txtName" bold align="left" width={250} left={108} top={14} />
    <Label name="txtServer" size="small" color="soft" align="left" width={250} left={108} top={46} />
    <Label name="txtPower" bold color="warm" align="right" width={220} right={16} top={28} />
  </Sheet>
)

/**
 * Four tabs of 148 with three gaps of 8 take 616 of the row's 620.
 */
export default (
  <Window title="Leagues" width={664} height={1080}>
    <Row name="tabs" width={620} height={84} gap={8}>
      {[1, 2, 3, 4].map(league => (
        <Tab name={`league${league}`} width={148} />
      ))}
    </Row>
    <LeagueBadge name="league" size={110} onPaper />
    <Label name="txtCount" width={400} />
    <Well grow width={620}>
      <List name="scroll" row={row} />
    </Well>
    <Empty text="Nobody yet" glyph="castle" top={540} />
  </Window>
)
