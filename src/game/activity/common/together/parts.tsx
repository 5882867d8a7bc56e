/*
 * Builds the three windows of a group purchase: the list of offers, the choice between a new and
 * an existing group, and the groups that wait for members. They hold only layout and fixed texts,
 * while the views named above each function find the nodes by name and fill them. The offer rows
 * and the waiting rows share `GroupHeads`, so `showGroup` can fill both. Renaming a node or moving
 * it to another parent breaks the paths in those views.
 */
import {
  Button,
  type Element,
  Head,
  HelpButton,
  Label,
  List,
  type Look,
  Node,
  plainOf,
  ResourceStrip,
  RewardRow,
  Row,
  Sheet,
  Sprite,
  Well,
  Window,
} from "../../../../ui/kit"
import { Price } from "../../../shared/blocks"
import { EventWindow, type Skin } from "../parts"

interface OfferProps extends Skin {
  /** The picture on the banner, from the atlas `festival`. */
  thing: string
  /** Adds the rules of the purchase and a help button. */
  rules?: boolean
}

/** Filled by `OfferListView`. */
export function OfferWindow({ rules, ...props }: OfferProps): Element {
  // Some parts overlap and depend on `OfferRow` to show one set at a time. `txtTogether` spans 20
  // to 350 from the left, across "Leave" at 20 to 170 and "Tell everybody" from 186. The sold-out
  // mark lies in the area of the heads in the same way.
  const row = (
    <Sheet name="offer" height={236} pad={0}>
      <Label name="txtName" bold align="left" left={20} width={570} top={14} height={30} />
      <RewardRow count={4} size={76} gap={8} width={336} justify="start" left={20} top={56} />
      <GroupHeads left={404} top={52} />
      <Label name="txtTogether" size="small" color="warm" align="left" left={20} width={330} bottom={32} />
      <Button name="btnBuy" look="gold" price width={200} height={72} right={16} bottom={26} />
      <Sprite name="soldOut" width={200} height={40} right={16} top={82} picture={plainOf("coral", 12)} active={false}>
        <Label name="txtSoldOut" size="small" on="coral" width={184} />
      </Sprite>
      <Button name="btnQuit" text="Leave" look="quiet" small width={150} left={20} bottom={24} />
      <Button name="btnShare" text="Tell everybody" look="sky" small width={200} left={186} bottom={24} />
    </Sheet>
  )
  // `rules` is taken out of the props and decides three things together: the text, the help button
  // and 84 more units of height. The other props come last, so they win over the title and height
  // given here.
  return (
    <EventWindow title="Buy together" height={rules ? 1172 : 1088} {...props}>
      {rules && <Label name="txtRules" size="small" color="soft" lines={3} width={612} />}
      <ResourceStrip width={632} />
      <Well grow>
        <List name="scroll" row={row} gap={8} />
      </Well>
      <Label name="nothing" text="Nothing on offer right now" color="soft" width={500} top={600} />
      {rules && <HelpButton left={12} top={-84} />}
    </EventWindow>
  )
}

/** Filled by `OfferChoiceView`. */
export function OfferChoice({ look }: { look: Look }): Element {
  // `OfferChoiceView` ties the names to actions: `btn1` asks for payment and opens a group, `btn2`
  // leads to the list of waiting groups.
  return (
    <Window title="Buy together" look={look} width={600} gap={24} pad={[16, 32, 32, 32]}>
      <Label text="The goods come once the group is full" lines={2} width={536} />
      <Button name="btn1" text="Open a group" look="gold" width={380} />
      <Button name="btn2" text="Join a group" look="sky" width={380} />
    </Window>
  )
}

/** Filled by `OfferGroupsView`. */
export function OfferGroups({ look }: { look: Look }): Element {
  const row = (
    <Sheet name="waiting" height={132} pad={0}>
      <GroupHeads left={20} top={14} />
      <Button name="btnJoin" text="Join" small look="gold" width={160} right={20} top={28} />
    </Sheet>
  )
  // The card has to keep the name `offer`, because the view reaches the rewards, the price and the
  // member text through paths such as "offer/price".
  return (
    <Window title="Waiting groups" look={look} height={772}>
      <Sheet name="offer" look="white" width={632} height={170}>
        <RewardRow count={4} size={88} gap={8} width={376} justify="start" left={20} top={16} />
        <Price name="price" width={150} right={24} top={40} />
        <Label name="txtTogether" size="small" color="warm" align="left" left={20} width={560} bottom={18} />
      </Sheet>
      <Well grow>
        <List name="scroll" row={row} gap={8} />
      </Well>
      <Label name="nothing" text="No group is waiting right now. Open one!" color="soft" width={500} top={396} />
    </Window>
  )
}

/** The members of a group, filled by `showGroup`. */
function GroupHeads(): Element {
  // The two heads match the indices in `HEADS`. With one member of three, `showGroup` shows
  // `head0`, hides `head1` and reports 2 missing. A third head would need its index there too.
  return (
    <Node name="group" width={240} height={104}>
      <Row width={240} height={68} top={0} gap={16} justify="start">
        <Head name="head0" size={64} />
        <Head name="head1" size={64} />
      </Row>
      <Label name="txtMissing" size="small" color="warm" align="left" left={0} width={240} bottom={0} />
    </Node>
  )
}
