import {
  Badge,
  Button,
  type Element,
  HelpButton,
  Label,
  List,
  plainOf,
  RewardRow,
  Row,
  Sheet,
  Sprite,
  Well,
  Window,
} from "../../../ui/kit"

const Step = (): Element => (
  <Sheet name="step" height={168} pad={0}>
    <Sprite name="number" size={56} left={14} top={14} picture="kit/token-56/violet">
      <Label name="txtNumber" size="name" on="violet" width={50} y={3} />
    </Sprite>
    <Label name="txtName" size="name" align="left" left={82} top={22} width={300} />
    <Sprite name="slip" width={90} height={36} right={16} top={16} picture={plainOf("coral", 14)}>
      <Label name="txtSlip" size="small" on="coral" width={84} />
    </Sprite>
    <RewardRow count={4} size={76} justify="start" left={16} top={78} width={352} />
    <Button name="btnBuy" small look="gold" width={172} right={20} top={84} />
    <Label name="txtHint" size="small" color="soft" lines={3} width={200} right={8} top={74} />
  </Sheet>
)

export default (
  <Window title="Step by step" height={1120}>
    <Row name="box" width={600} height={112} gap={16}>
      <Sprite name="btnBox" size={100} press={5}>
        <Badge right={0} top={0} active={false} />
      </Sprite>
      <Label text="A box for nothing each day, and every day another step" align="left" lines={2} width={380} />
      <HelpButton />
    </Row>
    <Well grow>
      <List name="scroll" row={<Step />} />
    </Well>
  </Window>
)
