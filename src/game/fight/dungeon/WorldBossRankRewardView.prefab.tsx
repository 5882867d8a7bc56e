import { Label, List, Node, RewardRow, Sheet, Sprite, Well, Window } from "../../../ui/kit"

const row = (
  <Sheet name="itemRank" row height={116} pad={[8, 12]} gap={12}>
    <Node name="place" width={130} height={90}>
      <Sprite name="own" width={130} height={90} picture="kit/ring-24/gold" active={false} />
      <Label name="txtRank" size="name" width={122} />
    </Node>
    <RewardRow count={4} size={84} gap={8} width={430} justify="end" />
  </Sheet>
)

export default (
  <Window title="Prizes" height={980}>
    <Well grow>
      <List name="scroll" row={row} />
    </Well>
  </Window>
)
