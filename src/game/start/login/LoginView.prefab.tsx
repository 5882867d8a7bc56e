import { Button, CastleLand, Edit, Icon, Label, Page, Row, Sheet, Sprite } from "../../../ui/kit"

/** The gate of the paper realm: who comes in, and where to. */
export default (
  <Page background="boot/sky">
    <CastleLand bottom={0} />
    <Sprite name="imgTitle" width={640} height={330} picture="boot/title" top={104} />

    <Sheet look="paper" radius={40} width={560} height={404} y={-324} solid />
    <Row x={0} y={-186} width={480} gap={12}>
      <Icon glyph="quill-ink" size={44} color="coral" />
      <Label text="Who are you?" size="name" align="left" />
    </Row>
    <Edit name="ebAccount" width={480} height={76} y={-254} placeholder="Your name" max={24} align="center" />
    <Button name="btnServerList" label="txtServerList" look="sky" width={480} y={-348} />
    <Button name="btnEnter" text="Enter" icon="dungeon-gate" width={300} x={-90} y={-438} />
    <Button name="btnRefresh" icon="clockwise-rotation" look="quiet" square x={202} y={-438} />
  </Page>
)
