/*
 * Lays out the five rows of the share tab from two building blocks: Way is a row with its reward,
 * marks and button, and Title is the picture and text put into it. The names of the rows are the
 * prefixes with which WelfareShareView finds nodes such as `share/btnGo`, so both files must
 * change together.
 */
import { Badge, Button, type Children, GoodsSlot, Label, type Look, Node, Sheet, Sprite } from "../../../ui/kit"

/**
 * The size of a row. The rows below start 186 apart, which leaves a gap of 16 between them.
 */
const [WIDTH, HEIGHT] = [620, 170]

interface TitleProps {
  text: string
  glyph: string
  look: Look
}

const Title = ({ text, glyph, look }: TitleProps) => (
  <Node width={WIDTH} height={HEIGHT}>
    <Sprite size={92} left={20} y={3} picture={`kit/token-92/${look}/${glyph}`} />
    <Label text={text} bold lines={2} align="left" left={130} width={190} y={3} />
  </Node>
)

/**
 * The tick is centred on the reward: 332 + 96 / 2 and 352 + 56 / 2 are both 380. Tick and badge
 * start inactive, and the view switches them by the reward's state.
 */
const Way = ({ action, children }: { action: string; children: Children }) => (
  <Node width={WIDTH} height={HEIGHT}>
    <Sheet width={WIDTH} height={HEIGHT} />
    {children}
    <GoodsSlot name="itemGrid" size={96} left={332} y={3} />
    <Sprite name="imgClaimed" size={56} left={352} y={3} picture="kit/token-56/go/tick" active={false} />
    <Badge left={414} top={24} active={false} />
    <Button name="btnGo" text={action} look="sky" small width={160} right={16} y={3} />
  </Node>
)

/**
 * The first row holds two titles in the same place. The view activates the one that fits the
 * player's language.
 */
export default (
  <Node width={720} height={1280}>
    <Way name="share" action="Share" top={176}>
      <Title name="facebook" text="Share on Facebook" glyph="thumb-up" look="sky" />
      <Title name="vk" text="Share on VK" glyph="three-friends" look="violet" active={false} />
    </Way>
    <Way name="community" action="Join" top={362}>
      <Title text="Our community" glyph="conversation" look="go" />
    </Way>
    <Way name="twitter" action="Follow" top={548}>
      <Title text="Our news" glyph="feather" look="sky" />
    </Way>
    <Way name="youtube" action="Follow" top={734}>
      <Title text="Our videos" glyph="film-projector" look="danger" />
    </Way>
    <Way name="tiktok" action="Follow" top={920}>
      <Title text="Our short clips" glyph="musical-notes" look="pink" />
    </Way>
  </Node>
)
