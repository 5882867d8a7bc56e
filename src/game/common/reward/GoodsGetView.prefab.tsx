/*
 * Lays out the pop-up for received goods: a sheet named `root` over shade and rays, with a row and
 * two lists as places for the goods. The parts of `root` get their distances through `hold`, which
 * sets them both as props and as a `Widget`, so that they can follow when `root` changes its
 * height.
 */
import type { PrefabComponent } from "../../../engine/Prefab"
import { CloseButton, GoodsSlot, Icon, Label, List, Node, Shade, Sprite, Title } from "../../../ui/kit"

/** `root` is as high as the rewards need; all in it keeps its distance to the edges. */
const hold = (edges: { top?: number; bottom?: number; left?: number; right?: number }) => ({
  ...edges,
  components: [{ type: "Widget", ...edges } satisfies PrefabComponent],
})

/**
 * The rays are 150 wide in a cell of 112, so they reach beyond it once they are turned on.
 */
const Item = () => (
  <Node width={112} height={112}>
    <Sprite name="light" width={150} height={150} picture="kit/rays-150/gold" active={false} />
    <GoodsSlot size={108} />
  </Node>
)

/**
 * Five items of 112 with four gaps of 20 make 640, just the width of the row; a sixth would not
 * fit.
 */
const inLine: PrefabComponent = { type: "Layout", kind: "horizontal", spacingX: 20, justify: "center" }

/**
 * Both lists are tied to the top and the bottom of `root`: at a height of 300, distances of 48 and
 * 16 leave 236 for `scrollGoodsList`. `desScroll` starts at 88 instead, below the text `des` at
 * 56.
 */
export default (
  <Node width={720} height={1280}>
    <Shade />
    <Sprite name="rays" width={960} height={960} picture="kit/rays-960/gold" opacity={0.4} />
    <Node
      name="root"
      width={672}
      height={300}
      components={[
        { type: "Sprite", picture: "kit/sheet-40/paper" },
        { type: "BlockInput" },
        { type: "Clip", clip: "drop" },
      ]}
    >
      <Title text="For you!" width={420} {...hold({ top: -34 })} />
      <Label name="des" size={25} width={600} {...hold({ top: 56 })} />
      <Node name="content" width={640} height={124} {...hold({ top: 66 })}>
        <Item name="item" active={false} />
        <Node name="content" width={640} height={124} components={[inLine]} />
      </Node>
      <List
        name="scrollGoodsList"
        row={<Item />}
        columns={5}
        gap={10}
        pad={20}
        width={640}
        height={152}
        {...hold({ top: 48, bottom: 16 })}
      />
      <List
        name="desScroll"
        row={<Item />}
        columns={5}
        gap={10}
        pad={20}
        width={640}
        height={152}
        {...hold({ top: 88, bottom: 16 })}
      />
      <Node name="extra" width={260} height={60} {...hold({ bottom: 24 })}>
        <Sprite width={260} height={60} picture="kit/plain-30/inset" />
        <Icon glyph="two-coins" size={44} left={24} />
        <Label name="num" size={30} bold color="good" align="left" left={84} right={12} />
      </Node>
      <CloseButton size={64} {...hold({ right: -8, top: -14 })} />
      <Label text="Tap anywhere to go on" size={24} on="ink" width={600} {...hold({ bottom: -56 })} />
    </Node>
  </Node>
)
