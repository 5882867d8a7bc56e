import {
  Badge,
  Button,
  Chosen,
  HelpButton,
  Label,
  List,
  Node,
  plainOf,
  RewardRow,
  Row,
  Sheet,
  Sprite,
} from "../../../ui/kit"
import { EventWindow } from "../common/parts"
import { moon } from "./skin"

const slip = (
  <Node name="slip" width={104} height={128} press={4}>
    <Chosen name="selected" width={108} height={126} />
    <Sheet width={92} height={112} look="paper" radius={16} />
    <Label name="txtNumber" size="title" color="warm" width={80} y={4} />
    <Sprite name="lock" size={40} right={0} bottom={8} picture="kit/token-40/disabled/padlock" />
    <Badge right={0} top={2} />
  </Node>
)

const answer = (i: number) => (
  <Node name={`answer${i}`} width={300} height={84} x={i % 2 ? 158 : -158} y={i < 2 ? 48 : -48} press={4}>
    <Sheet width={300} height={80} radius={24} />
    <Chosen name="chosen" width={304} height={82} />
    <Label name="txtAnswer" size="name" width={220} y={4} />
    <Sprite name="right" size={48} right={12} y={4} picture="kit/token-48/go/tick" active={false} />
    <Sprite name="wrong" size={48} right={12} y={4} picture="kit/token-48/danger/x" active={false} />
  </Node>
)

const prize = (name: string, text: string, count: number) => (
  <Node name={name} width={count * 100 + 60} height={140}>
    <Label text={text} size="small" color="soft" width={count * 100 + 56} top={0} />
    <RewardRow count={count} size={88} justify="center" width={count * 100} />
    <Sprite name="got" size={52} y={4} picture="kit/token-52/go/tick" active={false} />
  </Node>
)

export default (
  <EventWindow title="Riddles" thing="riddles" {...moon} height={1120}>
    <List name="slips" width={632} height={140} row={slip} horizontal />
    <Sprite name="sheet" width={616} height={220} picture={plainOf("inset", 24)}>
      <Label name="txtSubject" size="name" lines={4} width={560} y={28} />
      <Label name="txtDetail" size="small" color="soft" width={560} bottom={16} />
    </Sprite>
    <Node name="answers" width={616} height={184}>
      {[0, 1, 2, 3].map(answer)}
    </Node>
    <Row name="prizes" width={616} height={144} justify="center" gap={24}>
      {prize("right", "For the right one", 1)}
      {prize("any", "For guessing", 3)}
    </Row>
    <Label name="txtRight" bold color="good" width={600} />
    <Button name="btnAnswer" text="That's it" width={260} />
    <HelpButton left={4} top={-72} />
  </EventWindow>
)
