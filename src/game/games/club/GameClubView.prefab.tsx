/*
 * Lays out the club's window: two titles in one place, five page tabs, four reward tabs, and a
 * stack of pages that lie on top of each other. Only the first title and the first banner start
 * active; GameClubView switches them later. It finds nodes by paths such as pages/banner2 or
 * pages/checkIn/3, so the names and numbers here must match the ones it builds.
 */
import {
  Badge,
  Button,
  GoodsSlot,
  Icon,
  Label,
  List,
  Node,
  Plain,
  RewardRow,
  Sheet,
  Skeleton,
  Sprite,
  SubTab,
  Tab,
  Title,
  Window,
} from "../../../ui/kit"

const page = { width: 620, height: 640 }
/** The height of the row of reward tabs and the gap below it. */
const SUBS = 88
/**
 * The cells are named 1 to 6, and GameClubView looks one up for each Forum_checkin row by its id,
 * so a row with a higher id would have no cell.
 */
const DAYS = 6

/** The default picture of each page, shown until the publisher's banner has loaded. */
const defaults = [
  { scenery: "meadow", figure: "beast_hare", text: "Welcome! Something waits behind each tab." },
  { scenery: "forest", figure: "fox", text: "All quiet: no news today." },
  { scenery: "sakura", figure: "beast_frog", text: "Tips of other players will hang here." },
  { scenery: "beach", figure: "beast_crab", text: "Pictures of other players will hang here." },
  { scenery: "autumn", figure: "beast_mole", text: "No contest is on just now." },
]

/**
 * Builds one page from a default picture, with the sprite named banner on top to cover it once the
 * remote picture has loaded. For index 0 the spread adds nothing. The others become 640 + 88 = 728
 * high and move up by 44, which keeps their lower edge at 44 - 364 = -320, the same as that of the
 * first page.
 */
const banner = ({ scenery, figure, text }: (typeof defaults)[number], i: number) => (
  <Sprite
    name={`banner${i + 1}`}
    {...page}
    // Pages without reward tabs begin higher.
    {...(i && { height: page.height + SUBS, y: SUBS / 2 })}
    active={i === 0}
    picture="kit/plain-24/inset"
    components={[{ type: "Mask", shape: "picture" }]}
  >
    <Sprite width={720} height={1200} x={-50} y={-20} picture={`scenery/${scenery}/page`} />
    <Skeleton skeleton={`figure/beast/${figure}`} defaultAnimation="idle" scale={2} y={-170} />
    <Plain look="paper" radius={28} width={560} height={72} y={-272}>
      <Label text={text} bold width={530} />
    </Plain>
    <Sprite name="banner" {...page} />
  </Sprite>
)

/**
 * Row of the task list, filled by ClubTaskRow. It has two reward slots, and the row's code passes
 * at most two rewards.
 */
const task = (
  <Sheet name="task" row height={116} pad={[8, 16]} gap={12}>
    <Label name="txtDesc" bold align="left" lines={2} />
    <RewardRow count={2} size={76} gap={8} />
    <Button name="btnGet" small width={130} />
  </Sheet>
)

/**
 * The offsets center each row of tabs: five at (i - 2) * 126 run from -252 to 252, and four at (i
 * - 1.5) * 158 from -237 to 237. Check-in cells stand three to a row, so index 4 gets x = 0 and y
 * = -140. The empty node named club only marks the place of the platform's own button.
 */
export default (
  <Window pad={[16, 16, 24, 16]} height={1054}>
    <Node name="titles" width={432} height={72}>
      {["Game club", "News"].map((text, i) => (
        <Node name={`${i + 1}`} width={432} height={72} active={i === 0}>
          <Title text={text} />
        </Node>
      ))}
    </Node>
    <Node name="tabs" width={632} height={84}>
      {["Rewards", "News", "Tips", "Pictures", "Contests"].map((text, i) => (
        <Tab name={`${i + 1}`} text={text} width={122} x={(i - 2) * 126} />
      ))}
    </Node>
    <Node name="subs" width={632} height={72}>
      {["Welcome", "First visit", "Check-in", "Tasks"].map((text, i) => (
        <SubTab name={`${i + 1}`} text={text} width={148} x={(i - 1.5) * 158} />
      ))}
    </Node>
    <Node name="pages" {...page}>
      {defaults.map(banner)}
      <Sprite name="join" {...page} picture="kit/plain-24/inset" active={false}>
        <Icon glyph="three-friends" size={180} color="violet" y={180} />
        <Label text="Join the club, and this is yours." size="name" width={560} y={40} />
        <RewardRow count={2} size={112} y={-70} />
        <Button name="btnGet" y={-210} />
      </Sprite>
      <Sprite name="checkIn" {...page} picture="kit/plain-24/inset" active={false}>
        <Label text="Days in the club" align="left" size="name" width={300} x={-110} y={270} />
        <Label name="txtDays" size="title" width={100} x={220} y={270} />
        {Array.from({ length: DAYS }, (_, i) => (
          <Sprite
            name={`${i + 1}`}
            width={190}
            height={230}
            x={((i % 3) - 1) * 200}
            y={i < 3 ? 110 : -140}
            picture="kit/sheet-24/white"
            press={5}
          >
            <Sprite name="light" width={190} height={230} picture="kit/ring-24/gold" active={false} />
            <Label name="txtDay" bold width={170} top={14} />
            <GoodsSlot name="item" size={112} y={-14} still />
            <Sprite name="done" size={64} y={-14} picture="kit/token-64/go/tick" active={false} />
            <Badge active={false} right={-6} top={-6} />
          </Sprite>
        ))}
      </Sprite>
      <Node name="tasks" {...page} active={false}>
        <List name="scroll" row={task} {...page} />
      </Node>
    </Node>
    <Node name="club" width={232} height={73} />
  </Window>
)
