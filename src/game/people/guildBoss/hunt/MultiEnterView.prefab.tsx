/*
 * Lays out the entry page of the hunt over the shared EntryPage. It holds the fixed texts and
 * leaves the changing ones empty, and MultiEnterView fills these and switches nodes on and off by
 * their paths. Node names and nesting are therefore a contract with that class.
 */
import { Button, GoodsSlot, Icon, Label, type Look, Node, Plain, Row, Sprite } from "../../../../ui/kit"
import { EntryPage, WIDE } from "../EntryPage"

/** As wide as the goods below. */
const Sign = ({ glyph, color }: { glyph: string; color: Look }) => (
  <Node width={64} height={48}>
    <Icon glyph={glyph} size={36} color={color} />
  </Node>
)

/**
 * Some nodes share a place, so the view must show only one of them: "when" gives way to "txtFight"
 * during the fight, and "imgReceived" and "imgActive" depend on is_today. The ticks start inactive
 * until the view has read the player's state. "btnEnter" has no text here because its label
 * changes between joining, being too late and the countdown.
 */
export default (
  <EntryPage
    land="forest"
    rays="gold"
    height={380}
    onStage={
      <Plain name="plate" look="ink" width={148} height={52} radius={26} bottom={0} opacity={0.85}>
        <Label name="txtLevel" size="name" color="white" width={136} />
      </Plain>
    }
  >
    <Row name="when" width={WIDE} height={48} top={24} gap={16}>
      <Sign glyph="hourglass" color="coral" />
      <Label text="Next hunt" bold align="left" width={160} />
      <Label name="txtTime" size="name" align="right" width={352} />
    </Row>
    <Label name="txtFight" text="The hunt is on!" size="name" color="warm" width={WIDE} top={30} />
    <Row name="who" width={WIDE} height={48} top={84} gap={16}>
      <Sign glyph="three-friends" color="violet" />
      <Label text="Hunters signed up" bold align="left" width={400} />
      <Label name="txtNum" size="name" align="right" width={112} />
    </Row>
    <Node name="share" width={WIDE} height={72} top={142}>
      <GoodsSlot name="item" size={64} quality={3} glyph="vertical-banner" left={26} still />
      <Label text="For signing up" bold align="left" width={380} left={106} />
      <Label name="txtTokens" size="name" align="right" width={110} right={26} />
      <Sprite name="imgReceived" size={36} left={66} top={-2} picture="kit/token-36/go/tick" active={false} />
      <Sprite name="imgActive" size={36} left={66} top={-2} picture="kit/token-36/gold/present" active={false} />
    </Node>
    <Row name="buttons" width={WIDE} height={96} bottom={32} gap={24} live>
      <Button name="btnReward" look="violet" width={112} height={88}>
        <Icon glyph="open-treasure-chest" size={48} y={4} />
      </Button>
      <Button name="btnSign" text="Sign up" look="sky" width={232} height={88}>
        <Sprite name="imgDone" size={40} right={-8} top={-10} picture="kit/token-40/go/tick" active={false} />
      </Button>
      <Button name="btnEnter" look="danger" width={244} height={88} />
    </Row>
  </EntryPage>
)
