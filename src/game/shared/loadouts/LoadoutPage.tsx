/*
 * Lays out the page on which a player browses the owned skills or pets, sees those in use and
 * switches between saved loadouts. LoadoutPage hands one slot block to the worn places, the list
 * cells and the rows of loadouts, so all three draw a slot the same way. The markup holds no
 * player data: labels without text are filled later, by node name, which makes the names part of
 * the contract with that code. Overlays, marks and remove buttons start inactive and wait to be
 * switched on.
 */
import {
  Bar,
  Button,
  Choice,
  type Element,
  HelpButton,
  Icon,
  InUse,
  Label,
  List,
  Node,
  Page,
  Plain,
  Row,
  Sheet,
  Sprite,
  Token,
} from "../../../ui/kit"

/** The block that draws a slot: `SkillSlot` or `PetSlot`. */
export type SlotBlock = (props: { name: string; size: number; top?: number }) => Element

/**
 * One place in the worn sheet. The prop is renamed to Slot because JSX takes a lowercase tag for a
 * built-in element. Five places fit in the row of 660: 5 * 124 + 4 * 8 = 652.
 */
const Place = ({ pos, slot: Slot }: { pos: number; slot: SlotBlock }) => (
  <Node name={`slot${pos}`} width={124} height={152}>
    <Slot name="slot" size={100} top={4} />
    <Bar name="pieces" width={112} height={26} label="txtNum" look="violet" bottom={4} />
    <Sprite name="btnRemove" size={44} right={-2} top={-6} picture="kit/token-44/danger/x" press={5} active={false} />
  </Node>
)

/**
 * The template for a cell of the list. Four cells and three gaps, 4 * 158 + 3 * 8 = 656, fill the
 * box's 688 less 16 on each side, so a wider cell needs fewer columns. The four marks have a
 * corner area each and can show together, but btnWear, btnRemove and txtLocked lie on the same
 * spot, so the filling code should show just one of them.
 */
const cell = (Slot: SlotBlock) => (
  <Sprite name="itemCell" width={158} height={214} picture="kit/sheet-20/white" press={3}>
    <Slot name="slot" size={96} top={8} />
    <Sprite name="imgMax" size={40} left={8} top={8} picture="kit/token-40/gold/crown" active={false} />
    <Sprite name="imgWorn" size={40} left={8} top={72} picture="kit/token-40/go/tick" active={false} />
    <Sprite name="imgRecommended" size={36} right={8} top={8} picture="kit/token-36/coral/thumb-up" active={false} />
    <Sprite name="imgUpgrade" size={40} right={8} top={72} picture="kit/token-40/go/upgrade" active={false} />
    <Bar name="pieces" width={134} height={24} label="txtNum" look="violet" top={119} />
    <Button name="btnWear" text="Take along" small width={134} height={58} top={149} active={false} />
    <Button name="btnRemove" text="Remove" look="quiet" small width={134} height={58} top={149} active={false} />
    <Label name="txtLocked" text="Not found yet" size="small" color="soft" width={138} lines={2} top={152} />
  </Sprite>
)

/**
 * The template for a loadout in the strip. With timed, btnDelay takes the right edge and btnShare
 * moves inwards by its width and a gap: 14 + 60 + 12 = 86. btnUse and imgCurrent share the lower
 * right corner, so a row shows one or the other. The slots have room for five: 5 * 62 + 4 * 12 =
 * 358 of 380.
 */
const tabRow = (Slot: SlotBlock, places: readonly number[], timed?: boolean) => (
  <Sheet name="itemTab" width={640} height={146} radius={22}>
    <Plain name="imgIndex" width={40} height={40} left={14} top={14} look="coral" radius={20}>
      <Label name="txtIndex" on="coral" width={36} />
    </Plain>
    <Node name="btnName" width={300} height={56} left={60} top={6} press={2}>
      <Label name="txtName" size="name" align="left" left={6} width={240} />
      <Icon glyph="quill" size={26} color="quiet" right={12} />
    </Node>
    <Row left={14} top={66} width={380} height={66} gap={12} justify="start">
      {places.map(pos => (
        <Slot name={`slot${pos}`} size={62} />
      ))}
    </Row>
    <Token name="btnShare" glyph="share" look="sky" size={60} right={timed ? 86 : 14} top={6} />
    {timed && <Token name="btnDelay" glyph="stopwatch" look="violet" size={60} right={14} top={6} />}
    <Button name="btnUse" text="Use" small width={140} right={12} top={70} />
    <InUse name="imgCurrent" right={12} top={74} />
  </Sheet>
)

