import { Dim, GoOn, Icon, Label, List, Node, Page, Row, Sheet, Sprite } from "../../../../ui/kit"

const change = (
  <Node name="change" width={560} height={40}>
    <Label name="txtName" align="left" left={8} width={250} />
    <Label name="txtBefore" bold align="right" left={260} width={100} />
    <Icon name="imgUp" glyph="up" size={26} color="go" left={382} />
    <Label name="txtNow" bold color="good" align="left" left={430} width={120} />
  </Node>
)

export default (
  <Page background="">
    <Dim />
    <Sprite size={820} picture="kit/rays-820/gold" opacity={0.7} y={40} />
    <Label text="How it shines!" fontSize={46} on="coral" width={660} y={230} />
    <Sheet name="panel" width={600} height={334} pad={16} gap={12}>
      <Row name="levels" height={50} gap={16} justify="center">
        <Label name="txtBefore" size="title" width={180} align="right" />
        <Icon glyph="right" size={32} color="go" />
        <Label name="txtNow" size="title" color="good" width={180} align="left" />
      </Row>
      <List name="attributes" row={change} gap={4} pad={4} width={568} height={224} />
    </Sheet>
    <GoOn y={-230} />
  </Page>
)
