/*
 * Lays out the window for received goods, with three places for them: a centred row for a few, a
 * list for many, and a second list that leaves room for a description. `GoodsGetView` activates
 * one of the three and adapts the window's height, so the 300 here is only a start.
 */
import type { PrefabComponent } from "../../../engine/Prefab"
import {
  CloseButton,
  type Element,
  GoOn,
  GoodsSlot,
  Icon,
  Label,
  List,
  Node,
  Plain,
  Shade,
  Sprite,
  Title,
} from "../../../ui/kit"

/**
 * Four slots take 4 * 112 + 3 * 20 = 508 of the row's 640.
 */
const inLine: PrefabComponent = { type: "Layout", kind: "horizontal", spacingX: 20, justify: "center" }

/** A slot for a reward. `RewardSlot` fills it. */
const RewardPlace = (): Element => (
  <Node width={112} height={112}>
    <Sprite name="light" size={150} picture="kit/rays-150/gold" active={false} />
    <GoodsSlot size={108} />
  </Node>
)

/**
 * The hidden `item` is the template that the view clones into the inner `content`, hence the path
 * `root/content/content`. The lists differ in their top, 48 and 88, which matches the 40 by which
 * the view shifts things for a description. Their 5 columns have to agree with `LISTED`, by which
 * the view divides to get the number of lines.
 */
export default (
  <Node width={720} height={1280}>
    <Shade />
    <Sprite name="rays" size={960} picture="kit/rays-960/gold" opacity={0.4} />
    <Node
      name="root"
      live
      width={672}
      height={300}
      components={[
        { type: "Sprite", picture: "kit/sheet-40/paper" },
        { type: "Clip", clip: "drop" },
      ]}
    >
      <Title text="For you!" width={420} top={-34} />
      <Label name="des" width={600} top={56} />
      <Node name="content" width={640} height={124} top={66}>
        <RewardPlace name="item" active={false} />
        <Node name="content" width={640} height={124} components={[inLine]} />
      </Node>
      <List
        name="scrollGoodsList"
        row={<RewardPlace />}
        columns={5}
        gap={8}
        pad={[16, 24]}
        width={640}
        top={48}
        bottom={16}
      />
      <List
        name="desScroll"
        row={<RewardPlace />}
        columns={5}
        gap={8}
        pad={[16, 24]}
        width={640}
        top={88}
        bottom={16}
      />
      <Plain name="extra" row live width={260} height={60} bottom={24} radius={30} gap={12}>
        <Icon glyph="two-coins" size={44} />
        <Label name="num" hug size="name" color="good" />
      </Plain>
      <CloseButton size={64} right={-8} top={-14} />
      <GoOn bottom={-56} />
    </Node>
  </Node>
)
