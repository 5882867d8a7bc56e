import { type Children, Dim, Icon, Label, type Look, Node, Plain, Skeleton } from "../../../ui/kit"

interface BannerProps {
  name: string
  text: string
  look: Look
  /** The picture beside the text. */
  children: Children
}

const Banner = ({ name, text, look, children }: BannerProps) => (
  <Node name={name} width={720} height={320} components={[{ type: "Clip", clip: "pop", playOnLoad: true }]}>
    <Plain look={look} radius={0} width={1000} height={230} />
    <Node name="light" width={10} height={10} x={-210} />
    {children}
    <Label text={text} fontSize={54} on={look} lines={2} width={400} height={130} x={110} />
  </Node>
)

export default (
  <Node width={720} height={1280} components={[{ type: "BlockInput" }]}>
    <Dim still />
    <Banner name="boss" text="Something big is coming!" look="danger">
      <Skeleton skeleton="figure/beast/beast_bear" width={10} height={10} x={-210} y={-84} scale={2.4} />
    </Banner>
    <Banner name="skill" text="The great blow!" look="violet">
      <Icon glyph="hammer-drop" size={190} x={-210} />
    </Banner>
  </Node>
)
