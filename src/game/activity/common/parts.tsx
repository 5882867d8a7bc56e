import {
  Badge,
  Bar,
  Button,
  Check,
  type Children,
  CloseButton,
  Column,
  Countdown,
  type Element,
  GoodsSlot,
  HelpButton,
  Icon,
  Label,
  List,
  type Look,
  Node,
  Page,
  PrizeRing,
  plainOf,
  ResourceStrip,
  RewardRow,
  Row,
  Sheet,
  Skeleton,
  Sprite,
  sheetOf,
  Tab,
  TaskRow,
  Title,
  Token,
  Well,
  Window,
} from "../../../ui/kit"
import { PrizeLine } from "../../people/rank/public/prizeBlocks"
import { RankBoard } from "../../people/rank/public/RankBoard"
import { Price, Purse } from "../../shared/blocks"
import { BoxSheet, LadderList, TrackHeads } from "../../shared/ladder/parts"
import { ShelfList } from "../../trade/mall/public/parts"
import { PackList } from "../../trade/payment/public/parts"

/** How an event looks: what all its windows share. */
export interface Skin {
  /** The land of `src/art/scenery` on the windows' banners. */
  land: string
  /** The paper of titles and of the main entry. */
  look: Look
  /** The paper of the other entries' names. */
  sign?: Look
}

interface WindowProps extends Skin {
  title: string
  /** A thing of the event that stands on the banner: a picture of `festival`. */
  thing?: string
  height?: number
  children?: Children
}

/** A window of an event, with a strip of its land and its clock on top. */
export function EventWindow({ title, land, look, thing, height = 1080, children }: WindowProps): Element {
  return (
    <Window title={title} look={look} height={height} gap={8}>
      <Node name="top" width={632} height={128}>
        <Sprite name="land" width={632} height={128} picture={`ui/atlas/festival/banner_${land}`} />
        {thing && <Sprite size={116} left={20} y={2} picture={`ui/atlas/festival/${thing}`} />}
        <Countdown width={380} right={12} bottom={12} />
      </Node>
      {children}
    </Window>
  )
}

/** What `EventTasksView` fills. */
export function TaskWindow({ row = <TaskRow />, children, ...props }: WindowProps & { row?: Element }): Element {
  return (
    <EventWindow {...props}>
      <Well grow>
        <List name="scroll" row={row} />
      </Well>
      {children}
    </EventWindow>
  )
}

/** What `EventStoreView` fills. */
export function StoreWindow(props: WindowProps): Element {
  return (
    <EventWindow height={1140} {...props}>
      <ResourceStrip width={632} />
      <Well grow>
        <ShelfList />
      </Well>
    </EventWindow>
  )
}

/** What `EventPacksView` fills. */
export function PackWindow({ children, ...props }: WindowProps): Element {
  return (
    <EventWindow {...props}>
      <Well grow>
        <PackList />
      </Well>
      {children}
    </EventWindow>
  )
}

/** What `EventSupplyView` fills. */
export function SupplyWindow({ title, text, land, look, thing, rules }: SupplyProps): Element {
  return (
    <Window title={title} look={look} gap={16}>
      <Sprite width={632} height={128} picture={`ui/atlas/festival/banner_${land}`}>
        {thing && <Sprite size={116} y={2} picture={`ui/atlas/festival/${thing}`} />}
      </Sprite>
      <Label text={text} lines={2} width={560} />
      <RewardRow count={4} justify="center" />
      <Label name="txtTime" bold color="warm" width={560} />
      <Button name="btnReward" text="Claim" look="gold" width={200} height={64} />
      {rules && <HelpButton left={12} top={12} />}
    </Window>
  )
}
interface SupplyProps extends Skin {
  title: string
  /** Where it comes from. */
  text: string
  thing?: string
  /** Whether the rules can be read. */
  rules?: boolean
}

interface PassProps extends WindowProps {
  /** How many goods each track has room for, the free one first. */
  tracks?: readonly number[]
  /** Has the purse of the goods that bring experience. */
  item?: boolean
  /** Has places for what all the experience earns. */
  milestones?: number
  /** Has a button that opens a guide. */
  guide?: boolean
  /** Its levels are rounds of a game: there is no experience, and no box behind the last. */
  rounds?: boolean
}

/** Places for what all the experience of a pass earns. */
export function StepBoxes({ count }: { count: number }): Element {
  return (
    <Row name="milestones" width={616} height={116} gap={4} justify="between">
      <Bar name="reach" width={560} height={16} left={28} top={36} />
      {Array.from({ length: count }, (_, i) => (
        <Node name={`box${i}`} width={112} height={116}>
          <Sprite name="canGet" size={92} top={-4} picture="kit/ring-18/go" active={false} />
          <GoodsSlot size={84} top={0}>
            <Sprite name="received" size={48} picture="kit/token-48/go/tick" active={false} />
          </GoodsSlot>
          <Label name="txtPoint" size="small" bold color="warm" width={116} bottom={0} />
        </Node>
      ))}
    </Row>
  )
}

