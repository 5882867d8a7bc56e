/*
 * Builds three pieces of layout for the parking views: a debuff badge, a stand with a list of
 * mounts, and the growth of the selected mount. They are functions that return elements and hold
 * no state, so the texts that change and the pictures of the mounts are filled in at run time.
 * That code finds the nodes by name, which makes the names part of the contract.
 */
import {
  Bar,
  Button,
  type Children,
  type Element,
  Icon,
  Label,
  List,
  Node,
  Plain,
  RewardRow,
  Row,
  Sprite,
  Token,
} from "../../../ui/kit"
import { Arrows, LookSlot } from "../../shared/blocks"
import { attributeRow } from "../../shared/tracks/TrackPage"

/** The badge of a debuff from fights. `DebuffBadge` fills it. */
export function Debuff(): Element {
  // Starts inactive, so that no empty badge appears before the debuff is known.
  return (
    <Node name="debuff" width={72} height={96} press active={false}>
      <Sprite name="imgIcon" size={64} top={0} />
      <Label name="txtNum" size="small" on="ink" width={64} top={40} />
      <Label name="txtTime" size="small" on="ink" width={130} bottom={0} />
    </Node>
  )
}

/**
 * Shared by `Stand` and `Growth`, so that both line up when one is placed below the other.
 */
const WIDTH = 640

/** A list of the player's mounts and a larger view of the selected one. `CarStand` fills it. */
export function Stand({ children }: { children?: Children }): Element {
  // The parts are stacked by fixed offsets: the picture ends at 310, the list covers 318 to 438
  // and the finds 444 to 524, which just fits into 528. `children` go inside `show`, so their
  // positions are relative to the picture and not to the whole stand.
  return (
    <Node name="stand" width={WIDTH} height={528}>
      <Sprite name="show" width={WIDTH} height={310} top={0} picture="kit/well-28/go">
        <Sprite size={300} picture="kit/rays-300/white" opacity={0.4} />
        <Sprite width={246} height={86} y={-76} picture="ui/atlas/parking_dec/stage_meadow" />
        <Node name="car" width={10} height={10} y={-58} />
        <Label name="txtName" size="title" on="go" align="left" width={380} left={24} top={10} />
        <Arrows name="arrows" width={WIDTH - 28} />
        <Plain name="minutes" look="ink" width={420} height={38} radius={19} bottom={10} opacity={0.8}>
          <Label name="txtMinutes" size="small" bold color="white" width={390} />
        </Plain>
        {children}
      </Sprite>
      <List name="cars" row={<LookSlot />} width={WIDTH} height={120} top={318} gap={4} pad={[4, 8]} horizontal />
      <Row name="finds" width={WIDTH} height={80} top={444} gap={16}>
        <Label text="May find" color="soft" align="right" width={190} />
        <RewardRow count={5} size={72} gap={8} justify="start" />
      </Row>
    </Node>
  )
}

/** The parking level of the selected mount, below its `Stand`. `CarGrowth` fills it. */
export function Growth({ height = 332 }: { height?: number }): Element {
  // Only the buttons hang from the bottom edge; the other parts are placed from the top, and the
  // `exp` row ends at 244. With the buttons' height of 76, a `height` below 320 would make them
  // overlap that row. The default of 332 leaves a gap of 12.
  return (
    <Node name="growth" width={WIDTH} height={height}>
      <Row name="level" live width={380} height={44} left={20} top={0} gap={16} justify="start">
        <Label name="txtLevel" hug size="name" />
        <Icon name="imgArrow" glyph="right" size={28} color="go" />
        <Label name="txtNext" hug size="name" color="good" />
      </Row>
      <Plain name="rate" width={200} height={44} radius={22} right={20} top={0}>
        <Sprite name="imgIcon" size={34} left={14} />
        <Label name="txtRate" bold left={52} right={12} />
      </Plain>
      <List name="attributes" row={attributeRow} gap={4} pad={[0, 4]} width={WIDTH} height={122} top={52} />
      <Node name="exp" width={WIDTH} height={64} top={180}>
        <Bar height={36} look="violet" label="txtExp" left={8} width={540} />
        <Token name="btnAdd" glyph="plus" look="go" size={64} right={4} />
      </Node>
      <Row name="buttons" live width={WIDTH} height={76} bottom={0}>
        <Button name="btnCancel" text="Off the stage" look="quiet" width={280} active={false} />
        <Button name="btnUse" text="Show in my yard" width={320} />
      </Row>
    </Node>
  )
}
