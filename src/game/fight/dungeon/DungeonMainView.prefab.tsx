/*
 * Lays out the list of dungeons: a ribbon as the heading, and a row template with picture, name,
 * description, next prize and keys. The view class fills each row by its node names and shows or
 * hides the parts that depend on the lock, the keys or the world boss.
 */
import { Label, List, Node, Page, Row, Sheet, Sprite } from "../../../ui/kit"

/** Left edge of the texts, beside the picture. */
const LEFT = 230

/**
 * The picture ends at 214 - 4 = 210, which leaves 20 before the texts at `LEFT`. At the right
 * edge, `txtKeys` takes 56, and `tries` ends 64 from the edge, so 8 stay between them when the
 * key's icon is hidden. The mask crops the much larger `sky` to the picture's shape.
 */
const row = (
  <Sheet name="itemDungeon" height={176} look="white" radius={30} pad={[8, 12]} press>
    <Node name="card" width={668} height={148}>
      <Sprite
        name="land"
        width={214}
        height={148}
        left={-4}
        picture="kit/plain-22/inset"
        components={[{ type: "Mask", shape: "picture" }]}
      >
        <Sprite name="sky" width={432} height={640} y={40} />
        <Node name="model" width={10} height={10} y={-58} />
      </Sprite>
      <Label name="txtName" size="name" align="left" width={280} left={LEFT} top={6} />
      <Label name="txtDesc" size="small" color="soft" align="left" lines={2} width={416} left={LEFT} top={50} />
      <Row name="next" width={416} height={42} left={LEFT} bottom={0} gap={8} justify="start" live>
        <Label name="txtLevel" bold color="coral" align="left" width={116} />
        <Sprite name="imgPrize" size={36} />
        <Label name="txtPrize" bold align="left" width={200} />
      </Row>
      <Row name="keys" width={150} height={50} right={0} top={0} justify="end" gap={8}>
        <Node name="item" width={50} height={50} press={3}>
          <Sprite name="imgFrame" size={50} />
          <Sprite name="imgIcon" size={36} y={3} />
          <Label name="num" width={50} />
        </Node>
        <Label name="txtKeys" bold width={56} />
      </Row>
      <Label name="tries" text="Tried today" size="small" color="soft" align="right" width={150} right={64} top={12} />
      <Sprite name="lock" size={56} right={6} top={0} picture="kit/token-56/disabled/padlock" active={false} />
    </Node>
  </Sheet>
)

/**
 * The ribbon ends at 132 + 72 = 204, just above the list at 210. The list stretches between its
 * top and bottom distances, so its height follows the page.
 */
export default (
  <Page background="scenery/ruins/page">
    <Sprite width={360} height={72} top={132} picture="kit/ribbon/coral">
      <Label text="Trials" size="title" on="coral" width={250} y={7} />
    </Sprite>
    <List name="scroll" row={row} gap={12} pad={[8, 12]} top={210} bottom={92} width={720} />
  </Page>
)
