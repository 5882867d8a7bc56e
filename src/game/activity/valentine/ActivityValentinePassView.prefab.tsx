/*
 * Lays out the pass window: the couple with the prize between them at the top, then the countdown,
 * level bar, step boxes and reward ladder. The node names are the paths by which the view finds
 * its parts, so a renamed node must be renamed there, too.
 */
import { Bar, Countdown, GoodsSlot, HelpButton, Label, Node, Row, Sprite, Token, Well, Window } from "../../../ui/kit"
import { BoxSheet, LadderList, TrackHeads } from "../../shared/ladder/parts"
import { StepBoxes } from "../common/parts"
import { garden } from "./skin"

/**
 * The headings and the ladder take this same array, so their columns stay in line when it changes.
 */
const tracks = [1, 2, 1]

/**
 * One partner's half of the panel. A scaleX of -1 mirrors the character, so the right one faces
 * the other way from the left one.
 */
const half = (name: string, x: number, scaleX = 1) => (
  <Node name={name} width={210} height={220} x={x} y={0}>
    <Node name="model" width={10} height={10} bottom={76} scaleX={scaleX} />
    <Label name="txtName" size="small" bold on="ink" width={210} bottom={42} />
    <Bar width={200} height={28} look="danger" label="txtValue" bottom={10} />
  </Node>
)

/**
 * btnGive and btnSelect share one position. That works because the view shows the first only with
 * a partner and the second only without one.
 */
export default (
  <Window title="Our pass" look={garden.look} height={1236} gap={8}>
    <Node name="couple" width={632} height={264}>
      <Sprite width={632} height={264} picture={`ui/atlas/festival/couple_${garden.land}`} />
      {half("mine", -200)}
      {half("theirs", 200, -1)}
      <Node name="prize" width={150} height={160} y={24}>
        <Sprite name="canGet" size={116} picture="kit/ring-22/go" active={false} />
        <GoodsSlot size={104}>
          <Sprite name="received" size={52} y={16} picture="kit/token-52/go/tick" active={false} />
        </GoodsSlot>
        <Label name="txtCaption" size="small" bold on="danger" width={150} top={-4} />
      </Node>
      <Token name="btnAdd" glyph="plus" look="go" size={88} x={200} y={20} badge />
      <Token name="btnFlower" glyph="rose" look="danger" size={64} x={-44} y={-94} />
      <Token name="btnGive" glyph="present" look="gold" size={64} x={44} y={-94} />
      <Token name="btnSelect" glyph="love-letter" look="gold" size={64} x={44} y={-94} />
    </Node>
    <Node name="top" width={616} height={44}>
      <Countdown width={380} />
    </Node>
    <Row name="progress" width={616} height={64} gap={12}>
      <Sprite name="level" size={64} picture={`kit/token-64/${garden.look}`}>
        <Label name="txtLevel" size="name" on={garden.look} width={60} y={4} />
      </Sprite>
      <Bar height={30} label="txtExp" />
    </Row>
    <StepBoxes count={5} />
    <TrackHeads tracks={tracks} />
    <Well grow>
      <LadderList tracks={tracks} />
    </Well>
    <BoxSheet />
    <HelpButton left={4} top={-80} />
  </Window>
)
