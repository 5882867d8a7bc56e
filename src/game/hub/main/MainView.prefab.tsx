/*
 * Lays out the main screen as one static tree of named nodes; no state is kept here. Entry lists,
 * glyph lists and small builder functions at the top are turned into nodes once, and the page at
 * the end puts them together. Behaviour comes from `MainView` and its sub views, which look nodes
 * up by path, such as `subRoots/boxRoot/btnBox` or `top/playerTop/exp`, and then change text,
 * opacity and `active`. Names and nesting are therefore a contract: after a rename or a move, the
 * path strings in those classes must change too. Nodes that start with `active={false}` wait for
 * code to show them.
 */
import type { PrefabComponent } from "../../../engine/Prefab"
import {
  Bar,
  BonusSign,
  Button,
  Column,
  GoodsSlot,
  Head,
  Icon,
  Label,
  List,
  Node,
  Page,
  Plain,
  ResourceStrip,
  Row,
  Sheet,
  Skeleton,
  Sprite,
  Token,
} from "../../../ui/kit"
import { AccessorySlot, AutoButton } from "../../shared/blocks"
import { boxEntries, leftEntries, type MainEntry, rightEntries } from "./mainEntries"
import { TimePill } from "./sheetItem"

/** The height of the panel below the fight, including the tabs. */
const LOWER = 660

/** How far the treasure box is above the middle of `boxRoot`, to leave room for the two lines at the lower edge. */
const BOX = 26

/**
 * The parent nodes of the tabs' panels. They fill the screen; the panels leave 118 at the top for the player's bar and
 * 92 at the bottom for the tabs.
 */
const panels = ["RoleView", "PetMainView", "DungeonMainView", "MysteryMainView", "ShopMainView", "GuildMainView"]

/**
 * Pins a node to all four edges of its parent. The panel parents also have a fixed size of 720 by
 * 1280, but with these zero distances they follow `container`, and so the real screen, when it has
 * other proportions. All panel parents share this one array, so a different margin for a single
 * panel needs an array of its own. `as const` keeps `type` as the literal "Widget"; otherwise it
 * would widen to `string`.
 */
const whole = [{ type: "Widget", left: 0, right: 0, top: 0, bottom: 0 } as const]

/**
 * Builds one button from an entry. Both branches give the root the entry's `node` as its name and
 * put a `txtName` label inside, so code finds the same paths whichever look is used; `MainView`,
 * for example, needs `btnRoot/btnIdle`. It is used as a tag and also passed straight to `map`,
 * which adds the index and the array as further arguments, so only the first parameter may carry
 * data. In the temporary branch the rays come before the picture, to be drawn behind it, and stick
 * out 26 on each side: (124 - 72) / 2.
 */
const Entry = ({ node, text, glyph, look, isTemporary }: MainEntry) => {
  // Built once, before the branch, so that both kinds of button have the same name line. Half of
  // the button's height is 36, so a middle at -38 puts the text across the lower edge, and it runs
  // on into the space of 26 between two buttons of a column. The width of 86 is more than the
  // column's 76 and leaves longer names 5 more on each side.
  const name = <Label name="txtName" text={text} size="small" on="ink" width={86} y={-38} />
  // Temporary buttons have rays behind them.
  return isTemporary ? (
    <Node name={node} width={72} height={72} press={5}>
      <Sprite size={124} picture="kit/rays-124/gold" />
      <Sprite size={72} picture={`kit/token-72/${look}/${glyph}`} />
      {name}
    </Node>
  ) : (
    <Token name={node} glyph={glyph} look={look} size={72}>
      {name}
    </Token>
  )
}

/** A button whose picture is set by code, with a time above its name. */
const Picture = ({ name }: { name: string }) => (
  <Token name={name} size={72} glyph="">
    <Sprite name="imgIcon" size={68} top={0} />
    <TimePill width={74} top={45} />
    <Label name="txtName" size="small" on="ink" width={86} y={-44} />
  </Token>
)

/** The amount of one currency that a sale brought. */
const Gain = ({ name, picture }: { name: string; picture: string }) => (
  <Node name={name} width={140} height={40}>
    <Sprite size={34} left={0} picture={picture} />
    <Label name="txtNum" size="name" on="ink" align="left" left={40} width={100} />
  </Node>
)

