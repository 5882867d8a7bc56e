import { Label, Node, Row, Sprite } from "../../../ui/kit"
import { Arrows } from "../../shared/blocks"
import { EventLoadoutInfoWindow } from "./EventLoadoutInfoWindow"

const Fact = ({ name, glyph }: { name: string; glyph: string }) => (
  <Row name={name} width={112} height={40} gap={8}>
    <Sprite size={32} picture={`kit/glyph-32/coral/${glyph}`} />
    <Label name="txtValue" size="name" align="left" />
  </Row>
)

const picture = [
  <Sprite size={320} picture="kit/rays-320/white" opacity={0.5} />,
  <Node name="model" width={10} height={10} y={-90} />,
  <Label name="txtRace" bold on="blue" width={240} bottom={14} />,
  <Arrows name="arrows" width={570} />,
]

export default (
  <EventLoadoutInfoWindow pictureHeight={330} picture={picture}>
    <Row name="facts" width={592} height={44} gap={24} justify="center">
      <Fact name="attack" glyph="crossed-swords" />
      <Fact name="speed" glyph="sprint" />
    </Row>
  </EventLoadoutInfoWindow>
)
