/*
 * Lays out the pet window: a scrolling grid of pets above a foot with the help and choose buttons.
 * `PetSelectView` finds the nodes by path, such as `content/foot/btnSel`, so a name changed here
 * must change there too.
 */
import { Bar, Button, Chosen, Empty, HelpButton, List, Node, Row, Sprite, Well, Window } from "../../../ui/kit"
import { PetSlot } from "../../shared/blocks"

const pet = (
  <Node name="itemPet" width={140} height={176} press={3}>
    <Chosen width={140} height={176} radius={22} />
    <PetSlot name="slot" size={104} top={12} />
    <Bar name="bar" width={120} height={26} look="go" label="txtPieces" bottom={12} />
    <Sprite name="imgUp" size={36} right={8} top={6} picture="kit/token-36/go/up" active={false} />
  </Node>
)

/**
 * Four cells of 140 and three gaps of 12 take 596 of the 632 available.
 */
export default (
  <Window title="Who comes along?" container="content" width={664} height={900}>
    <Node name="pets" width={632} grow>
      <Well inset={0} />
      <List name="scroll" row={pet} columns={4} gap={12} inset={8} />
      <Empty text="No pet yet" glyph="paw" />
    </Node>
    <Row name="foot" width={632} height={84} gap={24}>
      <HelpButton />
      <Button name="btnSel" text="Choose the best" width={320} />
    </Row>
  </Window>
)