/** What `EventPassView` fills. */
export function PassWindow({ tracks = [1, 2], item, milestones = 0, rounds, guide, ...props }: PassProps): Element {
  return (
    <EventWindow height={1200} {...props}>
      {!rounds && (
        <Row name="progress" width={616} height={72} gap={12}>
          <Sprite name="level" size={72} picture={`kit/token-72/${props.look}`}>
            <Label name="txtLevel" size="name" on={props.look} width={64} y={4} />
          </Sprite>
          <Bar height={30} label="txtExp" />
          {item && (
            <Node name="purse" width={168} height={64}>
              <Purse name="item" width={168} />
              <Badge right={-4} top={-4} />
            </Node>
          )}
        </Row>
      )}
      {milestones > 0 && <StepBoxes count={milestones} />}
      <TrackHeads tracks={tracks} />
      <Well grow>
        <LadderList tracks={tracks} width={616} />
      </Well>
      {!rounds && <BoxSheet />}
      {guide && <HelpButton left={4} top={-72} />}
    </EventWindow>
  )
}

interface PosterProps extends Skin {
  title: string
  /** What there is to do. */
  text: string
  /** What the event is known by. */
  things?: readonly string[]
  /** How many goods it shows in place of its dates. */
  gifts?: number
}

/** What `EventPosterView` fills. */
export function PosterWindow({ title, text, land, look, things = [], gifts = 0 }: PosterProps): Element {
  return (
    <Window title={title} look={look} width={640} gap={16} close={false}>
      <Sprite name="land" width={592} height={420} picture={`ui/atlas/festival/poster_${land}`}>
        <Row width={560} height={200} bottom={16} justify="between">
          {things.map(thing => (
            <Sprite size={176} picture={`ui/atlas/festival/${thing}`} />
          ))}
          {Array.from({ length: gifts }, (_, i) => (
            <Gift name={`gift${i}`} />
          ))}
        </Row>
      </Sprite>
      <Label text={text} lines={2} width={560} />
      {!gifts && <Label name="txtDate" size="name" color="warm" width={560} />}
      <Button name="btnGo" text="Have a look" look="gold" width={260} />
    </Window>
  )
}

function Gift({ name }: { name: string }): Element {
  return (
    <Sheet name={name} width={172} height={268} radius={28} look="paper" y={40}>
      <Label name="txtTitle" size="small" color="soft" lines={2} width={156} top={14} />
      <GoodsSlot size={116} y={-8} />
      <Label name="txtName" size="small" bold lines={2} width={156} bottom={16} />
    </Sheet>
  )
}

interface EventPageProps extends Skin {
  title: string
  /** Whether the rules can be read. */
  rules?: boolean
  children: Children
}

interface LandProps extends EventPageProps {
  /** How many currencies stand at its upper corners. */
  coins?: number
}

/** What is seen until a land is painted, and beside it on the widest screens. */
const behind = (look: Look, sign?: Look) => `kit/plain-8/${sign === "night" ? sign : look}`

/** A page in an event's land. Above all else stand its title, the way out and, where there are any, the rules. */
export function EventPage({ title, land, look, sign, rules = true, children }: EventPageProps): Element {
  return (
    <Page background={behind(look, sign)}>
      <Sprite width={1080} height={1800} picture={`ui/atlas/festival/land_${land}`} solid />
      {children}
      <Title text={title} look={look} top={20} />
      {rules && <HelpButton left={16} top={20} />}
      <CloseButton right={12} top={16} />
    </Page>
  )
}

/** An event's hub, as `EventHubView` fills it: its land, and the things in it as `Thing`s. */
export function EventLand({ rules = false, coins = 2, children, ...page }: LandProps): Element {
  return (
    <EventPage {...page} rules={rules}>
      {children}
      <Countdown width={400} top={172} />
      {coins > 0 && <Purse name="coin0" width={176} plus={false} left={24} top={104} />}
      {coins > 1 && <Purse name="coin1" width={176} plus={false} right={24} top={104} />}
    </EventPage>
  )
}

interface ThingProps {
  name: string
  text: string
  /** A picture of `festival`. */
  picture: string
  /** Its middle, from the middle of the screen. */
  x: number
  y: number
  size?: number
  /** The paper of its name. */
  sign?: Look
  children?: Children
}

