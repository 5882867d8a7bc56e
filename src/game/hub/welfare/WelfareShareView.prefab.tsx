import { Badge, Button, GoodsSlot, Label, type Look, Node, Sheet, Sprite } from "../../../ui/kit"

const WIDTH = 620

interface WayProps {
  text: string
  glyph: string
  look: Look
  action: string
}

const Way = ({ text, glyph, look, action }: WayProps) => (
  <Node width={WIDTH} height={150}>
    <Sheet width={WIDTH} height={150} />
    <Sprite size={92} left={20} y={3} picture={`kit/token-92/${look}/${glyph}`} />
    <Label text={text} bold lines={2} align="left" left={130} width={190} y={3} />
    <GoodsSlot name="itemGrid" size={96} left={332} y={3} />
    <Sprite name="imgClaimed" size={56} left={352} y={3} picture="kit/token-56/go/tick" active={false} />
    <Badge left={414} top={14} active={false} />
    <Button name="btnGo" text={action} look="sky" small width={160} right={16} y={3} />
  </Node>
)

export default (
  <Node width={720} height={1280}>
    <Way name="share" text="Tell everybody" glyph="share" look="violet" action="Share" top={160} />
    <Way name="community" text="Our community" glyph="conversation" look="go" action="Join" top={326} />
    <Way name="twitter" text="Short news" glyph="feather" look="sky" action="Follow" top={492} />
    <Way name="youtube" text="Moving pictures" glyph="film-projector" look="danger" action="Follow" top={658} />
    <Way name="tiktok" text="Small dances" glyph="musical-notes" look="pink" action="Follow" top={824} />
  </Node>
)
