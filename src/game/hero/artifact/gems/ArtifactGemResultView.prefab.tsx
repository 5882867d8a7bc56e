/*
 * Lays out the panel that celebrates an upgraded gem: the old and new level above a list of
 * attributes, in front of golden rays. The view finds its nodes by the names given here.
 */
import { Column, Dim, GoOn, Icon, Label, List, Node, Page, Row, Sheet, Sprite } from "../../../../ui/kit"

/**
 * Each row is 40 high, which together with the list's gap of 4 makes the 44 that the view counts
 * per attribute.
 */
const change = (
  <Node name="change" width={560} height={40}>
    <Label name="txtName" align="left" left={8} width={270} />
    <Label name="txtBefore" bold align="right" left={314} width={110} />
    <Icon name="imgUp" glyph="right" size={24} color="go" left={438} />
    <Label name="txtNow" bold align="right" right={8} width={84} />
  </Node>
)

/**
 * The list has room for five attributes: 5 * 40 + 4 * 4 + 2 * 4 = 224.
 */
export default (
  <Page background="">
    <Dim />
    <Sprite size={820} picture="kit/rays-820/gold" opacity={0.7} />
    <Column name="all" width={660} gap={32} live fits>
      <Label text="How it shines!" fontSize={46} on="coral" width={660} />
      {/* The view reduces the height if the gem has fewer attributes. */}
      <Sheet name="panel" width={600} height={334} pad={16} gap={12} justify="start" live>
        <Row name="levels" height={50} gap={16} justify="center">
          <Label name="txtBefore" size="title" width={180} align="right" />
          <Icon glyph="right" size={32} color="go" />
          <Label name="txtNow" size="title" color="good" width={180} align="left" />
        </Row>
        <List name="attributes" row={change} gap={4} pad={4} width={568} height={224} />
      </Sheet>
      <Node name="hint" width={340} height={48}>
        <GoOn />
      </Node>
    </Column>
  </Page>
)