/** Places of further equipment pieces, fanned out behind the best one. The outermost are drawn first. */
const others = [
  { x: -76, angle: 22 },
  { x: 76, angle: -22 },
  { x: -42, angle: 11 },
  { x: 42, angle: -11 },
]

/** The button at the screen's edge that opens `MainSheetView`. */
const Fold = ({ name, isLeft }: { name: string; isLeft?: boolean }) => (
  <Node
    name={name}
    {...(isLeft ? { left: -12 } : { right: -12 })}
    bottom={LOWER + 34}
    width={72}
    height={76}
    active={false}
    press
  >
    <Sheet width={72} height={68} look="paper" radius={14} />
    <Icon glyph={isLeft ? "right" : "left"} size={34} color="ink" />
  </Node>
)

/** A single column of buttons, starting at the top. */
const column: PrefabComponent[] = [{ type: "Layout", kind: "grid", cellWidth: 76, cellHeight: 72, spacingY: 26 }]

/**
 * Shared by the six accessory slots beside the equipment, so both columns stay alike. The size
 * equals the columns' width of 68, and three slots with two gaps of 4 take 3 * 68 + 2 * 4 = 212 of
 * the columns' height of 220. A size above 70 would no longer fit in that height.
 */
const growth = { size: 68, press: true }

/**
 * Glyphs of the ten equipment slots, and the order matters: the index gives a slot its name and
 * its place. Five slots form a row, 110 apart, with the third in the middle. "belt" has index 6,
 * so it becomes `slot7` at x = (6 % 5 - 2) * 110 = -110, in the second row at 110. Inserting a
 * glyph renames all the slots after it. An eleventh would get x = -220 in the second row, exactly
 * on top of `slot6`, because there are only two rows.
 */
const parts = [
  "broadsword",
  "visored-helm",
  "carnival-mask",
  "chest-armor",
  "gauntlet",
  "boots",
  "belt",
  "ring",
  "gem-necklace",
  "cape",
]

/** Glyph and colour of the hero's attributes, in the order of `ConfigGlobal.main_attr`. */
const attributes: [string, string][] = [
  ["heart-plus", "danger"],
  ["crossed-swords", "coral"],
  ["round-shield", "blue"],
  ["sprint", "go"],
  ["bullseye", "orange"],
  ["dodging", "teal"],
  ["sword-brandish", "violet"],
  ["return-arrow", "pink"],
  ["knocked-out-stars", "gold"],
  ["regeneration", "go"],
]

/**
 * The row that the tab list repeats, driven by `MainTabBtn`. `normal` and `selected` have the same
 * size and place, so the picture doesn't jump on selection; the coral `back` stands between them
 * in order, over the first and under the second. `updateLock` shows `lock` and dims `normal` to
 * 0.55 while the function is closed. The width is tight: six tabs take 6 * 118 = 708, and with a
 * padding of 4 at both ends 716 of 720. `MainView` disables `scrollTab`, so a seventh tab needs
 * narrower rows.
 */
const tab = (
  <Node name="btnTab" width={118} height={104} press>
    <Sprite name="normal" size={54} y={14}>
      <Label name="txtName" size="small" bold color={0xc9bbe8} width={116} y={-42} />
    </Sprite>
    <Sheet name="back" width={102} height={104} look="coral" active={false} />
    <Sprite name="selected" size={54} y={14} active={false}>
      <Label name="txtName" on="coral" width={96} y={-42} />
      {/* A second tap closes the panel. The red dot is in the other corner. */}
      <Sprite name="back" size={26} x={-33} y={22} picture="kit/token-26/danger/x" />
    </Sprite>
    <Icon name="lock" glyph="padlock" size={28} color="C9BBE8" x={26} y={0} active={false} />
  </Node>
)

/**
 * Later siblings are drawn over earlier ones, so the order is part of the design: `container`
 * covers the buttons and the lower area, while `top`, `strip` and `tab` follow it and stay visible
 * above an open panel. Inside `subRoots` the blocks are stacked by fixed numbers: `boxRoot` ends
 * at 372 + 196 = 568, which leaves 660 - 568 = 92, the height of `strip`. Changing one height
 * means moving the blocks below it. The two lines in `boxRoot` take 222 + 466 of 720 with 12 at
 * each edge, so a third entry would lie on the second.
 */
