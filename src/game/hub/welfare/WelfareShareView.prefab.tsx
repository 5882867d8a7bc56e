import { Badge, Button, type Children, GoodsSlot, Label, type Look, Node, Sheet, Sprite } from "../../../ui/kit"

const WIDTH = 620

interface TitleProps {
  text: string
  glyph: string
  look: Look
}

const Title = ({ text, glyph, look }: TitleProps) => (
  <Node width={WIDTH} height={150}>
    <Sprite size={92} left={20} y={3} picture={`kit/token-92/${look}/${glyph}`} />
    <Label text={text} bold lines={2} align="left" left={130} width={190} y={3} />
  </Node>
)

const Way = ({ action, children }: { action: string; children: Children }) => (
  <Node width={WIDTH} height={150}>
    <Sheet width={WIDTH} height={150} />
    {children}
    <GoodsSlot name="itemGrid" size={96} left={332} y={3} />
    <Sprite name="imgClaimed" size={56} left={352} y={3} picture="kit/token-56/go/tick" active={false} />
    <Badge left={414} top={14} active={false} />
    <Button name="btnGo" text={action} look="sky" small width={160} right={16} y={3} />
  </Node>
)

export default (
  <Node width={720} height={1280}>
    <Way name="share" action="Share" top={160}>
      <Title name="facebook" text="Share on Facebook" glyph="thumb-up" look="sky" />
      <Title name="vk" text="Share on VK" glyph="three-friends" look="violet" active={false} />
    </Way>
    <Way name="community" action="Join" top={326}>
      <Title text="Our community" glyph="conversation" look="go" />
    </Way>
    <Way name="twitter" action="Follow" top={492}>
      <Title text="Our news" glyph="feather" look="sky" />
    </Way>
    <Way name="youtube" action="Follow" top={658}>
      <Title text="Our videos" glyph="film-projector" look="danger" />
    </Way>
    <Way name="tiktok" action="Follow" top={824}>
      <Title text="Our short clips" glyph="musical-notes" look="pink" />
    </Way>
  </Node>
)
