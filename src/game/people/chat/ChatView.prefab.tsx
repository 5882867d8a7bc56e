/*
 * Builds the node tree of the chat window from constant elements, from single rows up to `Window`,
 * which the page exports. ChatView finds nodes by paths such as `container/content/friendView`, so
 * a renamed or moved node must be changed there too. The three content pages share one area, and
 * ChatView activates one at a time. TABS and LINE reserve the bars at the top and bottom; the
 * content takes the height between them.
 */
import {
  Badge,
  Button,
  Edit,
  type Element,
  Empty,
  Head,
  Icon,
  Label,
  List,
  Node,
  Page,
  Plain,
  Row,
  Sheet,
  Sprite,
  Tab,
  Token,
} from "../../../ui/kit"
import { textCards } from "./cards/textPapers"
import { DicePanel, QuizPanel } from "./content/guildGames"
import { MessageRow } from "./content/messageRow"

/** Height of the tab bar. */
const TABS = 84
/** Height of the input bar. */
const LINE = 108
/** Width of a tab. */
const TAB = 112
/** Extends the background to the screen edges on tablets. */
const beyond = 200

// One of three pages is shown: messages, private conversations or friends.

const ContentPane = (
  <Node name="chatContentView" live inset={0}>
    <List name="ScrollView" row={MessageRow} gap={8} pad={[8, 0]} left={10} right={10} top={4} bottom={4} />
    <Empty name="empty" text="Nobody has said a word yet" glyph="conversation" />
    <QuizPanel top={8} />
    <DicePanel />
    <Label name="privateTitle" size="name" width={420} height={56} top={8}>
      <Token name="goToChatBtn" glyph="left" look="quiet" size={64} left={-120} />
    </Label>
    <Node name="arrowBtn" width={96} height={48} top={-32} press>
      <Plain width={72} height={30} radius={15} look="edge" />
      <Icon glyph="up" size={24} color="white" />
    </Node>
    <Token name="guildHelp" glyph="shaking-hands" look="go" size={72} right={12} bottom={16} badge press />
    <Button name="noReadBtn" look="sky" small width={260} bottom={16} active={false} />
    <Node name="ShareItemPool" width={0} height={0} active={false} />
    <Node name="preShareCalcHeightItem" width={0} height={0} active={false}>
      {Object.entries(textCards).map(([name, Card]) => (
        <Card name={name} />
      ))}
    </Node>
  </Node>
)

/** Pages without an input bar extend to the lower edge. */
const lists = {
  live: true,
  left: 0,
  right: 0,
  top: 0,
  bottom: 16 - LINE,
  components: [{ type: "Sprite" as const, picture: "kit/well-24/inset" }],
}

/**
 * Some nodes share a place and are alternatives: `bg` and `gmBg`, the head and the `gmIcon`
 * sprite, `content` and `face`. The top line has no slack: `noRead` ends at 384 + 110 = 494,
 * exactly where `time` starts, 664 - 20 - 150 = 494.
 */
const TalkRow = (
  <Node name="itemTalk" width={664} height={112} press>
    <Sheet name="bg" width={664} height={112} pad={0} />
    <Sheet name="gmBg" look="paper" width={664} height={112} pad={0} />
    <Head size={80} left={16} top={8} />
    <Sprite name="gmIcon" size={80} left={16} top={8} picture="kit/token-80/coral/help" />
    <Sprite name="lineState" size={22} left={80} top={70} picture="kit/dot-16/go" />
    <Label name="name" size="name" align="left" width={260} left={116} top={16}>
      <Icon name="gmIcon" glyph="crown" size={28} color="gold" right={0} />
    </Label>
    <Label name="noRead" bold color="bad" align="left" width={110} left={384} top={18} />
    <Label name="time" size="small" color="soft" align="right" width={150} right={20} top={20} />
    <Label name="content" color="soft" align="left" left={116} right={24} top={56} />
    <Sprite name="face" size={44} left={116} top={54} />
  </Node>
)

/**
 * `normaltem` and `gmItem` cover the same area, so a row should show just one of them. `lineState`
 * and `chatBtn` lie outside both and stay in either case. Both bodies contain a `name`, so look it
 * up through its parent.
 */
