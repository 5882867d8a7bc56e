/*
 * Lays out the login page: a landscape and the title picture above a paper sheet with the name
 * field, the server button and the buttons to enter and to restart. LoginView finds the nodes by
 * name and fills the server button's empty label once a server is chosen.
 */
import { Button, CastleLand, Edit, Label, Page, Sheet, Sprite } from "../../../ui/kit"

export default (
  <Page background="boot/sky">
    <CastleLand bottom={0} />
    <Sprite name="imgTitle" width={640} height={330} picture="boot/title" top={104} />

    {/* Low enough to leave the figures of the landscape visible. */}
    <Sheet look="paper" radius={40} width={600} height={308} bottom={16} solid />
    <Label text="Who are you?" size="name" align="left" width={210} x={-163} bottom={244} />
    <Edit
      name="ebAccount"
      width={320}
      height={68}
      x={116}
      bottom={228}
      placeholder="Your name"
      max={24}
      align="center"
      exact
    />
    <Button name="btnServerList" label="txtServerList" look="sky" width={552} bottom={132} />
    <Button name="btnEnter" text="Enter" icon="dungeon-gate" width={456} x={-48} bottom={40} />
    <Button name="btnRefresh" icon="clockwise-rotation" look="quiet" square x={236} bottom={40} />
  </Page>
)
