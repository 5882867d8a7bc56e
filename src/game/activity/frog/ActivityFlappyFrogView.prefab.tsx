/*
 * Lays out the start screen of the flying game, from the countdown and the best score down to the
 * prize and the play button. `ActivityFlappyFrogView` finds the nodes by name, so txtBest, btnRank
 * and btnStart must keep theirs.
 */
import { Button, Countdown, Label, Node, Sheet, Skeleton, Sprite, Token } from "../../../ui/kit"
import { EventPage, GamePrize } from "../common/parts"

export default (
  <EventPage title="Leap, frog, leap!" land="space" look="go" sign="night">
    <Countdown width={380} top={104} />
    <Sheet look="paper" width={300} height={150} y={330} gap={0}>
      <Label text="Your best flight" size="small" color="warm" />
      <Label name="txtBest" fontSize={72} color="good" height={84} />
    </Sheet>
    <Node width={300} height={300} y={130}>
      <Sprite size={260} y={-236} picture="ui/atlas/festival/frog_moon" />
      <Skeleton skeleton="figure/beast/beast_frog" width={10} height={10} y={-120} scale={2.4} />
    </Node>
    <Token name="btnRank" glyph="trophy" text="Ranking" look="gold" size={84} x={-290} y={345} />
    <GamePrize height={220} bottom={170} />
    <Button name="btnStart" text="Play" look="gold" width={320} height={92} bottom={40} />
  </EventPage>
)
