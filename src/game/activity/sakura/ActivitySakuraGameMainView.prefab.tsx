/*
 * Lays out the list of puzzles: a strip of levels, the prize of the selected one and the start
 * button. The view finds the nodes by these names.
 */
import { Badge, Button, Chosen, Countdown, Label, List, Node, Sprite, Well } from "../../../ui/kit"
import { EventPage, GamePrize } from "../common/parts"

/**
 * `lock` and `done` share one spot, and the view switches them for each level. Four levels fit
 * whole into the 700 wide strip: 16 + 4 * 132 + 3 * 12 = 580, and a fifth would end at 724.
 */
const level = (
  <Node name="itemLevel" width={132} height={160} press={4}>
    <Chosen name="imgSelect" size={132} y={4} radius={66} />
    <Sprite name="imgBg" size={112} y={4} picture="kit/token-112/pink" />
    <Label name="txtChapter" fontSize={46} on="pink" width={90} y={8} />
    <Sprite name="lock" size={44} x={34} y={-36} picture="kit/token-44/night/padlock" />
    <Sprite name="done" size={44} x={34} y={-36} picture="kit/token-44/gold/light-bulb" active={false} />
    <Badge right={8} top={4} active={false} />
  </Node>
)

export default (
  <EventPage title="Lamps by the pond" land="blossom" look="pink">
    <Countdown width={380} top={104} />
    <Sprite size={340} x={-60} y={162} picture="ui/atlas/festival/puzzle" />
    <Well look="ink" width={700} height={192} bottom={445} pad={0}>
      <List name="scroll" row={level} horizontal gap={12} pad={16} />
    </Well>
    <GamePrize height={210} bottom={219} />
    <Button name="btnStart" text="Play" look="gold" width={320} height={92} bottom={64} />
  </EventPage>
)
