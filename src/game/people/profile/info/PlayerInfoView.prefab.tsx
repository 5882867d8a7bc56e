/*
 * Lays out the profile window: a row of tabs and four pages stacked in the same box.
 * PlayerInfoView makes one page visible at a time, finding it by the name given here. Small
 * building blocks shape the repeated parts: Page for the common size, Fact for an entry that can
 * be changed, and switches for a row with a setting. Texts and pictures left out here, such as the
 * label of btnDelete, are filled in by code.
 */
import {
  Button,
  type Children,
  Head,
  Icon,
  Label,
  List,
  ModelHolder,
  NationFlag,
  Node,
  Row,
  Sheet,
  Sprite,
  SubTab,
  Switch,
  Tab,
  TitleBadge,
  Token,
  Well,
  Window,
} from "../../../../ui/kit"
import { LookSlot } from "../../../shared/blocks"

/**
 * The size of a page, shared by the box that holds the pages.
 */
const [wide, high] = [652, 1010]
const pen = "kit/glyph-26/quiet/quill"

/** An entry of the profile that can be changed. */
const Fact = ({ name, text, children }: { name: string; text: string; children?: Children }) => (
  <Sheet name={name} width={318} height={72} press>
    <Label name="txtTitle" text={text} size="small" color="soft" align="left" left={18} width={102} top={18} />
    <Label name="txtValue" bold align="left" left={122} width={144} top={16} />
    <Sprite size={26} right={14} top={20} picture={pen} />
    {children}
  </Sheet>
)

/**
 * Pages have one size and no offset, so they cover each other unless the others are hidden.
 */
const Page = ({ name, children }: { name: string; children: Children }) => (
  <Node name={name} width={wide} height={high}>
    {children}
  </Node>
)

/**
 * Builds the row for a list of switches. With an icon, the title starts at 78: 18 for the margin,
 * 44 for the icon and 16 between them. Without one it starts at the margin, 18.
 */
const switches = (hasIcon: boolean) => (
  <Sheet name="itemSetting" height={80}>
    {hasIcon && <Sprite name="imgIcon" size={44} left={18} top={14} />}
    <Label name="txtTitle" align="left" left={hasIcon ? 78 : 18} right={130} top={20} />
    <Switch right={18} top={4} />
  </Sheet>
)

/**
 * The profile page. Facts stand in two columns: two of 318 in a width of 652 leave 16 between
 * them. The male and female icons share one spot and start hidden, as PlayerPanel shows the one
 * that applies. The figure has no height, so the title badge can be placed by its distance from
 * the model's base. The account buttons have no positions here, because PlayerPanel arranges those
 * that are visible.
 */
const player = (
  <Page name="player">
    <Node name="who" width={wide} height={132} top={0}>
      <Head size={120} left={10} top={4} />
      <Label name="txtName" size="title" align="left" left={152} width={356} top={12} />
      <Token name="btnName" glyph="quill" look="sky" size={64} right={72} top={8} />
      <Label name="txtId" size="small" color="soft" align="left" left={152} width={370} top={74} />
    </Node>
    <Well name="stage" width={wide} height={520} top={144} pad={0}>
      <Node name="figure" width={300} height={0} bottom={64}>
        <ModelHolder width={300} height={0} />
        <TitleBadge active={false} />
      </Node>
      <Token name="btnCloset" glyph="hanger" look="violet" size={84} text="Closet" onPaper right={24} bottom={40} />
    </Well>
    <Node name="facts" width={wide} height={160} top={680}>
      <Fact name="btnGender" text="He or she" left={0} top={0}>
        <Icon name="male" glyph="male" size={36} color="blue" left={120} top={14} active={false} />
        <Icon name="female" glyph="female" size={36} color="pink" left={120} top={14} active={false} />
      </Fact>
      <Fact name="btnMbti" text="Character" right={0} top={0} />
      <Fact name="btnFlag" text="Flag" left={0} top={84}>
        <NationFlag width={56} left={122} top={14} />
      </Fact>
      <Fact name="btnServer" text="Realm" right={0} top={84} />
    </Node>
    <Node name="account" width={wide} height={160} top={860}>
      <Button name="btnNotice" text="News" look="quiet" small width={206} />
      <Button name="btnCode" text="Gift code" look="quiet" small width={206} />
      <Button name="btnService" text="Support" look="quiet" small width={206} />
      <Button name="btnBind" text="Link account" look="quiet" small width={206} />
      <Button name="btnSwitch" text="Log out" look="quiet" small width={206} />
      <Button name="btnDelete" look="quiet" small width={206} />
    </Node>
  </Page>
)

