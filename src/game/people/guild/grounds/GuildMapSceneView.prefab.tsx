import { ChatLine, GuildPinItem, Icon, Joystick, Label, Node, Page, Sprite } from "../../../../ui/kit"

/** The layout over the grounds: the guild's badge, the treasure hunt's banner, the chat line and the joystick. */
export default (
  <Page background="">
    <Joystick width={720} height={1280} inset={0} />
    <Node name="Infobg" width={300} height={84} left={12} top={23.5}>
      <Sprite name="btnInfo-001" width={300} height={84} picture="kit/sheet-28/paper">
        <Node name="pin" width={84} height={84} left={6} top={-4}>
          <GuildPinItem scale={0.32} />
        </Node>
        <Label name="nameTxt" size="name" align="left" left={98} right={12} top={8} />
        <Label name="levTxt" size="small" color="soft" align="left" left={98} right={12} top={44} />
      </Sprite>
    </Node>
    <Node name="nodeTreasure" width={420} height={150} top={112} active={false}>
      <Sprite name="bg" width={420} height={84} top={0} picture="kit/ribbon/coral">
        <Label name="title" size="title" on="coral" width={310} y={8} />
      </Sprite>
      <Sprite name="nodeShow" width={290} height={56} top={80} picture="kit/sheet-20/paper">
        <Icon glyph="open-treasure-chest" size={34} color="gold" left={22} y={3} />
        <Label name="txtnum" size="name" align="right" width={34} left={56} y={3} />
        <Label name="txtlimit" size="name" color="soft" align="left" width={50} left={92} y={3} />
        <Node name="nodeTime" width={110} height={40} right={14} y={3}>
          <Icon glyph="hourglass" size={30} color="coral" left={0} />
          <Label name="txtTime" size="name" align="left" left={42} right={0} />
        </Node>
      </Sprite>
    </Node>
    <ChatLine width={690} bottom={104} />
  </Page>
)
