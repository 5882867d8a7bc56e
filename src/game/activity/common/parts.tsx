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
  RichText,
  Row,
  Sheet,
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

/** The look that all windows of an event share. */
export interface Skin {
  /** The scenery on the windows' banners: a name of `src/art/scenery`. */
  land: string
  /** The colour of titles and of the main button. */
  look: Look
  /** The colour of the other buttons' labels. */
  sign?: Look
}

interface WindowProps extends Skin {
  title: string
  /** The picture on the banner, from the atlas `festival`. */
  thing?: string
  height?: number
  /** "still": a tap beside the window doesn't close it. */
  mask?: "still"
  children?: Children
}

/** A window of an event with a banner and a countdown at the top. */
export function EventWindow({ title, land, look, thing, height = 1080, mask, children }: WindowProps): Element {
  return (
    <Window title={title} look={look} height={height} mask={mask} gap={8}>
      <Node name="top" width={632} height={128}>
        <Sprite name="land" width={632} height={128} picture={`ui/atlas/festival/banner_${land}`} />
        {thing && <Sprite size={116} left={20} y={2} picture={`ui/atlas/festival/${thing}`} />}
        <Countdown width={380} right={12} bottom={12} />
      </Node>
      {children}
    </Window>
  )
}

/** Filled by `EventTasksView`. */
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

/** Filled by `EventStoreView`. */
export function StoreWindow(props: WindowProps): Element {
  return (
    <EventWindow height={1212} {...props}>
      <ResourceStrip width={632} />
      <Well grow>
        <ShelfList />
      </Well>
    </EventWindow>
  )
}

/** Filled by `EventPacksView`. */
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

/** Filled by `EventSupplyView`. */
export function SupplyWindow({ title, text, land, look, thing, rules }: SupplyProps): Element {
  return (
    <Window title={title} look={look} gap={16}>
      <Sprite width={632} height={128} picture={`ui/atlas/festival/banner_${land}`}>
        {thing && <Sprite size={116} y={2} picture={`ui/atlas/festival/${thing}`} />}
      </Sprite>
      <Label text={text} lines={2} width={560} />
      <RewardRow count={4} justify="center" />
      <Label name="txtTime" bold color="warm" width={560} />
      <Button name="btnReward" text="Claim" width={200} height={64} />
      {rules && <HelpButton left={12} top={12} />}
    </Window>
  )
}
interface SupplyProps extends Skin {
  title: string
  /** A text that says where the supply comes from. */
  text: string
  thing?: string
  /** Adds a help button. */
  rules?: boolean
}

interface PassProps extends WindowProps {
  /** The number of goods in each track, beginning with the free one. */
  tracks?: readonly number[]
  /** Shows the goods that can be exchanged for experience. */
  item?: boolean
  /** The number of milestones. */
  milestones?: number
  /** Adds a button that opens a guide. */
  guide?: boolean
  /** Levels are rounds of a game: there is neither experience nor a box after the last level. */
  rounds?: boolean
  /** The box after the last level is the last row of the list, with this height. Otherwise it is below the list. */
  boxRow?: number
  /** Position of a level's mark, as a share of the row's height. */
  point?: number
}

/** The milestones for the total experience of a pass. */
export function StepBoxes({ count }: { count: number }): Element {
  return (
    <Row name="milestones" width={616} height={116} gap={4} justify="between">
      {/* Its ends are behind the first and the last cell. */}
      <Bar name="reach" width={584} height={16} top={36} />
      {Array.from({ length: count }, (_, i) => (
        <Node name={`box${i}`} width={112} height={116}>
          <GoodsSlot size={84} top={0}>
            <Sprite name="received" size={44} y={14} picture="kit/token-44/go/tick" active={false} />
          </GoodsSlot>
          <RichText name="txtPoint" size="small" bold width={112} bottom={0} shrinks />
        </Node>
      ))}
    </Row>
  )
}

