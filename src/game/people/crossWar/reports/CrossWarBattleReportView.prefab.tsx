import { Label, List, ModelHolder, Node, Row, Sprite, Window } from "../../../../ui/kit"

const line = <Label name="itemLine" size="name" width={480} />

export default (
  <Window width={620} title="Your invasion" close={false} gap={16}>
    <Node name="hero" width={560} height={300}>
      <Sprite width={280} height={280} picture="kit/rays-280/gold" opacity={0.6} />
      <Sprite width={190} height={36} y={-110} picture="kit/plain-18/ink" opacity={0.14} />
      <ModelHolder y={-100} />
    </Node>
    <Row name="who" gap={16}>
      <Label name="txtName" size="name" width={280} />
      <Label name="txtLevel" color="soft" width={100} />
      <Label name="txtServer" color="soft" width={80} />
    </Row>
    <List name="listReport" row={line} width={500} height={170} gap={12} />
  </Window>
)
