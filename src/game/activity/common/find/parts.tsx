/*
 * Builds the node trees for the window of clues, its reward slots and the icon of a hidden target.
 * The views find these nodes by name, so a renamed node must be renamed there too. Marks that
 * depend on progress are part of the tree from the start, and the views switch them on and off.
 */
import {
  Button,
  type Element,
  GoodsSlot,
  HelpButton,
  Label,
  List,
  Node,
  Plain,
  RewardRow,
  Sheet,
  Sprite,
  Well,
} from "../../../../ui/kit"
import { EventWindow, type Skin } from "../parts"

/** Clues to hidden targets, filled by `FindListView`. `rules` adds a help button. */
export function FindWindow({ thing = "find", rules, ...skin }: Skin & { thing?: string; rules?: boolean }): Element {
  // `txtClue` and `txtWait` overlap, which works because `Clue` empties one of them. The three
  // marks on the right share one place as well: `waits` is active exactly when the target is
  // neither current nor found.
  const clue = (
    <Sheet name="clue" height={204} pad={0}>
      <Label name="txtTitle" size="name" color="warm" align="left" left={24} right={96} top={12} />
      <Label name="txtClue" bold align="left" lines={2} left={24} right={96} top={42} />
      <Label name="txtWait" color="soft" align="left" lines={2} left={24} right={96} top={72} />
      <RewardRow count={3} size={76} justify="start" width={300} left={24} bottom={18}>
        <Prize size={76} />
      </RewardRow>
      <Sprite name="found" size={60} right={20} top={64} picture="kit/token-60/go/tick" active={false} />
      <Sprite name="current" size={60} right={20} top={64} picture={`kit/token-60/${skin.look}/magnifying-glass`} />
      <Sprite name="waits" size={60} right={20} top={64} picture="kit/token-60/disabled/hourglass" />
    </Sheet>
  )
  // The reward row ends at 20 + 400 = 420, and the claim button begins at 632 - 20 - 160 = 452, so
  // they don't overlap. The button and the tick stay hidden until `show` decides.
  return (
    <EventWindow title="Hidden pictures" thing={thing} mask="still" {...skin}>
      <Well grow>
        <List name="scroll" row={clue} />
      </Well>
      <Node name="all" width={632} height={148}>
        <Sheet width={632} height={144} radius={28} />
        <Label text="For all of them" size="small" color="soft" align="left" left={24} top={10} width={400} />
        <RewardRow count={4} size={84} justify="start" width={400} left={20} top={42}>
          <Prize size={84} />
        </RewardRow>
        <Button name="btnGet" text="Claim" small width={160} right={20} active={false} />
        <Sprite name="got" size={64} right={60} picture="kit/token-64/go/tick" active={false} />
      </Node>
      {rules && <HelpButton left={4} top={-72} />}
    </EventWindow>
  )
}

/** A slot that is marked while its goods can be claimed, and dimmed and ticked once the player has received them. */
export function Prize({ size }: { size: number }): Element {
  // The ring is 8 larger than the slot, so it shows around the edge: 92 for a slot of 84.
  // `FindListView` switches it for the main reward, and `markReceived` switches the dimmed cover.
  return (
    <GoodsSlot size={size}>
      <Sprite name="canGet" size={size + 8} picture="kit/ring-18/go" active={false} />
      <Node name="received" width={size} height={size} active={false}>
        <Plain width={size} height={size} look="ink" radius={18} opacity={0.5} />
        <Sprite size={44} picture="kit/token-44/go/tick" />
      </Node>
    </GoodsSlot>
  )
}

/** The icon of a hidden target, filled by `FindIcon`. */
export function HiddenThing(): Element {
  // The outer widget stretches the node to the whole screen, so that the offsets which `FindIcon`
  // sets count from the screen's edges. The inner widget has no edges here because they depend on
  // the target.
  return (
    <Node width={720} height={1280} components={[{ type: "Widget", left: 0, right: 0, top: 0, bottom: 0 }]}>
      <Sprite name="thing" size={72} press={4} components={[{ type: "Widget" }]} />
    </Node>
  )
}
