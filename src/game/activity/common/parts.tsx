import {
  Badge,
  Bar,
  Button,
  type Children,
  CloseButton,
  Countdown,
  type Element,
  GoodsSlot,
  HelpButton,
  Label,
  List,
  type Look,
  Node,
  Page,
  ResourceStrip,
  Row,
  Sprite,
  sheetOf,
  TaskRow,
  Title,
  Well,
  Window,
} from "../../../ui/kit"
import { Purse } from "../../shared/blocks"
import { BoxSheet, LadderList, TrackHeads } from "../../shared/ladder/parts"
import { PackList } from "../../shared/packs/parts"
import { ShelfList } from "../../shared/store/parts"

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
        <Sprite width={632} height={128} picture={`ui/atlas/festival/banner_${land}`} />
        {thing && <Sprite size={116} left={20} y={2} picture={`ui/atlas/festival/${thing}`} />}
        <Countdown width={380} right={12} bottom={12} />
      </Node>
      {children}
    </Window>
  )
}

/** What `eventTasks` fills. */
export function TaskWindow(props: WindowProps): Element {
  return (
    <EventWindow {...props}>
      <Well grow>
        <List name="scroll" row={<TaskRow />} />
      </Well>
    </EventWindow>
  )
}

/** What `eventStore` fills. */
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

/** What `eventPacks` fills. */
export function PackWindow(props: WindowProps): Element {
  return (
    <EventWindow {...props}>
      <Well grow>
        <PackList />
      </Well>
    </EventWindow>
  )
}

interface PassProps extends WindowProps {
  /** How many goods each track has room for, the free one first. */
  tracks?: readonly number[]
  /** Has the purse of the goods that bring experience. */
  item?: boolean
  /** Has places for what all the experience earns. */
  milestones?: number
}

/** What `eventPass` fills. */
export function PassWindow({ tracks = [1, 2], item, milestones = 0, ...props }: PassProps): Element {
  return (
    <EventWindow height={1200} {...props}>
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
      {milestones > 0 && (
        <Row name="milestones" width={616} height={116} gap={4} justify="between">
          {Array.from({ length: milestones }, (_, i) => (
            <Node name={`box${i}`} width={112} height={116}>
              <Sprite name="canGet" size={92} top={-4} picture="kit/ring-18/go" active={false} />
              <GoodsSlot size={84} top={0}>
                <Sprite name="received" size={48} picture="kit/token-48/go/tick" active={false} />
              </GoodsSlot>
              <Label name="txtPoint" size="small" bold color="warm" width={116} bottom={0} />
            </Node>
          ))}
        </Row>
      )}
      <TrackHeads tracks={tracks} />
      <Well grow>
        <LadderList tracks={tracks} width={616} />
      </Well>
      <BoxSheet />
    </EventWindow>
  )
}

interface PosterProps extends Skin {
  title: string
  /** What there is to do. */
  text: string
  /** What the event is known by. */
  things: readonly string[]
}

/** What `eventPoster` fills. */
export function PosterWindow({ title, text, land, look, things }: PosterProps): Element {
  return (
    <Window title={title} look={look} width={640} gap={16} close={false}>
      <Sprite width={592} height={420} picture={`ui/atlas/festival/poster_${land}`}>
        <Row width={560} height={200} bottom={16} justify="between">
          {things.map(thing => (
            <Sprite size={176} picture={`ui/atlas/festival/${thing}`} />
          ))}
        </Row>
      </Sprite>
      <Label text={text} lines={2} width={560} />
      <Label name="txtDate" size="name" color="warm" width={560} />
      <Button name="btnGo" text="Have a look" look="gold" width={260} />
    </Window>
  )
}

interface LandProps extends Skin {
  title: string
  /** Whether the rules can be read. */
  rules?: boolean
  /** How many currencies stand at its upper corners. */
  coins?: number
  children: Children
}

/** An event's hub, as `eventHub` fills it: its land, and the things in it as `Thing`s. */
export function EventLand({ title, land, look, rules, coins = 2, children }: LandProps): Element {
  return (
    <Page background={`scenery/${land}/page`}>
      {children}
      <Title text={title} look={look} top={20} />
      <Countdown width={400} top={172} />
      {coins > 0 && <Purse name="coin0" width={176} left={24} top={104} />}
      {coins > 1 && <Purse name="coin1" width={176} right={24} top={104} />}
      {rules && <HelpButton left={16} top={20} />}
      <CloseButton right={12} top={16} />
    </Page>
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
}

/** A thing in an event's land that opens more: its picture over its name, with a place for its dot. */
export function Thing({ name, text, picture, x, y, size = 168, sign = "white" }: ThingProps): Element {
  const width = Math.max(112, 48 + 14 * text.length)
  return (
    <Node name={name} width={Math.max(width, size)} height={size + 44} x={x} y={y} press={5}>
      <Sprite size={size} top={0} picture={`ui/atlas/festival/${picture}`} />
      <Sprite width={width} height={50} bottom={0} picture={sheetOf(sign, 20)}>
        <Label text={text} on={sign} bold width={width - 20} y={3} />
      </Sprite>
      <Node name="dot" width={2} height={2} x={width / 2 - 6} bottom={40} />
    </Node>
  )
}