/** Filled by `EventPassView`. */
export function PassWindow({
  tracks = [1, 2],
  item,
  milestones = 0,
  rounds,
  guide,
  boxRow,
  point = 0.5,
  ...props
}: PassProps): Element {
  const hasTwoPaid = tracks.length > 2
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
      <TrackHeads tracks={tracks} press={rounds || hasTwoPaid} />
      <Well grow>
        <LadderList tracks={tracks} rowHeight={hasTwoPaid ? 110 : 120} point={point} />
      </Well>
      {boxRow ? (
        <Node name="boxRow" width={600} height={boxRow} top={0}>
          <BoxSheet width={600} height={boxRow - 12} />
        </Node>
      ) : (
        !rounds && <BoxSheet />
      )}
      {guide && <HelpButton left={4} top={-72} />}
    </EventWindow>
  )
}

interface PosterProps extends Skin {
  title: string
  /** A short description of the event. */
  text: string
  /** Pictures of the event, from the atlas `festival`. */
  things?: readonly string[]
  /** The number of goods that are shown instead of the dates. */
  gifts?: number
}

/** Filled by `EventPosterView`. */
export function PosterWindow({ title, text, land, look, things = [], gifts = 0 }: PosterProps): Element {
  return (
    <Window title={title} look={look} width={640} gap={16}>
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
    <Sheet name={name} width={172} height={268} radius={28} look="paper" y={94}>
      <Label name="txtTitle" size="small" color="soft" lines={2} width={156} top={14} />
      <GoodsSlot size={116} y={-8} />
      <Label name="txtName" size="small" bold lines={2} width={156} bottom={16} />
    </Sheet>
  )
}

interface EventPageProps extends Skin {
  title: string
  /** Adds a help button. */
  rules?: boolean
  children: Children
}

interface LandProps extends EventPageProps {
  /** The number of currencies in the upper corners. */
  coins?: number
}

/** The background until the scenery is loaded, and beside it on very wide screens. */
const behind = (look: Look, sign?: Look) => `kit/plain-8/${sign === "night" ? sign : look}`

/** A page with an event's scenery, a title, a close button and, with `rules`, a help button. */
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

/** An event's hub, filled by `EventHubView`. Its buttons are `Thing`s. */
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
  /** A picture of the atlas `festival`. */
  picture: string
  /** The position of its centre relative to the centre of the screen. */
  x: number
  y: number
  size?: number
  /** The width of its label. The default fits the English text. */
  width?: number
  /** The colour of its label. */
  sign?: Look
  children?: Children
}

/** A button on an event's hub: a picture above a label, with a red dot. */
export function Thing({
  name,
  text,
  picture,
  x,
  y,
  size = 168,
  width = Math.max(128, 48 + 14 * text.length),
  sign = "white",
  children,
}: ThingProps): Element {
  return (
    <Node name={name} width={Math.max(width, size)} height={size + 44} x={x} y={y} press={5}>
      <Sprite size={size} top={0} picture={`ui/atlas/festival/${picture}`} />
      <Sprite width={width} height={50} bottom={0} picture={sheetOf(sign, 20)}>
        <Label text={text} on={sign} bold width={width - 28} y={3} />
      </Sprite>
      {children}
      <Node name="dot" width={2} height={2} x={width / 2 - 6} bottom={40} />
    </Node>
  )
}

interface RankPageProps {
  title: string
  look?: Look
  realms?: boolean
  /** "still": a tap beside the board doesn't close it. */
  mask?: "still"
  /** More children of the places on the podium. */
  onPodium?: Children
}

/** The ranking of an event and its prizes, filled by `EventRankView`. */
export function RankPage(props: RankPageProps): Element {
  return (
    <RankBoard {...props}>
      <HelpButton left={20} top={20} />
      <Row name="tabs" width={340} height={84} left={14} top={88} gap={4}>
        <Tab name="tab0" text="Ranking" width={168} />
        <Tab name="tab1" text="Rewards" width={168} />
      </Row>
      <Countdown width={306} look="paper" right={14} top={110} />
      <List name="prizes" row={<PrizeLine height={92} ranked />} width={652} height={316} top={626} active={false} />
    </RankBoard>
  )
}