const FriendRow = (
  <Sheet name="itemFriend" width={664} height={112} pad={0}>
    <Node name="normaltem" width={480} height={104} left={0} top={0}>
      <Head size={80} left={16} top={8} />
      <Label name="name" size="name" align="left" left={116} width={360} top={12} />
      <Label name="battle" size="small" color="soft" align="left" left={116} width={200} top={52} />
      <Label name="time" size="small" color="soft" align="left" left={320} width={160} top={52} />
    </Node>
    <Node name="gmItem" width={480} height={104} left={0} top={0}>
      <Sprite name="gmIcon" size={80} left={16} top={8} picture="kit/token-80/coral/help" />
      <Label name="name" size="name" align="left" left={116} width={360} />
    </Node>
    <Sprite name="lineState" size={22} left={80} top={70} picture="kit/dot-16/go" />
    <Button name="chatBtn" icon="conversation" look="sky" square right={20} top={12} />
  </Sheet>
)

/**
 * The `bottom` from `lists` is 16 - 108 = -92, so the page covers the input bar's place and ends
 * 16 above the window's lower edge. This works because ChatView hides the input bar whenever it
 * shows a list page.
 */
const TalksPane = (
  <Node name="privateChatView" {...lists}>
    <List name="ScrollView" row={TalkRow} left={10} right={10} top={4} bottom={96} />
    <Empty name="empty" text="Nobody has written to you yet" glyph="conversation" active={false} />
    <Button name="friendBtn" icon="three-friends" look="sky" square bottom={12} />
  </Node>
)

/**
 * Takes its frame from `lists`, as TalksPane does, so the two lie exactly on top of each other and
 * must not be active together.
 */
const FriendsPane = (
  <Node name="friendView" {...lists}>
    <List name="ScrollView" row={FriendRow} left={10} right={10} top={4} bottom={96} />
    <Empty name="empty" text="No friends yet" glyph="three-friends" />
    <Button name="priviateChatBtn" icon="conversation" look="sky" square bottom={12} />
  </Node>
)

/**
 * Has the size of `recordPanel`, so the two states in it cover each other and one has to be
 * hidden. A `sign` of `sky/microphone` gives the picture `kit/token-104/sky/microphone`.
 */
const RecordState = ({ sign, text }: { sign: string; text: string }) => (
  <Node width={440} height={190}>
    <Sprite size={104} top={20} picture={`kit/token-104/${sign}`} />
    <Label text={text} bold color="white" width={410} bottom={16} />
  </Node>
)

/**
 * The outer `input` holds two bars of equal size, `newsInputGo` and an inner `input`, so that name
 * occurs at two depths. `speedBtn` covers the text field's place and runs to 92 + 412 = 504, just
 * short of `sendBtn` at 720 - 14 - 196 = 510. The lower edge of `recordPanel` is 330 - 190 = 140
 * above the bar.
 */
const InputBar = (
  <Node name="input" width={720} height={LINE} bottom={0}>
    <Node name="newsInputGo" width={720} height={LINE} active={false}>
      <Label text="News of the realm appears here" color="soft" width={640} />
    </Node>
    <Node name="input" width={720} height={LINE}>
      <Token name="changeBtn" look="sky" size={68} left={14}>
        <Icon name="speed" glyph="microphone" size={42} y={2} />
        <Icon name="input" glyph="keyboard" size={42} y={2} />
      </Token>
      <Edit name="inputField" width={330} max={100} left={92} />
      <Button name="speedBtn" text="Hold to talk" look="sky" width={412} left={92} active={false} />
      <Plain name="noInput" width={330} height={64} left={92} radius={20} press={0}>
        <Label name="txtTip" size="small" color="soft" lines={2} width={300} />
      </Plain>
      <Token name="faceBtn" look="gold" size={68} x={102}>
        <Sprite size={58} y={2} picture="ui/atlas/icon_chat/1_1" />
      </Token>
      <Button name="sendBtn" text="Send" width={196} right={14} />
      <Node name="answer" width={330} height={24} left={92} top={-2} active={false}>
        <Label text="Answer the guild's quiz here" size="small" bold color="warm" width={330} />
      </Node>
      <Sprite name="recordPanel" width={440} height={190} top={-330} picture="kit/plain-32/ink" active={false}>
        <RecordState name="open" sign="sky/microphone" text="Release to send, slide away to cancel" />
        <RecordState name="cancel" sign="danger/trash-can" text="Release to cancel" />
      </Sprite>
    </Node>
  </Node>
)

