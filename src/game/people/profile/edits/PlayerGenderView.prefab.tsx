/*
 * Lays out two square choices side by side, a price and a button. The names male and female must
 * match the keys of GENDERS in PlayerGenderView, which builds the paths from them. The button's
 * text is left to the code.
 */
import { Button, Chosen, Icon, Node, Row, Sprite, Window } from "../../../../ui/kit"
import { Price } from "../../../shared/blocks"

const Side = ({ glyph, color }: { glyph: string; color: string }) => (
  <Node width={200} height={200} press>
    <Sprite size={176} picture="kit/sheet-32/white" />
    <Chosen size={188} radius={38} />
    <Icon glyph={glyph} size={110} color={color} y={4} />
  </Node>
)

export default (
  <Window title="He or she?" width={600} height={540} gap={24}>
    <Row name="sides" gap={32} height={200}>
      <Side name="male" glyph="male" color="blue" />
      <Side name="female" glyph="female" color="pink" />
    </Row>
    <Price name="price" />
    <Button name="btnChange" width={240} />
  </Window>
)
