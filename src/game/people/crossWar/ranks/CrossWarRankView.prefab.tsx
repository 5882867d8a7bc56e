import { Label, List, Node, Podium, RankRow, Sprite, TitleBadge, Well } from "../../../../ui/kit"
import { RankTabs } from "../../rank/public/RankTabs"
import { Banner } from "../home/Banner"

const server = <Label name="serverId" size="small" color="soft" align="left" left={172} width={220} bottom={8} />

export default (
  <Node width={720} height={1280}>
    <Node name="content" width={680} height={1000} top={124}>
      <RankTabs count={4} width={500} left={8} />
      <Sprite name="btnReward" size={76} right={76} top={4} picture="kit/token-76/gold/present" press={4} />
      <Podium width={652} top={96}>
        <TitleBadge width={132} />
      </Podium>
      <List name="rankList" row={<RankRow>{server}</RankRow>} width={652} height={300} top={572} />
      <Well name="realms" width={652} height={250} top={240} row gap={8} pad={[12, 8]} active={false}>
        {[1, 2, 3, 4].map(i => (
          <Banner name={`server${i}`} isAtWar />
        ))}
      </Well>
      <RankRow own guilds width={652} bottom={16}>
        {server}
      </RankRow>
    </Node>
  </Node>
)
