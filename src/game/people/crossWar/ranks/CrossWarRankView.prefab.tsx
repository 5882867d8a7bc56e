/*
 * Lays out the war's rank lists: tabs and a reward button on top, the player's own row at the
 * bottom, and two alternative bodies between them. One body is the podium with the list below it,
 * the other the column of realms, which starts inactive; `CrossWarRankView` switches between them
 * by tab.
 */
import {
  Column,
  Empty,
  GuildPinItem,
  Label,
  List,
  Medal,
  Node,
  Podium,
  RankRow,
  Sheet,
  Sprite,
  TitleBadge,
} from "../../../../ui/kit"
import { RankTabs } from "../../rank/public/RankTabs"

/** A realm with the flag of its best guild. */
const realm = (place: number) => (
  <Sheet name={`server${place}`} width={652} height={184}>
    <Medal left={24} top={58} />
    <Node name="flag" width={136} height={136} left={104} top={20}>
      <GuildPinItem scale={0.52} />
    </Node>
    <Label name="txtServer" size="title" align="left" left={272} width={180} top={48} />
    <Label name="txtName" color="soft" align="left" left={272} width={220} top={94} />
    <Label name="txtScore" size="name" align="right" right={28} width={150} top={72} />
  </Sheet>
)

/**
 * The column of realms is exactly filled by its four sheets: 4 × 184 plus 3 gaps of 16 make 784.
 * Their order matters, because the view fills them by index.
 */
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
      <Column name="realms" width={652} height={784} top={112} gap={16} justify="start" active={false}>
        {[1, 2, 3, 4].map(realm)}
      </Column>
      <RankRow own guilds realms width={652} bottom={16} />
    </Node>
  </Node>
)