/** The chances of prizes, filled by `EventRatesView`. */
export function RatesWindow({ title, look, panel, height = 960 }: RatesProps): Element {
  const heading = { size: "name", color: "warm", align: "left", left: 20, width: 400, y: 3 } as const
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
      <Label name="txtShare" bold align="right" right={20} width={140} y={3} />
    </Sheet>
  )
  return (
    <Window
      title={title}
      look={look}
      height={height}
      container={panel ? "tiers" : undefined}
      beside={panel && <RatesPanel />}
    >
      <Well grow>
        <List name="scroll" row={row} gap={8} />
      </Well>
    </Window>
  )
}

interface RatesProps {
  height?: number
  look?: Look
  title: string
  /** Adds a panel without tiers that points at a button, see `PoolRatesView`. The window's nodes are in `tiers`. */
  panel?: boolean
}

function RatesPanel(): Element {
  const row = (
    <Node name="rate" width={400} height={40}>
      <Label name="txtName" align="left" left={8} width={290} />
      <Label name="txtShare" bold align="right" right={8} width={100} />
    </Node>
  )
  return (
    <Sheet name="panel" width={440} height={640} look="white" pad={0} solid>
      <Node name="arrow" width={36} height={36} x={0} y={0}>
        <Sprite size={30} angle={45} picture="kit/tilted-4/white" />
      </Node>
      <List name="scroll" width={416} height={600} top={20} row={row} gap={0} pad={0} />
    </Sheet>
  )
}

/** A reward for doing something a number of times, filled by `StepReward`. */
export function StepCell(): Element {
  return (
    <Node name="step" width={104} height={124}>
      <Node name="canGet" width={92} height={92} top={0} active={false} />
      <GoodsSlot size={84} top={4}>
        <Sprite name="received" size={44} y={14} picture="kit/token-44/go/tick" active={false} />
      </GoodsSlot>
      <RichText name="txtPoint" size="small" bold width={104} bottom={2} shrinks />
    </Node>
  )
}

interface WheelProps extends Skin {
  title: string
  slots?: number
  /** A draw pool: fifteen places around a stage for the grand prize. */
  pool?: boolean
  /** Prizes are guaranteed after a number of draws: shows the remaining draws, and marks the grand prize. */
  sure?: boolean
  /** The buttons to other screens, by the node names of `EventWheelView`. */
  ways: readonly { name: "store" | "packs" | "rates" | "tasks" | "choose"; glyph?: string; text: string }[]
  /** Drawn above the ring. */
  children?: Children
}

/** The buttons beside the wheels of festivals. */
export const usualWays: WheelProps["ways"] = [
  { name: "store", glyph: "shop", text: "Shop" },
  { name: "rates", glyph: "dice-six-faces-five", text: "Chances" },
  { name: "packs", glyph: "present", text: "Gifts" },
]

/** The buttons beside draw pools. */
export const poolWays: WheelProps["ways"] = [
  ...usualWays,
  { name: "tasks", glyph: "scroll-unfurled", text: "Tasks" },
  { name: "choose", text: "Choose" },
]

