/*
 * Builds the node tree of the tournament's page: three panels in the same place and a row of
 * buttons below them. The page and its panels start inactive, and `TournamentPage` activates the
 * panel that fits the phase. It finds nodes by paths such as `state2/myInfo/txtPower`, so a name
 * changed here must be changed there too. `Panel` gives the three panels their common title row,
 * and `Prize` is shared by the two panels in which fights take place.
 */
import {
  Button,
  type Children,
  Countdown,
  type Element,
  Head,
  HelpButton,
  Icon,
  Label,
  List,
  Medal,
  Node,
  PersonRow,
  RewardRow,
  Row,
  Sheet,
  Sprite,
  TitleBadge,
  Token,
  Well,
} from "../../../../ui/kit"
import { Contender, Score } from "../parts"

/**
 * The width of the page, its panels and the wells in them.
 */
const WIDTH = 652

/** The tournament's page with a panel for each phase, which `TournamentPage` fills. */
export function TournamentBoard(): Element {
  // The panels take the upper 820 of the height of 950. The button row is 104 high and ends 16
  // above the bottom, so it starts at 830 and leaves a gap of 10. `TournamentPage` moves the four
  // tokens together while "Challenge" is hidden.
  return (
    <Node name="Node2" width={WIDTH} height={950} active={false}>
      <SignUp />
      <Grading />
      <Battle />
      <Row width={640} height={104} bottom={16} justify="between">
        <Token name="btnRank" glyph="podium" look="quiet" text="Leaders" onPaper />
        <Token name="btnRecord" glyph="crossed-swords" look="quiet" text="Fights" onPaper />
        <Button name="btnChallenge" text="Challenge" width={232} height={84} />
        <Token name="btnBox" glyph="trophy" look="gold" text="Grades" onPaper />
        <Token name="btnShop" glyph="shop" look="orange" text="Shop" onPaper />
      </Row>
    </Node>
  )
}

/** The panel for the sign-up on Monday. */
function SignUp(): Element {
  // `doSign` and `signDone` both lie at top 690, because `TournamentPage` shows one or the other,
  // depending on whether the player has signed up. They start 34 below the player's row, which
  // ends at 544 + 112 = 656.
  return (
    <Panel name="state3" title="Sign up within" timed>
      <Sheet name="stage" look="violet" radius={32} width={WIDTH} height={440} top={80} />
      <Sprite size={360} picture="kit/rays-360/white" opacity={0.22} top={84} />
      <Icon glyph="laurels-trophy" size={190} color="gold" top={124} />
      <TitleBadge width={190} top={330} />
      <Label text="A week against the best of all realms" size="name" on="violet" width={600} top={400} />
      <Label
        text="Ten fights find your grade on Tuesday. Then everybody fights for a place in it until Sunday evening."
        size="small"
        on="violet"
        lines={2}
        width={580}
        top={446}
      />
      <Contender name="myInfo" look="sky" width={636} top={544}>
        <Score />
      </Contender>
      <Node name="doSign" width={400} height={88} top={690}>
        <Button name="btnSign" text="Sign up" width={320} height={84} />
      </Node>
      <Row name="signDone" width={560} height={88} top={690} gap={12}>
        <Icon glyph="check-mark" size={44} color="go" />
        <Label text="You take part. Be ready at midnight (server time)!" bold width={460} />
      </Row>
    </Panel>
  )
}

/** The panel for the grading matches on Tuesday. */
function Grading(): Element {
  // The template for an opponent's row. `GradingRow` writes the opponent's power, not a score,
  // into `txtScore`.
  const opponent = (
    <PersonRow about={["txtScore"]}>
      <TitleBadge width={140} />
      <Button name="btnChallenge" text="Fight" small width={132} />
    </PersonRow>
  )
  // The parts are placed by hand and must not overlap: the player's sheet ends at 76 + 136 = 212,
  // the list reaches from 226 to 708, and the reward row starts at 720. `next` holds the arrow and
  // the badge of the next grade and is hidden when there is none.
  return (
    <Panel name="state1" title="Fights left" counted>
      <Sheet name="myInfo" look="sky" width={636} height={136} top={76}>
        <Head size={96} left={20} top={16} />
        <TitleBadge width={150} left={136} top={40} />
        <Node name="next" width={200} height={56} left={296} top={40}>
          <Icon glyph="plain-arrow" size={40} color="white" left={0} top={4} angle={90} />
          <TitleBadge width={150} right={0} />
        </Node>
        <Label name="txtPower" size="small" lines={3} width={130} height={110} right={8} top={10} />
      </Sheet>
      <Well width={WIDTH} top={226} height={482}>
        <List name="scrollRank" grow pad={4} row={opponent} />
      </Well>
      <Prize />
    </Panel>
  )
}

