import { Empty, Node, Well, Window } from "../../../ui/kit"
import { CardLines } from "./fateBlocks"

export default (
  <Window title="All cards together" width={640} gap={16}>
    <Node name="body" width={580} height={520}>
      <Well width={580} height={520} pad={0} />
      <CardLines width={560} count={10} />
      <Empty text="No card is worn" glyph="card-random" />
    </Node>
  </Window>
)
