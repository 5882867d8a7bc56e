import { Icon, Label, Node, Plain, Row, Sprite } from "../../../ui/kit"

const ARROW = 60

/** The badge and the name of a rank. Filled by `showBadge`. */
export const Badge = ({ size = 130 }: { size?: number }) => (
  <Node width={size + 60} height={size + 44}>
    <Sprite name="imgIcon" size={size} top={0} />
    <Label name="txtName" bold width={size + 60} bottom={0} />
  </Node>
)

/** An arrow between two badges, level with their icons. */
export const BadgeArrow = ({ size = 130 }: { size?: number }) => (
  <Node name="imgArrow" width={ARROW} height={size + 44}>
    <Icon glyph="right" size={ARROW} color="coral" top={(size - ARROW) / 2} />
  </Node>
)

/** An effect of a rank, with the value of the next rank. Filled by `showEffect`. */
export const EffectRow = () => (
  <Plain row width={560} height={58} radius={20} pad={[0, 16]} gap={8}>
    <Label name="txtDesc" align="left" />
    <Label name="txtNow" bold align="right" width={96} />
    <Row name="next" width={80} height={50} gap={4}>
      <Icon glyph="right" size={28} color="go" />
      <Label name="txtNext" bold color="good" align="right" width={48} />
    </Row>
  </Plain>
)