/** A thing in an event's land that opens more: its picture over its name, with a place for its dot. */
export function Thing({ name, text, picture, x, y, size = 168, sign = "white", children }: ThingProps): Element {
  const width = Math.max(128, 48 + 14 * text.length)
  return (
    <Node name={name} width={Math.max(width, size)} height={size + 44} x={x} y={y} press={5}>
      <Sprite size={size} top={0} picture={`ui/atlas/festival/${picture}`} />
      <Sprite width={width} height={50} bottom={0} picture={sheetOf(sign, 20)}>
        <Label text={text} on={sign} bold width={width - 20} y={3} />
      </Sprite>
      {children}
      <Node name="dot" width={2} height={2} x={width / 2 - 6} bottom={40} />
    </Node>
  )
}

/** Who leads in an event, and what that brings, as `EventRankView` fills it; `realms` tells which realms take part. */
export function RankPage(props: { title: string; look?: Look }): Element {
  return (
    <RankBoard {...props}>
      <HelpButton left={20} top={20} />
      <Row name="tabs" width={320} height={84} left={14} top={88} gap={4}>
        <Tab name="tab0" text="Ranking" width={158} />
        <Tab name="tab1" text="Rewards" width={158} />
      </Row>
      <Countdown width={326} look="paper" right={14} top={110} />
      <List name="prizes" row={<PrizeLine />} width={652} height={360} top={642} active={false} />
    </RankBoard>
  )
}

/** How likely prizes are, as `EventRatesView` fills it. */
export function RatesWindow({ title }: { title: string }): Element {
  const heading = { size: "name", color: "warm", align: "left", left: 20, width: 400 } as const
  const row = (
    <Sheet name="rate" height={80} pad={0}>
      {["The best", "Very good ones", "All others"].map((text, i) => (
        <Label name={`tier${i + 1}`} text={text} {...heading} />
      ))}
      <Label name="txtTitle" {...heading} />
      <Label name="txtAbout" size="small" color="soft" align="left" lines={2} left={20} width={556} />
      <GoodsSlot size={60} left={16} top={7} />
      <Column name="prize" live width={340} height={68} top={3} left={92} gap={0} justify="center">
        <Label name="txtName" align="left" width={340} />
        <Label name="txtMark" size="small" bold color="warm" align="left" width={340} />
      </Column>
      <Label name="txtShare" bold align="right" right={20} width={140} />
    </Sheet>
  )
  return (
    <Window title={title} height={960}>
      <Well grow>
        <List name="scroll" row={row} gap={8} />
      </Well>
    </Window>
  )
}

/** What comes with having done something so many times, as `StepReward` fills it. */
export function StepCell(): Element {
  return (
    <Node name="step" width={104} height={124}>
      <Sprite name="canGet" size={92} top={0} picture="kit/ring-18/go" active={false} />
      <GoodsSlot size={84} top={4}>
        <Sprite name="received" size={48} picture="kit/token-48/go/tick" active={false} />
      </GoodsSlot>
      <Label name="txtPoint" size="small" bold width={104} bottom={2} />
    </Node>
  )
}

interface WheelProps extends Skin {
  title: string
  slots?: number
  /** Fifteen places around a stage for the grand prize, in place of twelve. */
  pool?: boolean
  /** Some of its prizes are sure after a number of draws: says how many are left, and marks the grand prize. */
  sure?: boolean
  /** A figure that dances in the middle, beside the best prizes. */
  dancer?: string
  /** Where it leads, by the nodes that `EventWheelView` knows: their signs and names. */
  ways: readonly { name: "store" | "packs" | "rates" | "tasks" | "choose"; glyph: string; text: string }[]
  /** Lies over the ring. */
  children?: Children
}

/** What festivals have beside their wheels. */
export const usualWays: WheelProps["ways"] = [
  { name: "store", glyph: "shop", text: "Store" },
  { name: "rates", glyph: "dice-six-faces-five", text: "Chances" },
  { name: "packs", glyph: "present", text: "Gifts" },
]

/** What draw pools have beside them. */
export const poolWays: WheelProps["ways"] = [
  ...usualWays,
  { name: "tasks", glyph: "scroll-unfurled", text: "Tasks" },
  { name: "choose", glyph: "pointing", text: "Choose" },
]