/** A ring of prizes in an event's scenery, filled by `EventWheelView`. */
export function WheelPage({ title, land, look, sign, slots = 12, pool, sure, ways, children }: WheelProps): Element {
  const draw = (name: string, text: string, paper: Look, x: number) => (
    <Node name={name} width={280} height={168} x={x} bottom={34} press={5}>
      <Sheet width={280} height={112} look={paper} radius={32} bottom={0} />
      <Label text={text} size="name" on={paper} width={260} bottom={64} />
      <Price name="price" width={140} bottom={16} />
      <Sheet name="bonus" row live width={120} height={46} radius={19} gap={8} pad={[0, 12]} top={0}>
        <Sprite name="imgIcon" size={34} />
        <Label name="txtPrice" hug bold />
      </Sheet>
      <Badge right={-6} top={36} />
    </Node>
  )
  const winner = (
    <Node name="winner" width={640} height={40}>
      <Label name="txtWinner" size="small" on="ink" width={640} />
    </Node>
  )
  return (
    <EventPage title={title} land={land} look={look} sign={sign}>
      <Purse name="coin0" width={176} plus={false} still={pool} left={16} top={104} />
      <Countdown width={360} top={104} right={16} />
      <List name="winners" width={640} height={40} top={156} pad={0} gap={0} row={winner} />
      {pool ? (
        <PrizeRing count={15} radius={230} slot={74} first={100} look={look} y={130} />
      ) : (
        <PrizeRing count={slots} look={look} grand={sure} y={130} />
      )}
      {pool && <Sprite size={400} y={130} picture="kit/rays-400/gold" opacity={0.7} />}
      {pool && <Node name="stage" width={10} height={10} y={52} />}
      <GoodsSlot name="best" {...(sure ? { size: 148, y: 146 } : { size: 160, y: 136 })} />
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
        >
          {!glyph && <Sprite name="imgIcon" size={52} />}
        </Token>
      ))}
      <Sprite name="sure" width={460} height={44} bottom={414} picture={plainOf("ink", 22)} opacity={0.78}>
        <Label name="txtSure" bold color="white" width={436} />
      </Sprite>
      {(pool || sure) && (
        <Node name="grand" width={240} height={64} y={pool ? 284 : 48} press>
          <Sprite width={240} height={36} picture={plainOf("ink", 18)} opacity={0.78} />
          <RichText name="txtGrand" size="small" bold color="white" left={12} width={186} top={18} shrinks />
          <Icon glyph="help" size={24} color="white" right={10} />
        </Node>
      )}
      {sure && (
        <Sprite name="total" width={212} height={30} y={13} picture={plainOf("ink", 15)} opacity={0.78}>
          <RichText name="txtTotal" size="small" bold color="white" width={196} top={2} shrinks />
        </Sprite>
      )}
      <Sheet width={688} height={192} look="paper" radius={32} bottom={214} />
      <List name="scroll" width={660} height={140} bottom={260} row={<StepCell />} horizontal gap={4} />
      <Check text="Without the spin" width={320} x={-160} bottom={214} />
      <Row name="made" live gap={8} width={300} height={40} x={170} bottom={228} justify="end">
        <Label text="Draws so far:" size="small" width={220} hug />
        <Label name="txtCount" size="small" bold color="warm" width={72} hug />
      </Row>
      {draw("draw1", "Draw once", "go", -160)}
      {draw("draw10", "Draw ten times", "gold", 160)}
      <Node name="skip" live inset={0} press={0} active={false}>
        <Sprite width={460} height={44} bottom={414} picture={plainOf("ink", 22)}>
          <Label text="Tap to skip" bold color="white" width={436} />
        </Sprite>
      </Node>
    </EventPage>
  )
}

/** The positions of the buttons around the ring. */
const corners = {
  store: { x: -296, y: 400 },
  tasks: { x: 296, y: 400 },
  rates: { x: -296, y: -126 },
  packs: { x: 296, y: -126 },
  choose: { x: 0, y: 10 },
}

/** The goods of which the player chooses the grand prize, filled by `EventChoiceView`. */
export function ChoiceWindow({ title, look }: { title: string; look: Look }): Element {
  return (
    <Window title={title} look={look} width={660} height={460}>
      <Row name="options" width={612} height={236} gap={12}>
        {[1, 2, 3].map(i => (
          <Sheet name={`option${i}`} width={192} height={236} look="paper" press>
            <GoodsSlot size={128} top={16} still />
            <Label name="txtOption" bold lines={2} width={176} bottom={22} />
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
  /** The description of the reward. Leave it out if the view sets it. */
  text?: string
  height: number
  bottom: number
}

/** The reward of an event's game, with the button that claims it. */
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
