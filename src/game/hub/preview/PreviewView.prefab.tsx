/*
 * Lays out a window with one scrolling list, and the template of its rows. The code that fills a
 * row finds its nodes by path, such as "about/txtName" or "reward/effect", so names and nesting
 * here must match those paths. The "mask" and "done" nodes start hidden.
 */
import { GoodsSlot, Label, List, Node, Plain, Sheet, Sprite, Well, Window } from "../../../ui/kit"

const row = (
  <Sheet name="itemPreview" row width={616} height={124} pad={[8, 24, 8, 16]} gap={16}>
    <Node name="picture" width={92} height={92}>
      <Sprite name="imgIcon" size={88} />
    </Node>
    <Node name="about" grow height={92}>
      <Label name="txtName" size="name" align="left" left={0} right={0} top={12} />
      <Label name="txtCondition" size="small" color="soft" align="left" left={0} right={0} top={50} />
    </Node>
    <GoodsSlot name="reward" size={80}>
      <Node name="effect" width={0} height={0} />
      <Plain name="mask" width={80} height={80} look="ink" radius={18} opacity={0.55} active={false} />
      <Sprite name="done" size={48} picture="kit/token-48/go/tick" active={false} />
    </GoodsSlot>
  </Sheet>
)

export default (
  <Window title="New features" height={1040}>
    <Well grow width={632} pad={[8, 0]}>
      <List name="scroll" row={row} />
    </Well>
  </Window>
)
