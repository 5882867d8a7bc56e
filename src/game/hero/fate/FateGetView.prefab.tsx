/*
 * Draws the tab with the two sources of fate cards as two large panels that can be pressed. Both
 * come from one local component and differ in text, colour, glyph and position.
 */
import { Label, type Look, Node, Sprite } from "../../../ui/kit"

/**
 * The positions below depend on this height: 158 + 460 and a gap of 24 give the second top, 642.
 */
const [WIDTH, HEIGHT] = [632, 460]

const Way = ({ text, about, look, glyph }: { text: string; about: string; look: Look; glyph: string }) => (
  <Node width={WIDTH} height={HEIGHT} press>
    <Sprite width={WIDTH} height={HEIGHT} picture={`kit/sheet-30/${look}`} />
    <Sprite size={380} y={44} picture="kit/rays-380/white" opacity={0.4} />
    <Sprite size={190} y={60} picture={`kit/glyph-190/white/${glyph}`} />
    <Label text={text} size="title" on={look} width={560} bottom={76} />
    <Label text={about} on={look} width={580} bottom={40} />
  </Node>
)

export default (
  <Node width={720} height={1280}>
    <Way
      name="btnWish"
      text="Wishing tree"
      about="Tie a ribbon and fate deals a card."
      look="violet"
      glyph="fruit-tree"
      top={158}
    />
    <Way
      name="btnFight"
      text="House of cards"
      about="A floor for each fight, a gift for each day."
      look="sky"
      glyph="castle"
      top={642}
    />
  </Node>
)
