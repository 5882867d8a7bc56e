/*
 * Adds three tabs and a message about missing points to the shared rank board. The view finds the
 * tabs through the name `choice`, below the board's `content`.
 */
import { Column, Icon, Label, Node } from "../../../../ui/kit"
import { RankBoard } from "../../../people/rank/public/RankBoard"
import { RankTabs } from "../../../people/rank/public/RankTabs"

export default (
  <RankBoard title="Stables of all realms" guilds realms>
    <Node name="choice" width={640} height={84} top={96}>
      <RankTabs count={3} width={640} left={6} />
    </Node>
    <Column width={480} top={684} gap={8}>
      <Icon glyph="barn" size={120} color="edge" />
      <Label text="No yard has won points yet" color="soft" />
    </Column>
  </RankBoard>
)
