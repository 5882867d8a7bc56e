/*
 * Lays out the window about one friend's affection. Its middle holds two blocks of the same size,
 * the milestones and the marriage, and the view activates one of them by the group of the shown
 * level. The list of bonuses lies below.
 */
import { Bar, Icon, Label, List, Node, Sprite, Token, Well, Window } from "../../../../ui/kit"
import { Arrows } from "../../../shared/blocks"

const wide = 620
/** The positions of the milestones on the progress bar, from 0 to 1: the sums of `weights` in the view. */
const positions = [0.18, 0.53, 1]

/**
 * One bonus. Its height of 40 and the list's gap of 4 make the 44 of `BUFFS.height`, by which the
 * view centres a short list.
 */
const buff = (
  <Node name="buff" width={wide - 40} height={40}>
    <Label name="txtName" align="left" left={12} width={400} />
    <Label name="txtValue" bold color="good" align="right" right={12} width={150} />
  </Node>
)

/**
 * Each step is 164 wide and centred on its point of the bar, which starts at 28 and is 510 long.
 * The first gets 28 + 0.18 * 510 - 82, rounded to 38; the last gets 456 and so ends at 620, the
 * full width.
 */
export default (
  <Window title="Favour" width={680} gap={24}>
    <Label name="txtTitle" size="title" width={480} />
    <Node name="way" width={wide} height={230}>
      <Node name="milestones" width={wide} height={230}>
        <Bar name="way" width={wide - 110} height={24} look="go" left={28} top={66} />
        {positions.map((at, i) => (
          <Node name={`step${i + 1}`} width={164} height={230} left={Math.round(28 + at * (wide - 110) - 82)} top={0}>
            <Token name="gift" glyph="present" look="coral" size={84} top={32} />
            <Sprite name="lock" size={40} top={24} right={29} picture="kit/token-40/disabled/padlock" active={false} />
            <Sprite name="empty" size={40} top={24} left={29} picture="kit/token-40/quiet/x" active={false} />
            <Sprite name="claimed" size={40} top={24} right={29} picture="kit/token-40/go/tick" active={false} />
            <Label name="txtName" size="small" bold lines={2} width={164} top={126} />
            <Label name="txtFavor" size="small" color="soft" width={164} top={186} />
          </Node>
        ))}
      </Node>
      <Node name="marriage" width={wide} height={230} active={false}>
        <Arrows name="arrows" width={wide} />
        <Icon glyph="diamond-ring" size={96} color="coral" />
        <Label name="txtSince" bold width={420} bottom={34} />
        <Label name="txtReward" color="soft" width={420} bottom={0} />
        <Label name="txtNote" color="soft" width={420} />
      </Node>
    </Node>
    <Well width={wide} height={164}>
      <List name="buffs" row={buff} gap={4} width={wide - 16} height={148} />
    </Well>
  </Window>
)
