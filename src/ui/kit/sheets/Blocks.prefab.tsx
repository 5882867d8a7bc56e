/*
 * Lays out one static page of sample widgets with fixed texts and numbers, so that their looks,
 * sizes and colours can be compared side by side. The default export is an element and not a
 * component function, so the arrays are mapped and the helper is called once, while the module
 * loads. Those constants must stand above the export, or reading them would throw. One list of
 * glyphs feeds both the small row of slots and the large one in the dark band at the bottom.
 */
import {
  Badge,
  Bar,
  Button,
  Check,
  Column,
  Edit,
  GoodsSlot,
  Grid,
  Label,
  Node,
  Page,
  Row,
  Sheet,
  Sprite,
  Switch,
  Token,
  Well,
} from ".."

/**
 * The order matters, because the index sets the quality: the small row uses `i + 1`, and the large
 * row takes `slice(4, 9)` with `i + 5`. So `broadsword`, at index 4, gets 4 + 1 = 5 above and 0 +
 * 5 = 5 below. Change the start of the slice and that offset together, or one glyph shows two
 * qualities.
 */
const glyphs = [
  "wood-stick",
  "leather-boot",
  "round-shield",
  "visored-helm",
  "broadsword",
  "layered-armor",
  "ring",
  "cape",
  "crown",
]
/**
 * Read with the index of `glyphs`, so both lists must keep the same length and order. Index 1 puts
 * "x3" on `leather-boot`, and index 7 puts "x21" on `cape`.
 */
const counts = ["", "x3", "", "x9", "", "x15", "", "x21", ""]

/**
 * `good` only picks the colour and is not worked out from `change`: the caller writes the arrow
 * and the flag separately and must keep them in step. Of the width of 270, the two fixed labels
 * and the two gaps take 90 + 72 + 16 = 178, which leaves 92 for the name.
 */
const stat = (name: string, value: string, change: string, good: boolean) => (
  <Row gap={8} width={270}>
    <Label text={name} align="left" />
    <Label text={value} bold align="right" width={90} />
    <Label text={change} size="small" bold align="right" width={72} color={good ? "good" : "bad"} />
  </Row>
)

/** Overview of the basic blocks. */
export default (
  <Page background="kit/plain-8/EAD9B5">
    <Column top={24} left={28} right={28} gap={16}>
      <Label text="Blocks" size="title" align="left" />
      <Grid columns={3} gap={16}>
        <Button text="Confirm" />
        <Button text="Cancel" look="quiet" />
        <Button text="Buy" look="gold" />
        <Button text="Danger" look="danger" />
        <Button text="Disabled" look="disabled" />
        <Button text="1,200" look="gold" price />
      </Grid>
      <Row gap={8}>
        {glyphs.map((glyph, i) => (
          <GoodsSlot size={66} quality={i + 1} glyph={glyph} count={counts[i]} />
        ))}
      </Row>
      <Label text="Quality 1 to 9: only the paper changes" align="left" />
      <Row gap={16}>
        <Bar width={320} height={34} text="640 / 1,000" progress={0.64} />
        <Bar height={20} look="life" progress={0.8} />
        <Bar height={20} look="harm" progress={0.35} />
      </Row>
      <Row gap={16}>
        <Switch on />
        <Switch />
        <Edit placeholder="Say something nice…" />
        <Button text="Send" look="sky" small />
      </Row>
      <Row gap={12} height={92} align="start">
        <Token glyph="fire-ring" look="orange" />
        <Token glyph="snowflake-1" look="teal" />
        <Token glyph="healing" look="q2" badge />
        <Token glyph="padlock" look="disabled" />
        <Token glyph="present" look="pink" text="Gifts">
          <Badge text="2" right={-6} top={-6} />
        </Token>
        <Button text="Lv. 12" look="violet" small>
          <Badge right={-6} top={-8} />
        </Button>
      </Row>
      <Row gap={16} align="start">
        <Sheet look="paper" radius={30} width={330}>
          <Row gap={12}>
            <GoodsSlot size={96} quality={5} glyph="broadsword" />
            <Column gap={4}>
              <Label text="Maple Blade" size="name" align="left" color={0xb86f1f} />
              <Label text="Weapon" align="left" color="soft" />
            </Column>
          </Row>
          <Well pad={16} gap={12}>
            {stat("Attack", "+1,240", "▲ 86", true)}
            {stat("Hit points", "+9,610", "▲ 310", true)}
            {stat("Critical", "+2.4%", "▼ 0.3%", false)}
          </Well>
        </Sheet>
        <Column gap={16}>
          <Sheet look="paper" radius={30} pad={[24, 16]}>
            <Label text="Spend 300 diamonds to finish now?" bold lines={2} />
            <Check text="Not again today" />
            <Row gap={12}>
              <Button text="No" look="quiet" small grow />
              <Button text="Yes" small grow />
            </Row>
          </Sheet>
        </Column>
      </Row>
    </Column>
    <Node bottom={0} left={0} right={0} height={180}>
      <Sprite inset={0} picture="kit/plain-8/night" />
      <Row gap={16}>
        {glyphs.slice(4, 9).map((glyph, i) => (
          <GoodsSlot size={104} quality={i + 5} glyph={glyph} count="x1" />
        ))}
      </Row>
    </Node>
  </Page>
)
