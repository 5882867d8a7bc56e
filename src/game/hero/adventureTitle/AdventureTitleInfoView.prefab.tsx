/*
 * Lays out two badges with an arrow between them above three effect rows, named `effect1` to
 * `effect3` for the view's lookup.
 */
import { Row, Window } from "../../../ui/kit"
import { Badge, BadgeArrow, EffectRow } from "./blocks"

export default (
  <Window title="What your title gives" width={640} gap={16}>
    <Row name="badges" width={580} height={184} gap={16} live>
      <Badge name="now" />
      <BadgeArrow />
      <Badge name="next" />
    </Row>
    {[1, 2, 3].map(place => (
      <EffectRow name={`effect${place}`} />
    ))}
  </Window>
)
