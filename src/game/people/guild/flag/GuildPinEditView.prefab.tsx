import {
  Button,
  Chosen,
  GuildPinItem,
  List,
  Node,
  Row,
  ScrollText,
  Sheet,
  Sprite,
  SubTab,
  Token,
  Well,
  Window,
} from "../../../../ui/kit"

/** An option: a shape, an emblem or a colour. */
const option = (i: number) => (
  <Node name={`item${i}`} width={88} height={88} press={4}>
    <Sprite size={84} picture="kit/well-20/white" />
    <Sprite name="imgIcon" size={64} />
    <Chosen size={88} radius={20} />
  </Node>
)

const row = (
  <Row name="itemRow" width={616} height={96} gap={12}>
    {[0, 1, 2, 3, 4, 5].map(option)}
  </Row>
)

export default (
  <Window title="The guild's flag" width={684} height={1130} container="view">
    <Node name="stage" width={640} height={400}>
      <Sprite width={640} height={400} picture="kit/well-32/sky" />
      <GuildPinItem editable scale={1.3} />
      <Token name="btnTips" glyph="help" look="quiet" size={56} left={12} top={12} />
      <Token name="btnRandom" glyph="rolling-dices" look="violet" size={68} right={12} top={12} />
      <Token name="btnBack" glyph="anticlockwise-rotation" look="quiet" size={68} right={12} bottom={12} />
    </Node>
    <Row name="groups" width={640} gap={8}>
      {[1, 2, 3, 4].map(group => (
        <SubTab name={`group${group}`} width={154} />
      ))}
    </Row>
    <Well grow width={640}>
      <List name="scroll" row={row} gap={8} />
    </Well>
    <Button name="btnSave" text="Hoist it" width={280} />
    <Sheet name="tips" width={560} height={300} top={130} active={false} press={0}>
      <ScrollText text="txtTips" width={520} height={250} />
    </Sheet>
  </Window>
)
