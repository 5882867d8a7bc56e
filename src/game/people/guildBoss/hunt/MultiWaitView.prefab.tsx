/*
 * Lays out the camp: the room with the fire and the members, the time left, the joystick, the chat
 * and the exit. MultiWaitView moves and fills these nodes by name.
 */
import { Bar, ChatLine, Icon, Label, Node, Page, Sheet, Skeleton, Sprite } from "../../../../ui/kit"

/**
 * A template: the view hides it and clones it for each member, with the bubble switched off at
 * first.
 */
const member = (
  <Node name="member" width={10} height={10}>
    <Node name="model" width={10} height={10} />
    <Label name="txtName" size="small" bold color="white" outline="ink" width={180} y={-24} />
    <Icon name="imgSelf" glyph="down" size={48} color="gold" y={140} active={false} />
    <Sprite name="talk" width={230} height={84} y={168} picture="kit/bubble/white">
      <Label name="txtTalk" size="small" lines={2} width={200} y={6} />
      <Sprite name="face" size={60} y={6} active={false} />
    </Sprite>
  </Node>
)

/**
 * The room's anchor is 0, so positions in it run from 0 to its width and height, as the view
 * assumes when it places and moves members. "dark" covers the page when the camp ends, and stays
 * inactive until then.
 */
export default (
  <Page background="scenery/forest/page">
    <Node name="room" width={500} height={430} bottom={290} anchorX={0} anchorY={0}>
      <Node name="fire" width={230} height={230} x={250} y={215}>
        <Skeleton skeleton="effect/screen/village_guildcamp" defaultAnimation="idle" y={-60} />
      </Node>
      {member}
    </Node>
    <Sheet name="plate" look="paper" radius={28} width={440} height={132} top={24}>
      <Label name="txtTitle" size="name" width={400} top={12} />
      <Bar name="bar" width={380} height={28} look="coral" label="txtTime" bottom={28} />
    </Sheet>
    <Sprite name="nodeHandle" size={160} bottom={96} picture="kit/plain-80/ink" opacity={0.7}>
      <Sprite name="nodeBall" size={72} picture="kit/token-72/paper" />
    </Sprite>
    <ChatLine width={690} bottom={24} />
    <Sprite name="dark" width={1600} height={2400} picture="kit/plain-8/ink" solid active={false} />
    <Sprite name="btnExit" size={72} left={18} top={40} picture="kit/token-72/quiet/exit-door" press={5} />
  </Page>
)