/**
 * The cell is 20 larger than its picture. Size 60 gives cells of 80, and eight of them take 640 of
 * the list's 660, which leaves hardly any room for gaps.
 */
const Face = ({ size }: { size: number }) => (
  <Node name="itemFace" width={size + 20} height={size + 20} press>
    <Sprite name="icon" size={size} />
  </Node>
)

/**
 * The number 1 gives the node `face1` and the picture `lt_ICON_biaoqing01`. The zero is fixed
 * text, so the pattern suits numbers with one digit.
 */
const FaceTab = ({ number }: { number: number }) => (
  <Node name={`face${number}`} width={88} height={64} press>
    <Plain name="selected" width={80} height={60} radius={20} look="inset" />
    <Sprite name="line" width={3} height={36} right={0} picture="kit/plain-1/edge" />
    <Sprite name="icon" size={44} picture={`ui/atlas/chat/lt_ICON_biaoqing0${number}`} />
  </Node>
)

/**
 * Overlaps the input bar by 4. Its top, at 104 + 344 = 448, stays below the tab bar even in the
 * short window, where that bar begins at 551 - 84 = 467. Both lists end at 8 + 252 = 260, where
 * the tab row starts.
 */
const FacePanel = (
  <Node name="facePanel" width={720} height={344} bottom={LINE - 4} active={false}>
    <Sheet name="paper" look="white" radius={32} width={700} height={344} solid />
    <List name="ScrollViewBig" row={<Face size={120} />} columns={4} width={660} height={252} top={8} />
    <List name="ScrollView" row={<Face size={60} />} columns={8} gap={0} width={660} height={252} top={8} />
    <Row name="tabContent" live gap={8} justify="start" width={200} height={64} left={32} bottom={20}>
      <FaceTab number={1} />
      <FaceTab number={2} />
    </Row>
    <Token name="mask" glyph="down" look="quiet" size={64} right={32} bottom={20} />
  </Node>
)

/**
 * The order of the children matters, since later ones lie on top: `facePanelMask` must come before
 * the face panel, or it would take the panel's presses. ChatView sets the height to 551 or 965,
 * and `content`, tied to both edges, becomes 351 or 765 high. The tab list's 468 hold four tabs
 * and three gaps, 460 in all.
 */
const Window: Element = (
  <Node name="container" live width={720} height={965} bottom={0}>
    <Node name="tab" width={720} height={TABS} top={0}>
      <List
        name="scrollTab"
        row={
          <Tab width={TAB}>
            <Badge active={false} right={-2} top={4} />
          </Tab>
        }
        horizontal
        gap={4}
        pad={0}
        width={4 * TAB + 20}
        height={TABS}
        left={24}
      />
      <Sprite name="redBagBtn" size={60} right={164} top={12} picture="ui/atlas/red_bag/list" press />
      <Token name="autoPlay" glyph="sound-on" look="sky" size={60} right={96} top={12} />
    </Node>
    <Sprite
      name="paper"
      left={-beyond}
      right={-beyond}
      top={TABS - 10}
      bottom={-40}
      picture="kit/sheet-32/paper"
      solid
    />
    <Node
      name="content"
      live
      left={12}
      right={12}
      top={TABS + 8}
      bottom={LINE}
      components={[{ type: "Sprite", picture: "kit/well-24/inset" }]}
    >
      {ContentPane}
      {TalksPane}
      {FriendsPane}
    </Node>
    {InputBar}
    <Node name="facePanelMask" inset={0} active={false} press={0} />
    {FacePanel}
    <Token name="closeBtn" glyph="x" look="danger" size={72} right={10} top={4} />
  </Node>
)

/**
 * ChatView sets the distance from the screen's edge on the page's root, so `container` keeps its
 * own `bottom` of 0.
 */
export default <Page background="">{Window}</Page>
