/*
 * Lays out the window with the slots in use at the top, the list of all skills or pets below and a
 * button for the best set. `EventLoadoutView` finds the nodes by paths such as
 * `top/worn/slot1/btnRemove`, so names and nesting here must match the view. While the player
 * chooses a slot, the view turns on `btnWearMask` and swaps `txtEffect` for `txtChoose`, which
 * sits in the same spot.
 */
import { Button, type Element, Label, List, Node, plainOf, Row, Sprite, Well, Window } from "../../../ui/kit"
import { Price } from "../../shared/blocks"
import type { SlotBlock } from "../../shared/loadouts/LoadoutPage"
import { skin } from "./skin"

/**
 * The price, `btnWear` and `btnRemove` overlap at the bottom. The view shows the price for
 * `LOCKED`, `btnWear` for 0 and `btnRemove` for a slot number above 0.
 */
const cell = (Slot: SlotBlock, radius: number) => (
  <Node name="itemLoadout" width={194} height={196} press>
    <Sprite width={194} height={192} picture="kit/sheet-20/white" />
    <Slot name="slot" size={96} top={12} />
    <Sprite name="imgDark" size={96} top={12} picture={plainOf("ink", radius)} opacity={0.55} />
    <Sprite name="imgLock" size={40} right={33} top={8} picture="kit/token-40/night/padlock" />
    <Sprite name="imgWorn" size={40} right={33} top={8} picture="kit/token-40/go/tick" />
    <Sprite name="imgRecommended" size={36} left={33} top={8} picture="kit/token-36/coral/thumb-up" />
    <Node name="price" width={120} height={44} bottom={16}>
      <Price name="cost" width={120} />
    </Node>
    <Button name="btnWear" text="Take along" small width={168} height={56} bottom={12} />
    <Button name="btnRemove" text="Stop using" look="quiet" small width={168} height={56} bottom={12} />
  </Node>
)

interface LoadoutProps {
  title: string
  slot: SlotBlock
  /**
   * Must contain the `places` of the view's kind, because the view looks up `slot` plus the number
   * for each of them.
   */
  places: readonly number[]
  /** The corner radius of the slots in the list. */
  radius?: number
}

/** Five slots above the list of all skills or pets. `EventLoadoutView` fills it. */
export function EventLoadoutWindow({ title, slot: Slot, places, radius = 20 }: LoadoutProps): Element {
  // The empty first node reserves the 632 by 200 area that `top` covers. `top` comes last so that
  // its mask lies over the list and the button, while the slots come after the mask and can still
  // be tapped.
  return (
    <Window title={title} look={skin.look} height={864} gap={8}>
      <Node width={632} height={200} />
      <Well grow>
        <List name="scroll" row={cell(Slot, radius)} columns={3} gap={8} pad={[12, 8]} />
      </Well>
      <Button name="btnWearAll" text="Best set" look="sky" width={280} />
      <Node name="top" width={632} height={200} top={0}>
        <Sprite name="btnWearMask" size={2800} picture="kit/plain-8/ink" opacity={0.6} press={0} />
        <Sprite width={632} height={152} top={0} picture="kit/sheet-26/white" />
        <Row name="worn" width={616} height={128} top={12} gap={8}>
          {places.map(place => (
            <Node name={`slot${place}`} width={112} height={124}>
              <Slot name="slot" size={100} />
              <Sprite name="btnRemove" size={44} right={-4} top={-6} picture="kit/token-44/danger/x" press={5} />
            </Node>
          ))}
        </Row>
        <Label name="txtEffect" bold color="good" width={560} bottom={4} />
        <Label name="txtChoose" text="Who makes room? Tap a place." color="white" size="name" width={600} bottom={4} />
      </Node>
    </Window>
  )
}
