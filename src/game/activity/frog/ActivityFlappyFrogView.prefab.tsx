import {
  Button,
  Countdown,
  HelpButton,
  Label,
  Node,
  Page,
  RewardRow,
  Row,
  Sheet,
  Skeleton,
  Sprite,
  Title,
  Token,
} from "../../../ui/kit"

export default (
  <Page background="scenery/swamp/page">
    <Row top={24} width={700} height={80} justify="between">
      <HelpButton />
      <Title text="Leap, frog, leap!" look="go" width={460} />
      <Sprite name="btnClose" size={72} picture="kit/token-72/danger/x" press={4} />
    </Row>
    <Countdown width={380} top={116} />
    <Sheet look="paper" width={300} height={150} y={330} gap={0}>
      <Label text="Your best flight" size="small" color="warm" />
      <Label name="txtBest" fontSize={72} color="good" height={84} />
    </Sheet>
    <Node width={300} height={300} y={60}>
      <Skeleton skeleton="figure/beast/beast_frog" width={10} height={10} y={-120} scale={2.4} />
    </Node>
    <Token name="btnRank" glyph="trophy" look="gold" size={84} x={290} y={330} />
    <Sheet name="prize" look="paper" radius={40} width={700} height={220} bottom={170} pad={[16, 24]}>
      <Label name="txtDesc" size="name" width={620} />
      <Row height={110} width={620} justify="between">
        <RewardRow count={3} size={96} justify="start" />
        <Node name="state" width={200} height={100}>
          <Button name="btnGet" text="Claim" width={180} active={false} />
          <Sprite name="imgReceived" size={72} picture="kit/token-72/go/tick" active={false} />
          <Sprite name="imgUndone" size={72} picture="kit/token-72/disabled/hourglass" />
        </Node>
      </Row>
    </Sheet>
    <Button name="btnStart" text="Play" look="gold" width={320} height={92} bottom={40} />
  </Page>
)
