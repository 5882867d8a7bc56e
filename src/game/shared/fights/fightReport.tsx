/*
 * Lays out a row of a fight log: two players with crossed swords between them, and below these the
 * buttons and the time. `FightReportRow` finds the nodes by name, and looks up those of a player
 * within `left` or `right`, because both sides use the same names.
 */
import { type Element, Head, Icon, Label, Node, Sheet, Slip, Sprite, Token } from "../../../ui/kit"

/**
 * `win` and `lose` lie in the same place. `FightReportRow` gives them opposite states, so one of
 * them shows.
 */
const Side = ({ name }: { name: string }) => (
  <Node name={name} width={200} height={148}>
    <Head size={76} top={6} />
    <Sprite name="win" size={44} x={44} top={0} picture="ui/atlas/gvg/gvg_img_shengli" />
    <Sprite name="lose" size={44} x={44} top={0} picture="ui/atlas/gvg/gvg_img_shibai" />
    <Label name="txtName" bold width={196} bottom={28} />
    <Label name="txtPower" size="small" color="soft" width={196} bottom={2} />
  </Node>
)

/** A fight in a log, with buttons to replay and share it. `FightReportRow` fills it. */
export function FightReport(): Element {
  // The buttons are 64 wide and their positions differ by 80, which leaves 16 between them.
  return (
    <Sheet name="itemReport" height={208}>
      <Side name="left" left={12} top={8} />
      <Side name="right" right={12} top={8} />
      <Icon glyph="crossed-swords" size={44} color="coral" top={10} />
      <Token name="btnShare" glyph="share" look="sky" size={64} x={-40} top={68} />
      <Token name="btnPlayRecord" glyph="play-button" look="go" size={64} x={40} top={68} />
      <Label name="txtTime" size="small" color="soft" width={400} bottom={12} />
      <Slip text="New" width={68} left={-4} top={-6} />
    </Sheet>
  )
}
