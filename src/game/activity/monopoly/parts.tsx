import { Dim, Icon, Label, type Look, Node, Row, Sheet, Sprite, Title } from "../../../ui/kit"

/** The window of a `NoticeView`. */
export function Notice({ title, glyph, look }: { title: string; glyph: string; look: Look }) {
  return (
    <Node width={720} height={1280}>
      <Dim />
      <Node name="card" width={600} height={480} components={[{ type: "Clip", clip: "pop" }]}>
        <Sheet look="paper" radius={40} width={560} height={440} gap={16} pad={[40, 24, 24, 24]}>
          <Icon glyph={glyph} size={130} color={look} />
          <Label name="txtDesc" size="name" lines={3} width={500} />
          <Row name="goods" height={64} width={300} gap={12}>
            <Sprite name="imgIcon" size={56} />
            <Label name="txtCount" fontSize={40} color={look === "go" ? "good" : "bad"} width={112} align="left" />
          </Row>
          <Label text="Tap anywhere to go on" size="small" color="soft" width={500} />
        </Sheet>
        <Title text={title} look={look} width={460} y={220} />
      </Node>
    </Node>
  )
}
