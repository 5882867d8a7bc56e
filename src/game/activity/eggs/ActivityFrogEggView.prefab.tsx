/*
 * Lays out the golden eggs page: resources and a countdown at the top, then the milestone boxes,
 * the floor's name and the eggs, and below them a sheet with the player's wish and the number of
 * broken eggs, above a row of buttons. Boxes and eggs are generated, so their numbers depend on
 * the two constants from `eggLayout`. Ticks, the ring around the count reward, the eggs' contents,
 * the button for the next floor and the skip layer start inactive, so code has to turn them on.
 */
import {
  Button,
  Countdown,
  GoodsSlot,
  Label,
  Node,
  plainOf,
  ResourceStrip,
  RichText,
  Row,
  Sheet,
  Sprite,
  Token,
} from "../../../ui/kit"
import { EventPage } from "../common/parts"
import { EGGS_AT_MOST, MILESTONES } from "./eggLayout"

/**
 * Names count differently in the two generated groups: boxes start at `box0`, but eggs at `egg1`,
 * so the egg at index 4 is `egg5`. Several nodes share a name, such as `itemGrid`, `received` and
 * `txtFloor`, and must be looked up through their parents. In `wish`, the plus and the slot have
 * the same size and place, so they have to move together. The milestone row is 664 wide on a sheet
 * of 688, which leaves 24 to spare. `skip` has an inset of 0 and so spans the whole page while it
 * is active.
 */
export default (
  <EventPage title="Golden eggs" land="egg_pond" look="gold">
    <ResourceStrip width={168} left={16} top={94} />
    <Countdown width={360} top={104} right={16} />
    <Sheet look="paper" radius={28} width={688} height={136} top={160} />
    <Row name="milestones" width={664} height={120} top={166} gap={4} justify="between">
      {Array.from({ length: MILESTONES }, (_, i) => (
        <Node name={`box${i}`} width={124} height={120}>
          <GoodsSlot size={80} top={2}>
            <Sprite name="received" size={44} y={14} picture="kit/token-44/go/tick" active={false} />
          </GoodsSlot>
          <Label name="txtFloor" size="small" bold color="warm" width={124} bottom={4} />
        </Node>
      ))}
    </Row>
    <Sprite name="floor" width={240} height={52} y={312} picture="kit/sheet-20/gold">
      <Label name="txtFloor" size="name" on="gold" width={220} y={3} />
    </Sprite>
    <Node name="eggs" width={680} height={640} y={-50}>
      {Array.from({ length: EGGS_AT_MOST }, (_, i) => (
        <Node name={`egg${i + 1}`} width={130} height={140} press={4}>
          <Sprite size={150} y={-48} picture="ui/atlas/festival/egg_pad" />
          <Node name="shell" width={10} height={10} />
          <GoodsSlot name="content" size={72} active={false} />
        </Node>
      ))}
    </Node>
    <Sheet look="paper" radius={32} width={688} height={148} bottom={112} />
    <Node name="wish" width={280} height={130} x={-190} bottom={120} press={0}>
      <Sprite size={92} left={0} picture="kit/token-92/quiet/plus" />
      <GoodsSlot name="itemGrid" size={92} left={0} />
      <Label text="Your wish" bold align="left" width={170} left={108} />
    </Node>
    <Node name="count" width={330} height={130} x={160} bottom={120}>
      <Label text="Eggs broken" size="small" color="warm" width={190} left={0} top={22} />
      <Sprite width={150} height={40} left={20} top={54} picture={plainOf("ink", 20)} opacity={0.78} />
      <RichText name="txtCount" width={140} left={25} top={58} shrinks />
      <Sprite name="canGet" size={104} right={10} picture="kit/ring-18/go" active={false} />
      <GoodsSlot name="itemGrid" size={92} right={16}>
        <Sprite name="received" size={44} y={14} picture="kit/token-44/go/tick" active={false} />
      </GoodsSlot>
    </Node>
    <Button name="btnAll" text="Break all" look="gold" width={270} bottom={18} />
    <Button name="btnNext" text="Next floor" small width={200} x={236} y={308} active={false} />
    <Token name="btnStore" glyph="shop" text="Shop" look="go" size={64} left={32} bottom={40} />
    <Token name="btnRates" glyph="dice-six-faces-five" text="Chances" look="go" size={64} left={132} bottom={40} />
    <Token name="btnGift" glyph="present" text="Gifts" look="go" size={64} right={32} bottom={40} />
    <Node name="skip" live inset={0} press={0} active={false}>
      <Sprite width={280} height={84} bottom={16} picture={plainOf("ink", 28)}>
        <Label text="Tap to skip" bold color="white" width={250} />
      </Sprite>
    </Node>
  </EventPage>
)
