/*
 * Lays out the four pages of the moments window on top of each other: `main`, `other`, `message`
 * and `attention`. Only `main` starts active; `CircleOfFriendsView` makes a subview of each page
 * and switches between them. The subviews find their nodes by path, such as "card/btnFans", so
 * names and nesting here must match the code. Helpers build the parts that several pages share.
 */
import {
  Button,
  CloseButton,
  Edit,
  type Element,
  Empty,
  Icon,
  Label,
  List,
  Node,
  Page,
  Sprite,
  SubTab,
  Tab,
  Token,
} from "../../../ui/kit"
import { Author, Card, more, Post, stack, WIDTH } from "./parts"

/**
 * Leaves 20 free on both sides of a centred child.
 */
const inner = WIDTH - 40

/**
 * The name is the last part of a path such as "bottom/0", below the prefix that the code gives to
 * `TabRow`.
 */
const tab = (name: string, text: string, width: number, x: number) => (
  <Tab name={name} text={text} width={width} x={x} />
)

/**
 * The height is what remains of 1280 between the two margins. On the main page, 284 and 112 leave
 * 884.
 */
const list = (row: Element, top: number, bottom: number) => (
  <List
    name="scroll"
    row={row}
    gap={12}
    pad={[8, 16]}
    top={top}
    bottom={bottom}
    width={720}
    height={1280 - top - bottom}
  />
)
/**
 * The main page and the page of another player set the text at run time through
 * "nodeEmpty/txtEmpty".
 */
const empty = <Empty text="" glyph="paper-plane" y={-60} />

/**
 * For titles that don't change. The attention page has its own ribbon, with a named label.
 */
const title = (text: string) => (
  <Sprite width={400} height={72} top={20} picture="kit/ribbon/coral">
    <Label text={text} size="title" on="coral" width={290} y={7} />
  </Sprite>
)

/**
 * The red heart `on` lies exactly over the grey one and starts hidden. `EntryRow` shows it when
 * the player likes the comment.
 */
const comment = (
  <Node name="comment" width={WIDTH} height={200} components={stack("kit/plain-24/inset")}>
    <Author>{more}</Author>
    <Label name="txtText" align="left" width={inner} lineHeight={30} wrap />
    <Node name="bar" width={inner} height={64}>
      <Node name="btnLike" width={120} height={64} left={0} press>
        <Icon glyph="hearts" size={32} color="edge" left={8} />
        <Icon name="on" glyph="hearts" size={32} color="danger" left={8} active={false} />
        <Label name="txtNum" bold color="soft" align="left" left={50} width={64} />
      </Node>
      <Sprite name="btnTranslate" size={56} right={0} picture="kit/token-56/sky/earth-africa-europe" press={4} />
    </Node>
  </Node>
)

/**
 * Contains both a post and a comment, of which `EntryRow` activates one. The layout fits the
 * height to its children, so 300 is just a starting value.
 */
const entry = (
  <Node
    name="entry"
    width={WIDTH}
    height={300}
    components={[{ type: "Layout", kind: "vertical", resizeMode: "container", align: "center" }]}
  >
    <Post latest={false} />
    {comment}
  </Node>
)

const person = (
  <Sprite name="person" width={WIDTH} height={112} picture="kit/sheet-24/white">
    <Author timeless>
      <Button name="btnFollow" look="coral" small width={170} right={0} />
    </Author>
  </Sprite>
)

/**
 * On the main page, `square` and the card share the place at top 104, because `SelectBottomTab`
 * shows one and hides the other. `square` ends at 104 + 172 = 276, 8 above the list. The bottom
 * bar reaches up to 12 + 92 = 104, again 8 short of the list's margin of 112. The two bottom tabs
 * sit left of the centre: the right one ends at 74 + 135 = 209, and `btnAdd` begins at 284 - 44 =
 * 240.
 */
export default (
  <Page background="kit/plain-8/paper">
    <Node name="main" width={720} height={1280} inset={0} live>
      {title("Moments")}
      <Node name="square" width={720} height={172} top={104}>
        <Node name="tabs" width={700} height={84} top={0}>
          {tab("0", "Popular", 170, -261)}
          {tab("1", "Nearby", 170, -87)}
          {tab("2", "The realm", 170, 87)}
          {tab("3", "Following", 170, 261)}
        </Node>
        <Node name="subs" width={700} height={84} top={88}>
          <SubTab name="1" text="Picked" x={-108} />
          <SubTab name="2" text="Newest" x={108} />
        </Node>
      </Node>
      <Button name="btnBlock" look="quiet" small width={140} left={12} top={24} active={false} />
      <Card top={104} active={false} />
      {list(<Post />, 284, 112)}
      {empty}
      <Node name="bottom" width={720} height={92} bottom={12}>
        {tab("0", "Everybody", 270, -204)}
        {tab("1", "My own", 270, 74)}
      </Node>
      <Token name="btnAdd" glyph="quill-ink" look="go" size={88} x={284} bottom={16} />
      <CloseButton right={16} top={20} />
    </Node>
    <Node name="other" width={720} height={1280} inset={0} live active={false}>
      {title("Moments")}
      <Card top={104} />
      <Label name="txtTie" bold color="warm" align="left" left={32} width={320} top={300} />
      <Button name="btnBlock" look="quiet" small width={150} right={196} top={286} />
      <Button name="btnFollow" look="coral" small width={160} right={20} top={286} />
      {list(<Post />, 362, 8)}
      {empty}
      <CloseButton right={16} top={20} />
    </Node>
    <Node name="message" width={720} height={1280} inset={0} live active={false}>
      {title("Moment")}
      {list(entry, 104, 100)}
      <Token name="btnReport" glyph="flying-flag" look="quiet" size={64} left={20} top={24} />
      <Node name="write" width={720} height={88} bottom={4}>
        <Edit name="EditBox" width={520} height={68} left={16} max={50} />
        <Button name="btnSend" text="Send" small width={150} right={16} />
      </Node>
      <CloseButton right={16} top={20} />
    </Node>
    <Node name="attention" width={720} height={1280} inset={0} live active={false}>
      <Sprite width={400} height={72} top={20} picture="kit/ribbon/coral" />
      <Label name="txtTitle" size="title" on="coral" width={290} top={26} />
      <Label name="txtOwner" size="small" color="soft" width={520} top={100} />
      {list(person, 132, 8)}
      {empty}
      <CloseButton right={16} top={20} />
    </Node>
  </Page>
)