export default (
  <Page background="">
    <Node name="btnRoot" left={12} top={124} bottom={LOWER + 96} width={76} components={column}>
      {leftEntries.map(Entry)}
    </Node>
    <Node name="iconRoot" right={12} top={124} bottom={LOWER + 96} width={76} components={column}>
      {rightEntries.map(entry => (entry.glyph ? <Entry {...entry} /> : <Picture name={entry.node} />))}
      <Picture name="icon" />
    </Node>

    <Fold name="foldLeft" isLeft />
    <Fold name="foldRight" />

    <Node name="subRoots" left={0} right={0} bottom={0} height={LOWER}>
      <Sprite name="shore" left={-200} right={-200} top={-34} bottom={0} picture="kit/shore/paper" solid />
      <Node name="equipRoot" width={720} height={296} top={10}>
        <Column name="left" left={10} top={0} width={68} height={220} gap={4} live>
          <AccessorySlot kind="mount" {...growth} />
          <AccessorySlot kind="artifact" {...growth} />
          <AccessorySlot kind="relic" {...growth} />
        </Column>
        <Column name="right" right={10} top={0} width={68} height={220} gap={4} live>
          <AccessorySlot kind="fate" {...growth} />
          <AccessorySlot kind="wing" {...growth} />
          <AccessorySlot kind="ring" {...growth} />
        </Column>
        {parts.map((glyph, i) => (
          <GoodsSlot
            name={`slot${i + 1}`}
            size={100}
            x={((i % 5) - 2) * 110}
            top={i < 5 ? 0 : 110}
            glyph={glyph}
            level
          />
        ))}
        <Sprite name="attributes" width={692} height={64} top={224} picture="kit/plain-18/inset" press={3}>
          {attributes.map(([glyph, color], i) => (
            <Row
              name={`attribute${i + 1}`}
              width={124}
              height={28}
              left={12 + (i % 5) * 124}
              top={i < 5 ? 4 : 32}
              gap={8}
            >
              <Icon glyph={glyph} size={24} color={color} />
              <Label name="txtValue" size="small" bold align="left" text="123.5K" />
            </Row>
          ))}
          <Icon glyph="right" size={28} color="edge" right={14} />
          <Button
            name="btnPlan"
            icon="checklist"
            look="violet"
            width={54}
            height={54}
            right={5}
            top={4}
            active={false}
          />
        </Sprite>
      </Node>

      <Sheet name="taskRoot" row width={692} height={66} top={305} pad={[4, 12]} gap={8} press>
        <Node name="mark" width={44} height={44}>
          <Icon name="todo" glyph="footprint" size={40} color="coral" />
          <Sprite
            name="done"
            size={48}
            picture="kit/token-48/go/tick"
            components={[{ type: "Clip", clip: "pop" }]}
            active={false}
          />
        </Node>
        <Label name="txtTask" text="Open 10 treasure boxes" bold align="left" />
        <Label name="txtCount" text="7/10" bold color="warm" width={92} align="right" />
        <GoodsSlot name="reward" size={52} quality={3} glyph="cut-diamond" />
      </Sheet>

      <Node name="boxRoot" width={720} height={196} top={372}>
        <Sprite name="glow" size={220} y={BOX} picture="kit/rays-220/gold" opacity={0.35} />
        <Node name="btnBox" width={140} height={140} y={BOX} press={4}>
          <Sprite name="plate" size={140} picture="kit/token-140/gold" />
          <Node name="light" width={10} height={10} y={14} />
          <Skeleton name="chest" skeleton="effect/screen/chest_1" defaultAnimation="idle" y={-2} scale={0.86} />
          <Node name="piece" width={92} height={92} y={14} active={false} components={[{ type: "Clip", clip: "pop" }]}>
            <Sprite name="rays" size={160} />
            <Node name="others" width={10} height={10}>
              {others.map(({ x, angle }, i) => (
                <Sprite name={`other${i + 1}`} size={72} x={x} y={-10 - Math.abs(angle)} angle={angle} active={false} />
              ))}
            </Node>
            <Sprite name="imgFrame" size={92} />
            <Sprite name="imgIcon" size={58} y={4} />
          </Node>
          <Sheet
            name="imgCount"
            look="coral"
            radius={14}
            pad={0}
            width={104}
            height={38}
            bottom={-4}
            components={[{ type: "Clip", clip: "pop" }]}
          >
            <Label name="txtNum" text="1,284" on="coral" width={92} />
          </Sheet>
        </Node>
        <Node
          name="gains"
          width={300}
          height={44}
          y={BOX + 84}
          active={false}
          components={[
            { type: "Sprite", picture: "kit/plain-22/ink" },
            { type: "Layout", kind: "horizontal", justify: "center", spacingX: 4 },
            { type: "Clip", clip: "float" },
          ]}
        >
          <Gain name="gold" picture="kit/glyph-34/F0A81E/two-coins" />
          <Gain name="exp" picture="kit/glyph-34/78C267/open-book" />
        </Node>
        {boxEntries.map(({ node, text, glyph }, i) => (
          <Node name={node} width={i ? 466 : 222} height={64} {...(i ? { right: 12 } : { left: 12 })} bottom={-3} press>
            <Plain height={42} left={0} right={0} radius={21}>
              <Icon glyph={glyph} size={30} color="8A6F4D" left={14} />
              <Label name="txtLine" text={text} size="small" bold color="warm" align="left" left={52} right={14} />
              {node === "btnChat" && <Sprite name="face" size={32} active={false} />}
            </Plain>
          </Node>
        ))}
        <Button name="btnLevel" label="txtLevel" text="Lv. 12" look="violet" width={184} left={36} top={34} />
        <AutoButton right={36} top={34} />
        <BonusSign size={52} x={-104} y={BOX + 48} />
      </Node>
    </Node>

    {/* In the sky, where there are no buttons, and below panels. */}
    <Node name="FloatADIcon" width={84} height={84} left={112} top={132} />

    <Node name="container" inset={0}>
      {panels.map(name => (
        <Node name={name} width={720} height={1280} components={whole} />
      ))}
    </Node>

    <Node name="top" top={0} left={0} right={0} height={124}>
      <Node name="playerTop" left={12} top={14} width={336} height={92}>
        <Sheet look="paper" radius={30} width={336} height={92} />
        <Head size={84} left={6} top={0} />
        <Label name="txtName" text="Maple" size="name" align="left" left={100} right={96} top={9} />
        <Node name="levelRoot" width={84} height={34} right={16} top={10} components={[{ type: "Clip", clip: "pop" }]}>
          <Label name="txtLevel" text="Lv. 24" bold color="warm" align="right" />
        </Node>
        <Bar name="exp" height={22} left={100} right={18} top={48} progress={0.6} />
      </Node>
      <ResourceStrip right={8} top={4} width={350} />
      <Sheet name="power" right={188} top={64} width={168} height={42} look="coral" radius={19}>
        <Icon glyph="crossed-swords" size={30} left={10} y={3} />
        <Label name="txtPower" text="48,210" on="coral" left={44} right={10} y={3} />
      </Sheet>
      <Node name="btnSpeed" width={80} height={64} right={98} top={54} press>
        <Sheet name="bg" width={80} height={44} look="sky" radius={19} />
        <Label name="txtTime" text="x1" size="small" on="blue" width={72} y={3} />
      </Node>
      <Node name="btnMenu" width={80} height={64} right={8} top={54} press>
        <Sheet name="bg" width={80} height={44} look="night" radius={19} />
        <Icon glyph="hamburger-menu" size={32} y={3} />
      </Node>
      <Sprite name="btnGM" size={56} left={150} top={104} picture="kit/token-56/q1/cog" press={5} active={false} />
      {/* Invisible: opens the developer console. */}
      <Node name="btnGMShow" width={168} height={42} right={188} top={64} press={5} />
    </Node>

    <Plain name="strip" left={0} right={0} bottom={0} height={92} look="night" radius={2} />
    <Node name="tab" left={0} right={0} bottom={0} height={104}>
      {/* Without the padding, the red dot of the last tab would leave the screen. */}
      <List name="scrollTab" row={tab} horizontal gap={0} pad={[0, 4]} />
    </Node>
  </Page>
)
