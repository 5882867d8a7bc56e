/*
 * Builds the shared window of the event's notices. NoticeView finds the text, icon and count by
 * their node names, so these must stay in step with it.
 */
import { Dim, GoOn, Icon, Label, type Look, Node, Row, Sheet, Sprite, Title } from "../../../ui/kit"

interface NoticeProps {
  title: string
  glyph: string
  look: Look
  /** Shows the won or lost goods. */
  goods?: boolean
}

/** The window of a `NoticeView`. */
export function Notice({ title, glyph, look, goods }: NoticeProps) {
  // The goods row needs 80 pixels more.
  const height = goods ? 420 : 340
  // The title is centred on the upper edge of the sheet: with goods, at y = 420 / 2 = 210. The
  // goods row exists only if `goods` is set, so a notice that is opened with a reward needs it.
  return (
    <Node width={720} height={1280}>
      <Dim />
      <Node name="card" width={600} height={height + 40} components={[{ type: "Clip", clip: "pop" }]}>
        <Sheet look="paper" radius={40} width={560} height={height} gap={16} pad={[56, 24, 24, 24]}>
          <Icon glyph={glyph} size={130} color={look} />
          <Label name="txtDesc" size="name" lines={3} width={500} />
          {goods && (
            <Row name="goods" live height={64} width={300} gap={12}>
              <Sprite name="imgIcon" size={56} />
              <Label name="txtCount" fontSize={40} color={look === "go" ? "good" : "bad"} width={200} hug />
            </Row>
          )}
          <GoOn bottom={-72} />
        </Sheet>
        <Title text={title} look={look} width={460} y={height / 2} />
      </Node>
    </Node>
  )
}
