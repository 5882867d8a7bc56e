/*
 * Lays out the page of the fate dungeon: the list of floors fills the space above a fixed panel
 * with rewards and buttons. Parts that depend on progress start hidden, and the view switches them
 * on.
 */
import {
  Button,
  CloseButton,
  GoodsList,
  HelpButton,
  Label,
  List,
  Node,
  Page,
  Plain,
  Sheet,
  Sprite,
  Title,
  Token,
} from "../../../ui/kit"

/**
 * The height must equal FLOOR_HEIGHT in the view, which fits the list to whole floors.
 */
const floor = (
  <Node name="floor" width={560} height={236}>
    <Sprite name="plate" width={540} height={70} bottom={6} />
    <Node name="boss" width={10} height={10} bottom={74} />
    <Label name="txtName" size="name" on="ink" width={300} bottom={26} />
    <Sprite name="imgDone" size={52} right={26} bottom={22} picture="kit/token-52/go/tick" active={false} />
  </Node>
)

/**
 * The list ends at 326, 10 above the panel. When both buttons are shown, the view moves the fight
 * button to x -107. Its right edge is then at 33 and the left edge of the gift at 57, which leaves
 * 24 between them.
 */
export default (
  <Page background="scenery/night/page">
    <List name="floors" row={floor} gap={0} pad={0} width={600} top={96} bottom={326} />
    <Title name="title" look="violet" width={400} top={16} />
    <CloseButton right={12} top={14} />
    <HelpButton left={18} top={20} />
    <Token name="btnRank" glyph="podium" look="gold" size={72} left={18} top={104} text="Ranks" />
    <Sheet name="panel" left={0} right={0} bottom={0} height={316} look="paper" radius={36} foot solid>
      <Label name="txtFirst" text="For the first time" color="soft" width={400} top={18} />
      <Label name="txtDone" text="You have climbed to the very top" size="name" width={560} top={90} active={false} />
      <GoodsList name="rewards" size={96} pad={[0, 8]} width={560} height={104} top={50} />
      <Plain name="imgStorm" width={200} height={44} right={24} top={8} look="coral" radius={22} active={false}>
        <Label text="Storm today" on="coral" width={180} />
      </Plain>
      <Button name="btnFight" text="Fight" look="danger" width={280} height={84} top={176} />
      <Button name="btnReward" text="Daily gift" look="gold" small width={190} x={152} top={184} badge />
    </Sheet>
  </Page>
)