/** A ring of prizes before an event's land, as `EventWheelView` fills it. */
export function WheelPage({
  title,
  land,
  look,
  sign,
  slots = 12,
  pool,
  sure,
  dancer,
  ways,
  children,
}: WheelProps): Element {
  const draw = (name: string, text: string, paper: Look, x: number) => (
    <Node name={name} width={280} height={156} x={x} y={-500} press={5}>
      <Sheet width={280} height={112} look={paper} radius={32} bottom={0} />
      <Label text={text} size="name" on={paper} width={260} bottom={64} />
      <Price name="price" width={140} bottom={16} />
      <Price name="bonus" width={120} top={0} />
      <Badge right={-6} top={36} />
    </Node>
  )
  return (
    <EventPage title={title} land={land} look={look} sign={sign}>
      <Purse name="coin0" width={176} plus={false} still={pool} left={16} top={104} />
      <Countdown width={360} top={104} right={16} />
      <Node name="winner" width={640} height={40} top={148}>
        <Label name="txtWinner" size="small" on="ink" width={640} />
      </Node>
      {pool ? (
        <PrizeRing count={15} radius={252} slot={80} look={look} y={130} />
      ) : (
        <PrizeRing count={slots} look={look} grand={sure} y={130} />
      )}
      {pool && <Sprite size={400} y={130} picture="kit/rays-400/gold" opacity={0.7} />}
      {pool && <Node name="stage" width={10} height={10} y={52} />}
      {dancer && <Skeleton skeleton={dancer} defaultAnimation="win" scale={1.5} x={-48} y={50} />}
      {dancer ? <GoodsSlot name="best" size={100} x={78} y={92} /> : <GoodsSlot name="best" size={168} y={130} />}
      {children}
      {ways.map(({ name, glyph, text }) => (
        <Token
          name={name}
          glyph={glyph}
          text={text}
          look={look}
          size={80}
          badge
          {...corners[!pool && name === "choose" ? "tasks" : name]}
        />
      ))}
      <Sprite name="sure" width={460} height={44} y={-216} picture={plainOf("ink", 22)} opacity={0.78}>
        <Label name="txtSure" bold color="white" width={436} />
      </Sprite>
      {(pool || sure) && (
        <Node name="grand" width={272} height={64} y={pool ? 284 : 22} press>
          <Sprite width={272} height={36} picture={plainOf("ink", 18)} opacity={0.78} />
          <Label name="txtGrand" size="small" bold color="white" left={10} width={220} />
          <Icon glyph="help" size={24} color="white" right={8} />
        </Node>
      )}
      {sure && (
        <Sprite name="total" width={212} height={30} y={-12} picture={plainOf("ink", 15)} opacity={0.78}>
          <Label name="txtTotal" size="small" bold color="white" width={196} />
        </Sprite>
      )}
      <Sheet width={688} height={192} look="paper" radius={32} y={-330} />
      <List name="scroll" width={660} height={140} y={-310} row={<StepCell />} horizontal />
      <Check text="Without the spin" width={320} y={-392} />
      {draw("draw1", "Draw once", "go", -160)}
      {draw("draw10", "Draw ten times", "gold", 160)}
      <Node name="skip" width={720} height={1280} press={0} active={false}>
        <Sprite width={460} height={44} y={-216} picture={plainOf("ink", 22)}>
          <Label text="Tap to skip" bold color="white" width={436} />
        </Sprite>
      </Node>
    </EventPage>
  )
}

/** Where the ring leaves room. */
const corners = {
  store: { x: -296, y: 400 },
  tasks: { x: 296, y: 400 },
  rates: { x: -296, y: -126 },
  packs: { x: 296, y: -126 },
  choose: { x: 0, y: -20 },
}

/** What a grand prize may be, as `EventChoiceView` fills it. */
export function ChoiceWindow({ title, look }: { title: string; look: Look }): Element {
  return (
    <Window title={title} look={look} width={660} height={480}>
      <Row name="options" width={612} height={256} gap={12}>
        {[1, 2, 3].map(i => (
          <Sheet name={`option${i}`} width={192} height={256} look="paper" press>
            <GoodsSlot size={128} top={16} still />
            <Label name="txtOption" bold lines={2} width={176} bottom={44} />
            <Sprite name="chosen" size={48} right={-6} top={-6} picture="kit/token-48/go/tick" active={false} />
          </Sheet>
        ))}
      </Row>
      <Node name="note" width={600} height={64}>
        <Label
          name="lock"
          text="A few more draws, and you choose the grand prize."
          color="soft"
          lines={2}
          width={600}
        />
        <Label name="unlock" text="Which one shall be the grand prize?" color="warm" lines={2} width={600} />
      </Node>
    </Window>
  )
}

interface GamePrizeProps {
  /** What it is for; left out where code says it. */
  text?: string
  height: number
  bottom: number
}

/** What a game of the event brings, and the button that claims it. */
export function GamePrize({ text, height, bottom }: GamePrizeProps): Element {
  return (
    <Sheet name="prize" look="paper" radius={40} width={700} height={height} bottom={bottom} pad={[16, 24]}>
      {text ? <Label text={text} size="name" width={620} /> : <Label name="txtDesc" size="name" width={620} />}
      <Row height={110} width={620} justify="between">
        <RewardRow count={3} size={96} justify="start" />
        <Node name="state" width={200} height={100}>
          <Button name="btnGet" text="Claim" width={180} active={false} />
          <Sprite name="imgReceived" size={72} picture="kit/token-72/go/tick" active={false} />
          <Sprite name="imgUndone" size={72} picture="kit/token-72/disabled/hourglass" />
        </Node>
      </Row>
    </Sheet>
  )
}
