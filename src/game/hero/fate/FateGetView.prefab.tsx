import { Label, type Look, Node, Sprite } from "../../../ui/kit"

const WIDTH = 620

const Way = ({ text, about, look, glyph }: { text: string; about: string; look: Look; glyph: string }) => (
  <Node width={WIDTH} height={380} press>
    <Sprite width={WIDTH} height={380} picture={`kit/sheet-30/${look}`} />
    <Sprite size={300} y={46} picture="kit/rays-300/white" opacity={0.4} />
    <Sprite size={150} y={50} picture={`kit/glyph-150/white/${glyph}`} />
    <Label text={text} size="title" on={look} width={560} bottom={74} />
    <Label text={about} on={look} width={580} bottom={36} />
  </Node>
)

export default (
  <Node width={720} height={1280}>
    <Way
      name="btnWish"
      text="Wishing tree"
      about="Tie a ribbon and fate deals a card."
      look="violet"
      glyph="star-swirl"
      top={176}
    />
    <Way
      name="btnFight"
      text="House of cards"
      about="A floor for each fight, a gift for each day."
      look="sky"
      glyph="castle"
      top={576}
    />
  </Node>
)
