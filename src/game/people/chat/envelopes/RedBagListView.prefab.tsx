/*
 * Lays out the window with the two tabs and the list of red envelopes. The tabs are named `tab0`
 * and `tab1` because the view finds them by number.
 */
import { Empty, Icon, Label, List, Node, Sprite, SubTab, Well, Window } from "../../../../ui/kit"

/**
 * `imgBg` and `tag` have no picture here, because the view loads them by the quality and channel
 * of each envelope.
 */
const row = (
  <Node name="itemEnvelope" width={600} height={124} press>
    <Sprite name="imgBg" width={600} height={124} />
    <Icon glyph="cut-diamond" size={52} left={28} y={4} />
    <Label name="txtName" size="name" on="ink" align="left" left={104} width={330} top={20} />
    <Icon glyph="hourglass" size={24} left={104} bottom={26} />
    <Label name="txtTime" size="small" color="white" align="left" left={136} width={220} bottom={26} />
    <Sprite name="tag" width={116} height={36} left={256} bottom={21}>
      <Label name="txtTag" size="small" on="ink" width={104} y={2} />
    </Sprite>
    <Sprite width={160} height={64} right={20} y={2} picture="kit/sheet-24/gold" />
    <Label name="txtAction" on="gold" width={140} right={30} y={6} />
  </Node>
)

/**
 * The two empty texts share one place. The view activates at most one of them, depending on the
 * selected tab.
 */
export default (
  <Window title="Red envelopes" height={960}>
    <Node name="tabs" width={600} height={64}>
      <SubTab name="tab0" text="To grab" width={292} left={0} />
      <SubTab name="tab1" text="My own" width={292} right={0} />
    </Node>
    <Well grow>
      <List name="scroll" row={row} />
      <Empty name="emptyList" text="No envelope is waiting for you" glyph="envelope" y={0} left={120} top={260} />
      <Empty name="emptyMy" text="You have none to send" glyph="envelope" left={120} top={260} />
    </Well>
  </Window>
)
