/*
 * Lays out the statue's page: the statue with its experience bar above, and a panel with three
 * tabs, the attribute list and the buttons below. It holds no logic. Code finds the nodes by name,
 * and parts that depend on received state start inactive.
 */
import {
  Bar,
  BonusSign,
  Button,
  CloseButton,
  Icon,
  InUse,
  Label,
  List,
  Node,
  Page,
  ResourceStrip,
  Row,
  Sheet,
  Skeleton,
  Sprite,
  Token,
} from "../../../ui/kit"
import { OutlinedPrice } from "../../shared/blocks"

/** Height of the panel with the attributes. */
const PANEL = 676

/**
 * Template of an attribute slot, filled by `BuffEntryItem`, which looks the parts up by these
 * names. The glow starts hidden because it belongs to slots that are ready to be unlocked.
 */
const line = (
  <Node name="itemLine" width={664} height={84} press={2}>
    <Sprite name="imgBg" width={664} height={84} />
    <Sprite name="imgGlow" width={664} height={80} picture="kit/ring-22/go" active={false} />
    <Sprite name="imgBadge" size={50} left={16} y={4} />
    <Label name="txtDesc" bold align="left" left={82} width={380} y={4} />
    <Label name="txtRatio" bold align="right" right={74} width={120} y={4} />
    <Sprite name="imgLock" size={40} right={20} y={4} />
    <Node name="effects" width={0} height={0} left={0} top={0} />
  </Node>
)

/**
 * A tab holds both of its looks, and one is meant to be active at a time. The selected look is 78
 * high against 66, so it stands 12 taller, and it alone has the rename button. Both contain a
 * `txtName`, so a lookup needs the path, such as `selected/txtName`.
 */
const Tab = ({ tab }: { tab: number }) => (
  <Node name={`tab${tab}`} width={206} height={78} press={0}>
    <Sprite name="normal" width={206} height={66} bottom={0} picture="kit/plain-20/quiet">
      <Label name="txtName" on="quiet" width={180} y={2} />
      <Icon name="imgLock" glyph="padlock" size={34} y={2} active={false} />
    </Sprite>
    <Sheet name="selected" width={206} height={78} look="paper" radius={20} active={false}>
      <Label name="txtName" bold width={106} y={-4} />
      <Node name="btnRename" width={56} height={70} right={2} press={0}>
        <Sprite size={28} y={-4} picture="kit/glyph-28/quiet/quill" />
      </Node>
    </Sheet>
  </Node>
)

/**
 * Tabs count from 1, as `StatueControl` takes a tab of 0 for a missing request. Their row starts
 * 66 above the panel and is 78 high, so it reaches 12 into it. The sheet is 20 higher than the
 * panel and runs past its lower edge. Five attribute rows need 5 × 84 + 4 × 8 = 452 of the list's
 * 480. `btnUse` and `InUse` share a corner, so showing both would make them overlap.
 */
export default (
  <Page background="scenery/ruins/page">
    <Node name="statue" width={420} height={420} y={326}>
      <Sprite size={420} y={40} picture="kit/rays-420/gold" opacity={0.35} />
      <Skeleton skeleton="effect/screen/village_statue" defaultAnimation="idle" scale={1.7} y={-108} />
      <Sprite width={330} height={44} bottom={62} picture="kit/sheet-12/D5CFE2" />
      <Sprite width={390} height={72} bottom={0} picture="kit/sheet-14/D5CFE2" />
      <Bar name="exp" width={340} height={34} label="txtExp" look="violet" bottom={24} />
    </Node>
    <Sprite name="imgTitle" width={300} height={66} y={543} picture="kit/ribbon/violet">
      <Label name="txtTitle" size="name" on="violet" width={200} y={7} />
    </Sprite>
    <ResourceStrip left={8} top={14} width={180} />
    <Token name="btnDetail" glyph="histogram" look="sky" size={68} left={20} top={150} />
    <BonusSign size={68} left={20} top={236} />
    <CloseButton right={12} top={8} />
    <Node name="panel" left={0} right={0} bottom={0} height={PANEL}>
      <Row width={660} height={78} top={-66} gap={12}>
        {[1, 2, 3].map(tab => (
          <Tab tab={tab} />
        ))}
      </Row>
      <Sheet width={1080} height={PANEL + 20} top={0} look="paper" radius={36} solid />
      <List name="scroll" row={line} gap={8} pad={[8, 0]} left={28} right={28} top={22} height={480} />
      {/* Shown with the statue's state. */}
      <Node name="foot" width={664} height={160} bottom={24} active={false}>
        <Button name="btnUse" text="Use this side" look="sky" width={230} left={40} bottom={10} />
        <InUse left={54} bottom={22} />
        <OutlinedPrice name="price" right={70} bottom={96} />
        <Button name="btnDraw" text="Polish" width={280} right={20} bottom={10} />
      </Node>
    </Node>
  </Page>
)
