/*
 * Lays out the window for a risen talent: a description above its old and new value, with an arrow
 * between them.
 */
import { Dim, GoOn, Icon, Label, Page, Row, Sheet, Sprite } from "../../../ui/kit"

/**
 * `EnableResultView` finds the three named labels by their paths below `panel`, so a changed name
 * or nesting must be changed there too.
 */
export default (
  <Page background="">
    <Dim />
    <Sprite size={820} picture="kit/rays-820/gold" opacity={0.7} y={60} />
    <Label text="It has learnt something!" fontSize={46} on="coral" width={660} y={190} />
    <Sheet name="panel" width={600} height={190} y={30} pad={16} gap={16}>
      <Label name="txtDesc" size="name" />
      <Row name="values" height={50} gap={16} justify="center">
        <Label name="txtBefore" size="title" width={180} align="right" />
        <Icon glyph="right" size={32} color="go" />
        <Label name="txtNow" size="title" color="good" width={180} align="left" />
      </Row>
    </Sheet>
    <GoOn y={-150} />
  </Page>
)
