/*
 * Lays out the window of idle rewards: the elapsed time, two reward slots, a claim button and a
 * list of attacks. The node names are a contract with the view class, which looks nodes up by
 * paths such as `rewards/item1/txtTotal` and `fights/scroll`. A renamed node therefore needs the
 * same change there.
 */
import {
  Button,
  Empty,
  GoodsSlot,
  Head,
  Heading,
  Label,
  List,
  Node,
  Row,
  Sheet,
  Sprite,
  Well,
  Window,
} from "../../../../ui/kit"

/**
 * The two result sprites share one place and start inactive; the row's render code activates one
 * of them for each fight.
 */
const fight = (
  <Sheet name="itemFight" row height={104} pad={[8, 16]} gap={24}>
    <Head size={76} />
    <Node name="about" width={260} height={80}>
      <Label name="txtName" bold align="left" width={260} top={6} />
      <Label name="txtTime" size="small" color="soft" align="left" width={260} top={42} />
    </Node>
    <Label name="txtLoss" color="danger" bold align="right" width={110} />
    <Node name="result" width={56} height={56}>
      <Sprite name="win" size={56} picture="kit/token-56/go/round-shield" active={false} />
      <Sprite name="loss" size={56} picture="kit/token-56/danger/broken-shield" active={false} />
    </Node>
  </Sheet>
)

/**
 * The name becomes a path segment under `rewards`. The view counts its slots from 1, so they have
 * to be called item1 and item2.
 */
const reward = (name: string) => (
  <Node name={name} width={290} height={110}>
    <GoodsSlot name="itemGrid" size={96} left={8} />
    <Label name="txtTotal" size="name" align="left" left={124} right={8} top={16} />
    <Label name="txtRate" color="soft" align="left" left={124} right={8} top={58} />
  </Node>
)

export default (
  <Window title="War rewards" width={670} height={980} gap={16}>
    <Row name="rest" live width={400} height={52} gap={12}>
      <Sprite size={36} picture="kit/glyph-36/coral/hourglass" />
      <Label name="txtTime" hug size="name" />
    </Row>
    <Well name="rewards" width={630} row gap={16} pad={12}>
      {reward("item1")}
      {reward("item2")}
    </Well>
    <Button name="btnClaim" text="Claim" width={260} />
    <Heading text="Attacks on you" width={620} />
    <Node name="fights" width={630} grow>
      <List name="scroll" row={fight} inset={0} />
      <Empty text="Nobody has attacked you" glyph="shield" />
    </Node>
  </Window>
)