/** The panel for the battle phase from Wednesday to Sunday. */
function Battle(): Element {
  // The template for both kinds of lines in `PlaceList`. For a title `PlaceRow` hides `item`; for
  // a player it shows `item` and empties `txtTitle`. `moves` holds both arrows, of which a row
  // shows one at most.
  const place = (
    <Node name="place" width={636} height={112} anchorY={1}>
      <Label name="txtTitle" bold color="soft" wrap width={600} top={10} />
      <PersonRow name="item" about="txtPower" width={636} height={112} before={<Medal />}>
        <Node name="moves" width={28} height={40}>
          <Icon name="imgUp" glyph="plain-arrow" size={28} color="go" angle={180} />
          <Icon name="imgDown" glyph="plain-arrow" size={28} color="danger" />
        </Node>
        <Score width={96} />
        <Button name="btnChallenge" text="Fight" small width={116} />
      </PersonRow>
    </Node>
  )
  // This panel also serves the time after the last fight. `Label` lies in the area of the title
  // row, so `TournamentPage` shows it only when it hides the title's text, the countdown and the
  // button for tickets.
  return (
    <Panel name="state2" title="The tournament ends in" timed>
      <Label
        name="Label"
        text="It is over. The judges count until midnight."
        bold
        align="left"
        left={8}
        top={12}
        width={560}
      />
      <Well width={WIDTH} top={76} height={452}>
        <List name="scrollRank" grow pad={4} row={place} />
      </Well>
      <Contender name="myInfo" about="txtPower" look="sky" width={636} top={560}>
        <Score />
      </Contender>
      <Prize>
        <Node name="bgRest" width={250} height={80}>
          <Sheet row width={250} height={80} pad={[0, 64, 0, 16]} gap={8}>
            <Sprite name="imgIcon" size={44} />
            <Label name="num" size="name" align="left" width={106} />
          </Sheet>
          <Button name="btnBuyTicket" icon="plus" square small look="gold" right={8} top={5} />
        </Node>
      </Prize>
    </Panel>
  )
}

interface PanelProps {
  name: string
  title: string
  /**
   * Adds the countdown that `TournamentPage` updates every second. The grading panel has none,
   * which is why `#showTime` leaves out that phase.
   */
  timed?: boolean
  /** Shows the number of remaining fights. */
  counted?: boolean
  children: Children
}

/**
 * The frame of a phase's panel. `name` must be one of the names that `TournamentPage` uses in
 * `panels` and `rules`. The title's text, the countdown and the number follow each other from the
 * left, while the help button is free of this layout and stays at the right edge.
 */
function Panel({ name, title, timed, counted, children }: PanelProps): Element {
  return (
    <Node name={name} width={WIDTH} height={820} top={0} active={false}>
      <Row name="title" live width={640} height={64} top={0} gap={counted ? 12 : 0} justify="start">
        <Label name="txtWhat" text={title} bold hug align="left" width={330} />
        {timed && <Countdown fits width={170} look="paper" />}
        {counted && <Label name="num" size="name" color="warm" hug align="left" width={130} />}
        <HelpButton right={0} components={[{ type: "LayoutItem", free: true }]} />
      </Row>
      {children}
    </Node>
  )
}

/** The reward for each fight, won or lost. */
function Prize({ children }: { children?: Children }): Element {
  // The fixed part is 340 wide. In the battle panel the ticket counter of 250 is passed as a child
  // and goes to the other end of the 640, which leaves 50 between them.
  return (
    <Row name="reward" width={640} height={80} top={720} justify="between">
      <Row width={340} height={76} gap={12} justify="start">
        <Label text="Each fight" align="left" width={150} />
        <RewardRow count={2} size={72} justify="start" width={170} />
      </Row>
      {children}
    </Row>
  )
}
