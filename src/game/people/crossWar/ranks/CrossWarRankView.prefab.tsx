import { Empty, List, Node, Podium, RankRow, Sprite, TitleBadge, Well } from "../../../../ui/kit"
import { RankTabs } from "../../rank/public/RankTabs"
import { Banner } from "../home/Banner"

export default (
  <Node width={720} height={1280}>
    <Node name="content" width={680} height={1034} top={124}>
      <RankTabs count={4} width={500} left={8} />
      <Sprite name="btnReward" size={76} right={76} top={4} picture="kit/token-76/gold/present" press={4} />
      <Podium width={652} top={120}>
        <TitleBadge width={132} />
      </Podium>
      <List name="rankList" row={<RankRow realms />} width={652} height={316} top={596} />
      <Node name="empty" width={400} height={276} top={596}>
        <Empty text="Nobody here" glyph="laurel-crown" />
      </Node>
      <Well name="realms" width={652} height={208} top={388} row gap={8} pad={[12, 8]} active={false}>
        {[1, 2, 3, 4].map(i => (
          <Banner name={`server${i}`} shows="score" />
        ))}
      </Well>
      <RankRow own guilds realms width={652} bottom={16} />
    </Node>
  </Node>
)
