import {
  Button,
  GoodsSlot,
  HelpButton,
  Label,
  List,
  Node,
  plainOf,
  RichTaskRow,
  Row,
  Sprite,
  Well,
} from "../../../ui/kit"
import { EventWindow } from "../common/parts"
import { moon } from "./skin"

export default (
  <EventWindow title="Cards" thing="cards" {...moon} height={740}>
    <Row name="cards" width={616} height={124} gap={8} justify="between">
      {[0, 1, 2, 3, 4].map(i => (
        <Node name={`card${i}`} width={112} height={120}>
          <GoodsSlot size={108}>
            <Sprite name="missing" size={108} picture={plainOf("ink", 20)} opacity={0.45} active={false} />
          </GoodsSlot>
        </Node>
      ))}
    </Row>
    <Label name="txtKinds" bold width={616} />
    <Well grow>
      <List name="scroll" row={<RichTaskRow />} />
    </Well>
    <Row name="buttons" gap={24}>
      <Button name="btnMessages" text="On their way" look="sky" badge width={288} />
      <Button name="btnMarket" text="To the market" look="gold" width={288} />
    </Row>
    <HelpButton left={4} top={-72} />
  </EventWindow>
)
