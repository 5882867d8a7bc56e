import { Label, type Look, Node, Sprite } from "../../../ui/kit"

const [WIDTH, HEIGHT] = [620, 300]

const Way = ({ text, about, look, glyph }: { text: string; about: string; look: Look; glyph: string }) => (
  <Node width={WIDTH} height={HEIGHT} press>
    <Sprite width={WIDTH} height={HEIGHT} picture={`kit/sheet-30/${look}`} />
    <Sprite size={250} y={24} picture="kit/rays-250/white" opacity={0.4} />
    <Sprite size={130} y={52} picture={`kit/glyph-130/white/${glyph}`} />
    <Label text={text} size="title" on={look} width={560} bottom={66} />
    <Label text={about} on={look} width={580} bottom={30} />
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
      top={260}
    />
    <Way
      name="btnFight"
      text="House of cards"
      about="A floor for each fight, a gift for each day."
      look="sky"
      glyph="castle"
      top={600}
    />
  </Node>
)
