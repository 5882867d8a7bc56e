/*
 * Lays out the two panels of the guild quiz: the question sheet with its ranking, and the dice
 * sheet. Both start inactive and hold only placeholders, so the code that shows them has to find
 * the labels by name and fill them. Numbered names such as `answer1` or `shaiz_1` count from 1.
 */
import { type Element, Icon, Label, Node, Plain, Row, Sheet, Skeleton, Sprite } from "../../../../ui/kit"

/**
 * Places the answers in two columns, row by row. Answer 4 gets left 74 + 1 * 188 = 262 and top 100
 * + 1 * 50 = 150.
 */
const option = (i: number) => (
  <Label
    name={`answer${i}`}
    align="left"
    width={180}
    left={74 + ((i - 1) % 2) * 188}
    top={100 + Math.floor((i - 1) / 2) * 50}
  />
)

/**
 * Rows are 34 high at steps of 38, so four of them end at 3 * 38 + 34 = 148, within the 150 of
 * their parent.
 */
const rank = (i: number) => (
  <Node name={String(i)} width={210} height={34} top={(i - 1) * 38}>
    <Label name="rank" size="small" bold color="warm" width={44} left={0} />
    <Label name="guildName" size="small" align="left" width={112} left={50} />
    <Node name="scroe" width={40} height={34} right={0}>
      <Label name="num" size="small" bold width={40} />
    </Node>
  </Node>
)

/** The guild quiz above the messages: the question, the remaining time and the leading guilds. */
export function QuizPanel(): Element {
  // `titleSelect` and `titleQues` start at the same point. The first has two lines and leaves room
  // for the answers from 100 down, while the second uses 150 of the height.
  return (
    <Sheet name="questionView" width={676} height={212} top={8} pad={0} solid active={false}>
      <Sprite size={48} left={14} top={12} picture="kit/token-48/violet" />
      <Label name="number" bold on="violet" width={40} left={18} top={20} />
      <Label name="titleSelect" bold align="left" lines={2} left={74} width={366} height={72} top={12} />
      <Label name="titleQues" size="name" align="left" lines={4} left={74} width={366} height={150} top={12} />
      <Node name="select" width={450} height={212} left={0} top={0}>
        {[1, 2, 3, 4].map(option)}
      </Node>
      <Plain width={220} height={188} left={444} top={8} radius={20}>
        <Node name="rank" width={210} height={150} top={34}>
          {[1, 2, 3, 4].map(rank)}
        </Node>
        <Row width={210} height={30} top={4} gap={4}>
          <Icon glyph="hourglass" size={22} color="coral" />
          <Label name="time" size="small" bold align="left" width={170} />
        </Row>
      </Plain>
    </Sheet>
  )
}

/** The dice game of the guild quiz. Each player throws once per round. */
export function DicePanel(): Element {
  // The dice stand at left 100, 250 and 400. The `click` node has the size of the whole sheet, so
  // a tap needn't hit a die.
  return (
    <Sheet name="guildQuesDice" look="violet" radius={32} width={600} height={300} solid active={false}>
      {[1, 2, 3].map(i => (
        <Skeleton
          name={`shaiz_${i}`}
          skeleton="effect/screen/shaizi"
          defaultAnimation="6"
          scale={1.2}
          left={i * 150 - 50}
          top={100}
        />
      ))}
      <Node name="time" width={220} height={40} top={12}>
        <Icon glyph="hourglass" size={28} color="gold" left={40} />
        <Label name="num" size="name" on="violet" width={110} left={74} />
      </Node>
      <Label name="bottom" text="Tap to throw!" size="name" on="violet" width={400} bottom={20} />
      <Node name="click" width={600} height={300} left={0} top={0} press={0} />
    </Sheet>
  )
}
