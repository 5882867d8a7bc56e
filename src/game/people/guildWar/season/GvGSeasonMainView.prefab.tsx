/*
 * Lays out the guild's season record: the time left, the league, five figures and the buttons to
 * the season's other views. The title is empty because `GvGSeasonMainView` writes it with the
 * season's number.
 */
import { Button, Countdown, type Element, HelpButton, Label, Plain, Row, Window } from "../../../../ui/kit"
import { LeagueBadge } from "../parts"

/**
 * The name matters: the view writes to `txtValue` under `score`, `rank`, `battles`, `wins` and
 * `rate`.
 */
const Figure = ({ name, text, width = 302 }: { name: string; text: string; width?: number }): Element => (
  <Plain name={name} width={width} height={60} radius={18}>
    <Label text={text} size="small" align="left" left={16} width={170} />
    <Label name="txtValue" bold align="right" right={16} width={104} />
  </Plain>
)

/**
 * Two figures of the default width and the gap fill the row: 302 + 16 + 302 = 620.
 */
export default (
  <Window title="" width={664} gap={16}>
    <Countdown look="paper" width={330} />
    <LeagueBadge name="league" size={170} onPaper />
    <Label name="txtNext" size="small" color="soft" width={540} />
    <Row gap={16} width={620} height={60}>
      <Figure name="score" text="Points" />
      <Figure name="rank" text="Place" />
    </Row>
    <Row gap={16} width={620} height={60}>
      <Figure name="battles" text="Battles" />
      <Figure name="wins" text="Victories" />
    </Row>
    <Figure name="rate" text="Won" width={620} />
    <Row gap={16} width={620} height={76}>
      <Button name="btnDetail" text="Calendar" look="sky" width={190} />
      <Button name="btnRank" text="Ranks" look="gold" width={190} />
      <Button name="btnHall" text="Hall" look="violet" width={190} />
    </Row>
    <HelpButton size={64} left={16} top={20} />
  </Window>
)
