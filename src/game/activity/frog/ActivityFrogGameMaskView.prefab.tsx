import { Dim, Icon, Label, type Look, Node, Plain } from "../../../ui/kit"

const Banner = ({ name, glyph, text, look }: { name: string; glyph: string; text: string; look: Look }) => (
  <Node name={name} width={720} height={320} components={[{ type: "Clip", clip: "pop", playOnLoad: true }]}>
    <Plain look={look} radius={0} width={1000} height={230} />
    <Node name="light" width={10} height={10} x={-210} />
    <Icon glyph={glyph} size={190} x={-210} />
    <Label text={text} fontSize={54} on={look} lines={2} width={400} height={130} x={110} />
  </Node>
)

export default (
  <Node width={720} height={1280} components={[{ type: "BlockInput" }]}>
    <Dim still />
    <Banner name="boss" glyph="dragon-head" text="Something big is coming!" look="danger" />
    <Banner name="skill" glyph="hammer-drop" text="The great blow!" look="violet" />
  </Node>
)
