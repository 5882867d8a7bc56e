/*
 * Builds the pieces that moments views share: the author line, the post and the player's card. The
 * node names form the paths that `PostRow`, `showAuthor` and `showCard` look up, such as
 * "bar/btnLike/on", so a name must be changed in both places. Nodes with `active={false}` start
 * hidden until that code shows them. `Post` takes its height from `stack`, while `Card` has a
 * fixed one.
 */
import type { PrefabComponent } from "../../../engine/Prefab"
import { Button, type Element, Head, Icon, Label, Node, Sprite } from "../../../ui/kit"
import { NEUTRAL } from "../../shared/colours"

export const WIDTH = 688
/**
 * 688 - 40 = 648, which leaves 20 on each side of a centred child.
 */
const INNER = WIDTH - 40

/** A vertical layout that adapts its height to its children. */
export const stack = (picture: string, gap = 12, [paddingTop, paddingBottom] = [16, 24]): PrefabComponent[] => [
  { type: "Sprite", picture },
  {
    type: "Layout",
    kind: "vertical",
    resizeMode: "container",
    align: "center",
    spacingY: gap,
    paddingTop,
    paddingBottom,
  },
]

/** The button that opens the menu of a post or comment. */
export const more = (
  <Sprite name="btnMore" size={64} right={0} picture="kit/token-64/quiet" press={4}>
    <Label text="..." size="title" on="quiet" width={56} y={10} />
  </Sprite>
)

/** The picture and name of an author, with the time. With `timeless` the name is centred vertically. */
export function Author({ timeless, children }: { timeless?: boolean; children?: Element | Element[] }): Element {
  // The head and the emblem share one spot, since `showAuthor` shows just one of them. The name
  // starts at 88, 16 to the right of the 72 wide picture. `timeless` moves the name from 4 to 20
  // but keeps `txtTime`, which has no text of its own here.
  return (
    <Node name="author" width={INNER} height={76}>
      <Head size={72} left={0} />
      <Sprite
        name="official"
        size={72}
        left={0}
        picture="kit/token-72/gold/laurel-crown"
        active={false}
        press={timeless}
      >
        {timeless ? [] : <Sprite size={30} right={-4} bottom={-2} picture="kit/token-30/sky/check-mark" />}
      </Sprite>
      <Label name="txtName" size="name" align="left" left={88} width={330} top={timeless ? 20 : 4} />
      <Label name="txtTime" size="small" color="soft" align="left" left={88} width={330} top={42} />
      {children}
    </Node>
  )
}

/**
 * A tappable glyph with a number. `lit` adds a coloured copy named "on" exactly over the glyph,
 * which `PostRow` shows for a liked post; without `lit` there is no such node. At x -264 and width
 * 120, the like button starts at -324, the left edge of the 648 wide bar.
 */
const counted = (name: string, glyph: string, color: string, x: number, lit?: string) => (
  <Node name={name} width={120} height={64} x={x} press>
    <Icon glyph={glyph} size={36} color={color} left={8} />
    {lit && <Sprite name="on" size={36} left={8} picture={`kit/glyph-36/${lit}/${glyph}`} active={false} />}
    <Label name="txtNum" bold color="soft" align="left" left={54} width={64} />
  </Node>
)

/** A post in a feed. `latest` adds the latest comments. */
export function Post({ latest = true }: { latest?: boolean }): Element {
  // The height of 300 is only a start, as `stack` adapts it to the children. `btnFollow` and
  // `btnMore` overlap at the right edge, which works because `PostRow` shows the menu only on own
  // posts and the follow button only on others. Mask and picture are anchored at their left edge,
  // so they stay aligned left when resized. `PostRow.showLatest` looks up the `latest` node, so a
  // row for a post without it has to override that method.
  return (
    <Node name="post" width={WIDTH} height={300} press={0} components={stack("kit/sheet-28/white")}>
      <Author>
        <Button name="btnFollow" look="coral" small width={150} right={0} />
        {more}
      </Author>
      <Label name="txtText" color={NEUTRAL} align="left" width={INNER} lineHeight={32} wrap />
      <Node name="photo" width={INNER} height={280} press>
        <Sprite
          name="mask"
          size={280}
          left={0}
          anchorX={0}
          picture="kit/plain-20/white"
          components={[{ type: "Mask", shape: "picture" }]}
        >
          <Sprite name="picture" size={280} left={0} anchorX={0} />
        </Sprite>
      </Node>
      <Node name="bar" width={INNER} height={64}>
        {counted("btnLike", "hearts", "edge", -264, "danger")}
        {counted("btnComment", "conversation", "violet", -124)}
        <Sprite name="btnTranslate" size={60} right={0} picture="kit/token-60/sky/earth-africa-europe" press={4} />
      </Node>
      {latest && (
        <Node name="latest" width={INNER} height={60} components={stack("kit/plain-16/inset", 0, [10, 10])}>
          <Label name="txtLatest" size="small" color="warm" align="left" width={INNER - 32} lineHeight={34} wrap />
        </Node>
      )}
    </Node>
  )
}

/**
 * `showCard` fills the label. It starts at 46, just after the icon, which ends at 12 + 28 = 40.
 */
const button = (name: string, width: number, left: number, glyph: string) => (
  <Sprite name={name} width={width} height={60} left={left} bottom={20} picture="kit/sheet-20/paper" press>
    <Icon glyph={glyph} size={28} color="coral" left={12} y={3} />
    <Label name="Label" size="small" bold align="left" left={46} right={8} y={3} />
  </Sprite>
)

/**
 * A number above a fixed caption; `showCard` fills in the number.
 */
const crowd = (name: string, text: string, x: number) => (
  <Node name={name} width={130} height={76} x={x} y={36} press>
    <Label name="txtNum" size="name" width={126} y={16} />
    <Label text={text} size="small" color="soft" width={126} y={-18} />
  </Node>
)

/** The moments card of a player. */
export function Card({ children }: { children?: Element | Element[] }): Element {
  // The gender badge comes after the head so that it is drawn over the head's lower right corner.
  // `btnPos` ends at 128 + 240 = 368, which leaves 12 before `btnTag` at 380.
  return (
    <Sprite name="card" width={WIDTH} height={172} picture="kit/sheet-28/white" solid>
      <Head size={96} left={16} top={32} />
      <Sprite name="official" size={96} left={16} top={32} picture="kit/token-96/gold/laurel-crown" active={false} />
      <Sprite name="gender" size={40} left={80} top={96} picture="kit/token-40/white" active={false}>
        <Sprite name="imgIcon" size={28} y={2} />
      </Sprite>
      <Label name="txtName" size="name" align="left" left={128} width={270} top={28} />
      {crowd("btnFans", "Fans", 124)}
      {crowd("btnAttention", "Following", 262)}
      {button("btnPos", 240, 128, "position-marker")}
      {button("btnTag", 200, 380, "price-tag")}
      {children}
    </Sprite>
  )
}
