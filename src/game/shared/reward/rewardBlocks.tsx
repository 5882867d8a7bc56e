/*
 * Builds a boss reward window from a title and captions. These are fixed when the element is made,
 * while the level, the figures and the goods are named nodes that get their content at run time.
 */
import {
  type Element,
  GoOn,
  GoodsSlot,
  Label,
  List,
  Node,
  Row,
  Shade,
  Sheet,
  Sprite,
  Title,
  Well,
} from "../../../ui/kit"

/**
 * Has the child `light` that `RewardSlot` looks up by name, so renaming it would break the lookup.
 */
const bossReward = (
  <Node width={112} height={112}>
    <Node name="light" width={10} height={10} />
    <GoodsSlot size={108} />
  </Node>
)

/**
 * Each caption becomes a row 40 high, named `figure0`, `figure1` and so on, at 14 + 42 * i. Three
 * rows start at 14, 56 and 98 and end at 138, within the well's height of 150. A fourth would end
 * at 180 and stick out.
 */
interface BossRewardsProps {
  title: string
  /** Captions of the three numbers. */
  figures: readonly string[]
}

/** A window with three numbers and the rewards. `BossRewardView` fills it. */
export const BossRewards = ({ title, figures }: BossRewardsProps): Element => (
  <Node width={720} height={1280}>
    <Shade />
    <Sprite size={960} y={80} picture="kit/rays-960/gold" opacity={0.4} />
    <Sheet name="root" look="paper" radius={40} width={640} height={470} components={[{ type: "Clip", clip: "drop" }]}>
      <Title text={title} width={460} top={-30} />
      <Row name="level" live width={580} height={56} top={60} gap={12}>
        <Label text="Boss" color="soft" hug width={200} />
        <Label name="txtLevel" fontSize={44} color="warm" hug width={300} />
      </Row>
      <Well name="figures" width={580} height={150} top={132} radius={24}>
        {figures.map((text, i) => (
          <Node name={`figure${i}`} width={560} height={40} top={14 + 42 * i}>
            <Label text={text} color="soft" align="left" width={300} left={18} />
            <Label name="txtFigure" bold align="right" width={220} right={18} />
          </Node>
        ))}
      </Well>
      <Node name="goods" width={600} height={160} bottom={20}>
        {/* Leaves room for the rays behind the rewards. */}
        <List name="scroll" row={bossReward} horizontal gap={16} pad={[56, 48]} width={600} height={220} />
      </Node>
      <GoOn bottom={-56} />
    </Sheet>
  </Node>
)
