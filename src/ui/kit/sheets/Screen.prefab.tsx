/*
 * Builds a full page from fixed sample data: the player's panel and money at the top, columns of
 * tokens at both sides, and a paper area below with equipment, a task, buttons and a row of tabs.
 * The tables hold tuples that are read by position: a slot is quality, glyph and level text, a tab
 * is glyph and title. Nothing here reads game state. The lower parts are placed by their distance
 * from the bottom edge, so their heights and offsets depend on each other.
 */
import {
  Badge,
  Bar,
  Button,
  Column,
  GoodsSlot,
  Grid,
  Head,
  Icon,
  Label,
  Node,
  Page,
  Row,
  Sheet,
  Sprite,
  Token,
} from ".."

/** A mock-up of the main screen, to check how the blocks look together. */

const slots: [number, string, string][] = [
  [5, "broadsword", "Lv.58"],
  [4, "visored-helm", "Lv.55"],
  [5, "chest-armor", "Lv.57"],
  [3, "gauntlet", "Lv.54"],
  [4, "boots", "Lv.56"],
  [6, "ring", "Lv.58"],
  [4, "gem-necklace", "Lv.52"],
  [3, "belt", "Lv.51"],
  [5, "cape", "Lv.57"],
  [2, "round-shield", "Lv.49"],
]
/**
 * The first entry is drawn as the selected tab, with a coral sheet and white icon and text; the
 * others get a muted violet. Reordering the list therefore moves the highlight to whichever tab
 * comes first.
 */
const tabs: [string, string][] = [
  ["swordman", "Hero"],
  ["paw-heart", "Pets"],
  ["dungeon-gate", "Trials"],
  ["house", "Home"],
  ["shop", "Shop"],
  ["castle", "Guild"],
]
/**
 * Two of these fill their row exactly: 176 + 8 + 176 = 360. A wider box, or a third one, needs a
 * wider row.
 */
const Money = ({ glyph, color, text }: { glyph: string; color: string; text: string }) => (
  <Sheet look="paper" radius={22} width={176} height={46} row pad={[4, 8]} gap={8}>
    <Icon glyph={glyph} color={color} size={32} />
    <Label text={text} bold align="right" />
  </Sheet>
)
/**
 * Offsets from the bottom must be changed together. The tabs are 104 high, and the row of buttons
 * starts at 104; its chest reaches 104 + 150 = 254, below the task at 270. The task ends at 270 +
 * 64 = 334, below the slots at 360, whose two lines end at 360 + 2 × 114 + 12 = 600, inside the
 * paper's 660. The row of round tokens starts at that same 660. Its cast to "orange" only
 * satisfies the type, so a misspelt look there is not caught by the compiler.
 */
export default (
  <Page background="scenery/meadow/page">
    <Node top={14} left={12} width={330} height={92}>
      <Sheet look="paper" radius={30} width={330} height={92} />
      <Head size={84} left={6} top={0} />
      <Label text="Maple" size="name" align="left" left={100} right={100} top={10} />
      <Label text="Lv. 24" bold color="warm" align="right" width={90} right={20} top={12} />
      <Bar height={22} left={100} right={18} top={48} progress={0.6} />
    </Node>
    <Row top={14} right={12} width={360} gap={8}>
      <Money glyph="two-coins" color="gold" text="12.6K" />
      <Money glyph="cut-diamond" color="blue" text="3,480" />
    </Row>
    <Column left={14} top={124} width={76} gap={12}>
      <Token glyph="present" look="pink">
        <Badge text="2" right={-4} top={-4} />
      </Token>
      <Token glyph="trophy" look="orange" />
      <Token glyph="scroll-unfurled" look="go" />
    </Column>
    <Column right={14} top={124} width={76} gap={12}>
      <Token glyph="party-popper" look="danger">
        <Badge right={-4} top={-4} />
      </Token>
      <Token glyph="shop" look="blue" />
      <Token glyph="crossed-axes" look="q4" />
    </Column>
    <Sprite left={0} right={0} height={660} bottom={0} picture="kit/sheet-40/paper" />
    <Row bottom={660} left={60} right={60} gap={16}>
      {[
        ["fire-ring", "orange"],
        ["lightning-storm", "q3"],
        ["snowflake-1", "teal"],
        ["healing", "q2"],
        ["tornado", "q4"],
        ["padlock", "disabled"],
      ].map(([g, l]) => (
        <Token glyph={g} look={l as "orange"} size={80} />
      ))}
    </Row>
    <Grid columns={5} gap={16} gapY={12} width={680} bottom={360} left={20}>
      {slots.map(([q, g, l]) => (
        <GoodsSlot size={114} quality={q} glyph={g}>
          <Label text={l} size="small" on="ink" align="left" left={8} width={90} top={8} />
        </GoodsSlot>
      ))}
    </Grid>
    <Sheet row left={24} right={24} height={64} bottom={270} pad={[4, 12]} gap={12}>
      <Icon glyph="check-mark" color="gold" size={40} />
      <Label text="Open 10 treasure boxes" bold align="left" />
      <Label text="7/10" bold color="warm" width={70} />
      <GoodsSlot size={50} quality={3} glyph="cut-diamond" />
      <Label text="x20" bold width={44} />
    </Sheet>
    <Row bottom={104} left={48} right={48} gap={24}>
      <Button text="Lv. 12" look="violet" width={190}>
        <Badge right={-6} top={-8} />
      </Button>
      <Node width={170} height={150}>
        <Token glyph="locked-chest" look="gold" size={156} />
        <Sprite picture="kit/sheet-14/coral" width={84} height={36} bottom={-14}>
          <Label text="1,284" on="coral" y={3} />
        </Sprite>
      </Node>
      <Button text="Auto" width={190} />
    </Row>
    <Sprite left={0} right={0} bottom={0} height={92} picture="kit/plain-2/night" />
    <Row left={0} right={0} bottom={0} gap={4} height={104} pad={[0, 4]}>
      {tabs.map(([g, t], i) => (
        <Node height={104}>
          {i === 0 && <Sprite picture="kit/sheet-24/coral" width={112} height={104} />}
          <Icon glyph={g} size={54} color={i ? "C9BBE8" : "white"} y={12} />
          <Label text={t} bold color={i ? 0xc9bbe8 : "white"} y={-30} width={110} />
        </Node>
      ))}
    </Row>
  </Page>
)
