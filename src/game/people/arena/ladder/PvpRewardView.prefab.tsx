/*
 * Lays out the rewards window with a tab for each kind of reward, a panel for the player's own
 * rank, a countdown and the full list.
 */
import { Column, Countdown, Label, List, RichText, Row, Sheet, Tab, Well, Window } from "../../../../ui/kit"
import { PrizeLine, PrizeSlots } from "../../rank/public/prizeBlocks"

/**
 * The tab names are `btn` plus the keys that `PvpRewardView` gives its `TabRow`, so both must
 * change together.
 */
export default (
  <Window
    title="Rewards"
    container="root"
    width={684}
    height={1068}
    tabs={
      <Row gap={8} justify="start">
        <Tab name="btnToday" text="Every day" width={200} />
        <Tab name="btnSeason" text="Season" width={200} />
      </Row>
    }
  >
    <Sheet name="own" look="sky" width={652} row pad={[12, 16]} gap={12}>
      <Label name="txtRank" size="title" width={110} />
      <Column gap={8}>
        <RichText name="txtTips" align="center" width={492} />
        <PrizeSlots justify="center" />
      </Column>
    </Sheet>
    <Column height={44}>
      <Countdown width={280} look="paper" />
    </Column>
    <Well grow width={652}>
      <List name="ScrollView" row={<PrizeLine />} />
    </Well>
  </Window>
)
