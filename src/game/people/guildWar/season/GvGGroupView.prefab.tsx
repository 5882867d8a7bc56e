/*
 * Lays out the league window: the badge, the points still missing and a grid of four guild cards.
 * `GvGGroupView` fills it by node names and switches the parts that depend on the answer.
 */
import {
  Button,
  type Element,
  Grid,
  GuildPinItem,
  HelpButton,
  Label,
  Node,
  Row,
  Sheet,
  Window,
} from "../../../../ui/kit"
import { LeagueBadge } from "../parts"

/**
 * `known` and `txtNobody` share the same space, and the view shows one of them. Until an answer
 * arrives the card says that nobody is there.
 */
const Guild = ({ number }: { number: number }): Element => (
  <Node name={`guild${number}`} width={290} height={190}>
    <Sheet width={290} height={190} />
    <Node name="known" width={280} height={180} active={false}>
      <Node name="flag" width={110} height={110} top={12}>
        <GuildPinItem scale={0.42} />
      </Node>
      <Label name="txtName" bold width={264} bottom={14} />
    </Node>
    <Label name="txtNobody" text="Nobody yet" color="soft" width={264} />
  </Node>
)

/**
 * The numbers 1 to 4 become `guild1` to `guild4`, the same places that `PLACES` lists in the view.
 */
export default (
  <Window title="" width={664} gap={16}>
    <LeagueBadge name="league" size={150} onPaper />
    <Label name="txtNext" size="small" color="soft" width={540} />
    <Grid name="guilds" columns={2} width={600} gap={16}>
      {[1, 2, 3, 4].map(number => (
        <Guild number={number} />
      ))}
    </Grid>
    <Row name="buttons" live width={600} height={76} gap={24}>
      <Button name="btnReward" text="Prizes" look="gold" width={240} active={false} />
      <Button name="btnPool" text="All leagues" look="sky" width={240} active={false} />
    </Row>
    <HelpButton size={64} left={16} top={20} />
  </Window>
)