/**
 * The settings page. The two speech tabs and the gap between them, 150 + 16 + 150, are as wide as
 * the language button, 316, so both rows line up. The list fills the space from 200 below the top
 * to 150 above the bottom, which leaves room for the button and the version.
 */
const setting = (
  <Page name="setting">
    <Row name="language" width={wide} height={76} top={28} gap={16}>
      <Label text="Language" align="left" width={280} />
      <Button name="btnLanguage" look="sky" width={316} />
    </Row>
    <Row name="voice" width={wide} height={72} top={112} gap={16}>
      <Label text="Speech" align="left" width={280} />
      <SubTab name="btnCN" text="Mandarin" width={150} />
      <SubTab name="btnHK" text="Cantonese" width={150} />
    </Row>
    <List name="scroll" row={switches(true)} left={0} right={0} top={200} bottom={150} />
    <Button name="btnNotify" text="Notifications" look="quiet" width={300} bottom={62} />
    <Label name="txtVersion" size="small" color="soft" width={400} bottom={16} />
  </Page>
)

/**
 * The dress page. btnWear and btnUnlock lie in the same place, so one must be hidden while the
 * other shows. There are two labels called txtName, one on the page and one in the bonus row, and
 * the path tells them apart. The list of dresses starts at 1010 - 4 - 444 = 562, just below the
 * cost, which ends at 470 + 72 = 542.
 */
const skin = (
  <Page name="skin">
    <Well name="stage" width={wide} height={376} top={24} pad={0}>
      <ModelHolder width={300} height={0} y={-130} />
    </Well>
    <Label name="txtName" size="title" width={400} top={32} />
    <Row name="bonus" width={wide} height={44} top={412} gap={12} live active={false}>
      <Label name="txtName" hug color="soft" width={260} />
      <Label name="txtNow" hug bold width={90} />
      <Icon name="imgNext" glyph="right" size={30} color="go" />
      <Label name="txtNext" hug bold color="good" width={90} />
      <Label name="top" text="Highest" color="soft" bold width={90} active={false} />
    </Row>
    <Node name="cost" width={220} height={72} left={16} top={470}>
      <Sprite name="imgFrame" size={68} left={0} />
      <Sprite name="imgIcon" size={44} left={12} y={3} press={5} />
      <Label name="txtCount" bold align="left" left={80} right={0} />
    </Node>
    <Button name="btnRaise" text="Improve" look="violet" width={190} right={216} top={466} />
    <Button name="btnWear" width={190} right={8} top={466} />
    <Button name="btnUnlock" text="Get it" look="gold" width={190} right={8} top={466} />
    <Node name="dresses" width={wide} height={444} bottom={4}>
      <Well inset={0} />
      <List name="scroll" row={<LookSlot />} columns={5} inset={8} />
    </Node>
  </Page>
)

/**
 * The notifications page. Its rows have no icons, so their titles start at the left margin.
 */
const notify = (
  <Page name="notify">
    <Label text="What may we tell you about?" size="name" width={600} top={12} />
    <List name="scroll" row={switches(false)} left={0} right={0} top={72} bottom={0} />
  </Page>
)

export default (
  <Window
    width={684}
    height={1076}
    tabs={
      <Row name="tabs" gap={8} justify="start">
        <Tab name="tab1" text="You" width={190} />
        <Tab name="tab2" text="Settings" width={190} />
        <Tab name="tab3" text="Dresses" width={190} />
      </Row>
    }
  >
    <Node name="pages" width={wide} height={high}>
      {player}
      {setting}
      {skin}
      {notify}
    </Node>
  </Window>
)
