/*
 * Lays out the team room: a title bar, three places for members, and a sheet with the level, the
 * costs and the buttons. MakeTeamView finds the nodes by paths from "root", so renaming or nesting
 * a node breaks its lookups. Parts that depend on the team's state, such as the ready ticks and
 * the tip, start inactive and are switched on by the view.
 */
import {
  Button,
  CloseButton,
  Column,
  Icon,
  Label,
  Node,
  Page,
  Row,
  Sheet,
  Slip,
  Sprite,
  Title,
  TitleBadge,
  Token,
} from "../../../ui/kit"
import { TeamPlace } from "./parts"

/**
 * The height of the sheet also places what stands around it. The members start 40 above it, and
 * the level block reaches from 260 to 450, which is 20 below its upper edge.
 */
const PANEL = 470
const WIDE = 660

/**
 * The level block and the buttons are siblings of the panel, not its children, because the view
 * looks them up directly under "root". Three places are built, 236 apart at -236, 0 and 236, and
 * the view needs one for every index below TEAM_SIZE. The button rows, 84 and 88 high in a block
 * of 220, leave 48 between them, where the small text under the match button fits.
 */
export default (
  <Page background="scenery/cave/page">
    <Node name="root" live inset={0}>
      <Node name="bg" live left={0} right={0} height={110} top={20}>
        <Title text="Threefold Descent" />
        <CloseButton right={12} top={2} />
        <Token name="btnShare" glyph="megaphone" look="gold" size={68} left={14} top={4} />
      </Node>

      <Node name="nodeTeamShow" width={720} height={430} bottom={PANEL + 40}>
        {[0, 1, 2].map(place => (
          <TeamPlace name={`NodeMember${place}`} x={(place - 1) * 236}>
            <Icon name="img" glyph="person" size={130} bottom={130} opacity={0.35} />
            <TitleBadge name="title" active={false} />
            <Sprite name="nodeReady" size={52} left={0} bottom={106} picture="kit/token-52/go/tick" active={false} />
            <Slip name="imgSelf" text="You" width={64} left={2} bottom={72} />
          </TeamPlace>
        ))}
      </Node>

      <Sheet name="panel" left={0} right={0} bottom={0} height={PANEL} look="paper" radius={36} foot solid />
      <Column name="nodeDesc" width={WIDE} height={190} bottom={PANEL - 210} gap={16} justify="center" live>
        <Row name="level" width={WIDE}>
          <Token name="btnLeft" glyph="left" look="gold" size={64} left={90} />
          <Label name="txtLevel" size="title" width={300} />
          <Token name="btnRight" glyph="right" look="gold" size={64} right={90} />
        </Row>
        <Label name="txtTip" size="small" color="soft" width={600} active={false} />
        <Row name="goods" width={WIDE} height={44} gap={8} live>
          <Sprite name="imgReward" size={40} />
          <Label name="txtReward" bold hug />
          <Node name="gap" width={32} height={40} />
          <Sprite name="imgTicket" size={40} />
          <Label name="txtTicket" bold hug />
        </Row>
      </Column>
      <Node name="nodeBtn" width={WIDE} height={220} bottom={24}>
        <Row name="node1" width={WIDE} height={84} top={0} gap={24}>
          <Button name="btnFriend" text="Invite friends" look="sky" width={280} height={80} />
          <Button name="btnMatch" text="Find company" look="violet" width={330} height={80}>
            <Label name="next" size="small" color="soft" width={330} bottom={-26} />
          </Button>
        </Row>
        <Row name="node" width={WIDE} height={88} bottom={0} gap={24}>
          <Button name="btnSweep" text="Sweep" look="quiet" width={280} height={84} />
          <Button name="btnReady" label="txtID" look="go" width={330} height={84} />
        </Row>
      </Node>
    </Node>
  </Page>
)
