/*
 * Lays out the page for a closed game: a sheet with a title, an icon, a scrolling description, a
 * countdown and a button to retry. MaintainNoticeView fills in the text and the time and switches
 * the countdown and the button on or off. It also sets the height of `text` to that of `content`
 * plus 16, the margins of 8 above and below `view`, but to no more than 300.
 */
import { Button, CastleLand, Icon, Label, Node, Page, Plain, Sheet, Title } from "../../../ui/kit"

export default (
  <Page background="boot/sky">
    <CastleLand bottom={0} />
    <Sheet name="panel" look="paper" radius={40} width={640} pad={[16, 16, 24, 16]} gap={16} solid live fits top={80}>
      <Title text="The realm is being folded anew" width={560} />
      <Icon glyph="paper-crane" size={120} color="coral" />
      <Node
        name="text"
        live
        width={572}
        height={180}
        components={[{ type: "Sprite", picture: "kit/well-24/inset" }, { type: "ScrollView" }]}
      >
        <Node name="view" width={572} top={8} bottom={8} components={[{ type: "Mask" }]}>
          <Node
            name="content"
            width={572}
            height={164}
            top={0}
            anchorY={1}
            components={[
              { type: "Layout", kind: "vertical", resizeMode: "container", paddingTop: 12, paddingBottom: 12 },
            ]}
          >
            <Label name="txtDesc" width={524} lineHeight={34} wrap />
          </Node>
        </Node>
      </Node>
      <Node name="time" width={572} height={64}>
        <Plain width={320} height={60} radius={30}>
          <Label name="txtTime" size="title" color="coral" />
        </Plain>
      </Node>
      <Button name="btnRefresh" text="Try again" width={260} />
    </Sheet>
  </Page>
)
