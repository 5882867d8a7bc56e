/*
 * Lays out the page of the dice board: a header, the `map` with its cells around the dice, and a
 * row of buttons below. `ActivityMonopolyView` fills in names, pictures and counts at run time. It
 * finds nodes by paths such as `map/btnDice/txtCount`, so renaming a node or moving it to another
 * parent breaks the lookup.
 */
import { CELL_COUNT } from "../../../config/contract/eventGames"
import {
  Button,
  Countdown,
  HelpButton,
  Label,
  Node,
  Page,
  Plain,
  ResourceStrip,
  Row,
  Sheet,
  Sprite,
  Title,
} from "../../../ui/kit"
import { CELL_SIZE, positionOf } from "./boardLayout"

/**
 * `pos` starts at 1, so the first cell is `map/grid1`. The view colours `imgLevelBg` by level and
 * shows `reward` only on cities.
 */
const Cell = ({ pos }: { pos: number }) => (
  <Node name={`grid${pos}`} width={CELL_SIZE} height={CELL_SIZE} {...positionOf(pos)} press={2}>
    <Sprite name="imgLevelBg" size={CELL_SIZE - 6} picture="kit/sheet-18/white" />
    <Sprite name="imgIcon" size={52} y={14} />
    <Label name="txtName" size="small" bold width={CELL_SIZE - 14} y={-28} />
    <Node name="reward" width={72} height={26} x={16} y={45}>
      <Plain look="gold" radius={13} width={72} height={26} />
      <Label name="txtReward" size="small" bold width={62} />
    </Node>
  </Node>
)

/**
 * `token` has to share its parent with the cells, because the view moves it to coordinates from
 * `positionOf`, which also places them. `dice` is an empty holder at the same position as
 * `btnDice`: during a roll the view hides the button and shows the die there.
 */
export default (
  <Page background="scenery/town/page">
    <Row top={16} width={700} height={80} justify="between">
      <HelpButton />
      <Title text="Once round the town" look="sky" width={480} />
      <Sprite name="btnClose" size={72} picture="kit/token-72/danger/x" press={4} />
    </Row>
    <Row top={108} width={690} height={64} justify="between">
      <Countdown width={330} />
      <ResourceStrip width={200} />
    </Row>
    <Node name="map" width={700} height={700} bottom={250}>
      <Sheet look="go" radius={40} width={712} height={720} />
      <Plain look="paper" radius={36} width={452} height={452} opacity={0.5} />
      {Array.from({ length: CELL_COUNT }, (_, i) => (
        <Cell pos={i + 1} />
      ))}
      <Sheet look="paper" width={212} height={92} y={160} row gap={8} pad={[4, 16]}>
        <Label text="Laps" size="name" width={92} />
        <Label name="txtCircle" fontSize={44} color="coral" width={56} height={56} />
      </Sheet>
      <Node name="dice" width={10} height={10} y={10} />
      <Sprite name="btnDice" size={180} y={10} picture="kit/token-180/gold/rolling-dices" press={6}>
        <Sheet look="coral" radius={16} width={96} height={44} y={-80} />
        <Label name="txtCount" size="name" on="coral" width={80} y={-77} />
      </Sprite>
      <Label name="txtDiceTime" size="small" color="text" width={420} y={-130} />
      <Node name="token" width={80} height={80}>
        <Sprite size={72} y={24} picture="kit/token-72/coral" />
        <Sprite name="imgToken" size={52} y={27} />
      </Node>
    </Node>
    <Row name="ways" live bottom={36} width={700} height={92} gap={16}>
      <Button name="btnStore" text="Shop" icon="shop" look="violet" width={200} />
      <Button name="btnTask" text="Tasks" icon="check-mark" look="sky" width={200} />
      <Button name="btnDouble" text="Double it!" icon="upgrade" look="gold" width={240} />
    </Row>
  </Page>
)
