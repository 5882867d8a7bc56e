import { Icon, Row, Window } from "../../../ui/kit"
import { Badge, EffectRow } from "./blocks"

export default (
  <Window title="What your title gives" width={640} gap={16}>
    <Row name="badges" width={580} height={184} gap={16} live>
      <Badge name="now" />
      <Icon name="imgArrow" glyph="right" size={64} color="coral" />
      <Badge name="next" />
    </Row>
    {[1, 2, 3].map(place => (
      <EffectRow name={`effect${place}`} />
    ))}
  </Window>
)
