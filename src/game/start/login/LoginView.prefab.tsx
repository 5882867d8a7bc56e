import { Button, CastleLand, Edit, Icon, Label, Page, Row, Sheet, Sprite } from "../../../ui/kit"

export default (
  <Page background="boot/sky">
    <CastleLand bottom={0} />
    <Sprite name="imgTitle" width={640} height={330} picture="boot/title" top={104} />

    <Sheet look="paper" radius={40} width={560} height={404} bottom={24} solid />
    <Row bottom={338} width={480} height={52} gap={12}>
      <Icon glyph="quill-ink" size={44} color="coral" />
      <Label text="Who are you?" size="name" align="left" />
    </Row>
    <Edit name="ebAccount" width={480} height={76} bottom={258} placeholder="Your name" max={24} align="center" exact />
    <Button name="btnServerList" label="txtServerList" look="sky" width={480} bottom={164} />
    <Button name="btnEnter" text="Enter" icon="dungeon-gate" width={300} x={-90} bottom={74} />
    <Button name="btnRefresh" icon="clockwise-rotation" look="quiet" square x={202} bottom={74} />
  </Page>
)
