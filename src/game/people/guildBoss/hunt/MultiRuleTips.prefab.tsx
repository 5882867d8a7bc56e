/*
 * Explains the four ways to earn tokens in a hunt, each on a sheet with an icon and a text.
 */
import { Column, Icon, Label, Row, Sheet, Window } from "../../../../ui/kit"

/**
 * The three texts with "Once a day" match MultiRewardView, which hides those shares unless
 * today_num is 1. Change both together.
 */
const rules = [
  ["scroll-quill", "Signing up: yours even if you can't come. Once a day."],
  ["crossed-swords", "Taking part: for half a minute in the fight. Once a day."],
  ["bear-head", "The beast: if the guild takes at least one of its lives."],
  ["podium", "Your place: the more damage, the more tokens. Once a day."],
] as const

/**
 * The row's width of 548 is the sheet's 580 less 16 at each side.
 */
export default (
  <Window title="What a hunt brings" width={620}>
    {rules.map(([glyph, text]) => (
      <Sheet look="white" height={112} width={580} pad={[8, 16]}>
        <Row width={548} height={84} gap={16}>
          <Icon glyph={glyph} size={52} color="coral" />
          <Column width={470} height={84} justify="center">
            <Label text={text} align="left" lines={2} />
          </Column>
        </Row>
      </Sheet>
    ))}
  </Window>
)