/**
 * A dark layer over whatever was placed before it. Its position among its siblings therefore
 * decides what it dims.
 */
const Curtain = ({ opacity }: { opacity: number }) => <Sprite picture="kit/plain-8/ink" opacity={opacity} press={0} />

interface LoadoutPageProps {
  /** The block that draws a slot. */
  slot: SlotBlock
  /**
   * Numbers of the places in a loadout. Each becomes a node name, 3 giving "slot3", in the worn
   * sheet and in the rows of the strip, so a duplicate would make two siblings with the same name.
   */
  places: readonly number[]
  /** Distance of the current loadout from the top. */
  from: number
  /** Loadouts have a button for their timing, too. */
  timed?: boolean
  /** Draws a background from the player's bar down to the tabs. */
  paper?: boolean
  /** The text that is shown while the player has to choose a slot. */
  choose: string
}

/** The page of all skills or pets. `LoadoutMainView` fills it. */
export function LoadoutPage({ slot, places, from, timed, paper, choose }: LoadoutPageProps): Element {
  // Later siblings are drawn on top, so the order matters: wearMask dims the list and the buttons
  // but leaves the worn sheet bright for choosing a slot, and the strip covers everything. The
  // vertical positions hang on from. With 150 the worn sheet ends at 382, the box starts at 390
  // and is 682 high, and 390 + 682 + 208 = 1280; the sum is the same for any from. The strip's
  // panel starts at from + 66, just below btnTabs, which ends at from + 60.
  return (
    <Page background="">
      {paper && <Sprite width={720} left={0} right={0} top={118} bottom={92} picture="kit/plain-8/paper" solid />}
      <Node
        name="box"
        live
        width={688}
        height={832 - from}
        top={from + 240}
        bottom={208}
        components={[{ type: "Sprite", picture: "kit/well-24/inset" }]}
      >
        <List name="scroll" row={cell(slot)} columns={4} gap={8} pad={[8, 16]} inset={0} />
      </Node>
      <Row name="buttons" width={688} height={84} bottom={108} gap={16} live>
        <Button name="btnWearAll" text="Best set" look="sky" width={218} />
        <Button name="btnUpgradeAll" text="Raise all" width={218} />
        <Button name="btnComposeAll" text="Combine" look="violet" width={218} />
      </Row>
      <Curtain name="wearMask" inset={0} opacity={0.6} active={false} />
      <Sheet name="worn" width={688} height={232} top={from} radius={26}>
        <Choice name="btnTabs" width={300} height={54} left={14} top={6} />
        <Label name="txtEffect" bold color="good" align="right" width={270} right={88} top={18} />
        <HelpButton right={12} top={6} />
        <Row width={660} height={152} top={68} gap={8}>
          {places.map(pos => (
            <Place pos={pos} slot={slot} />
          ))}
        </Row>
      </Sheet>
      <Label name="txtChoose" text={choose} size="name" color="white" width={660} top={from + 248} active={false} />
      <Page name="strip" background="" active={false}>
        <Curtain name="mask" inset={0} opacity={0.5} />
        <Sprite
          name="panel"
          width={668}
          height={812}
          top={from + 66}
          picture="kit/sheet-28/paper"
          solid
          components={[{ type: "Clip", clip: "drop" }]}
        >
          <List
            name="scroll"
            row={tabRow(slot, places, timed)}
            gap={8}
            pad={12}
            left={0}
            right={0}
            top={0}
            bottom={8}
          />
        </Sprite>
      </Page>
    </Page>
  )
}
