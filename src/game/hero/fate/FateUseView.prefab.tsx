/*
 * Lays out the window in which the player picks a worn card to show: the preview on top, the eight
 * slots below it, then the two buttons. The view finds these nodes by name, so both must change
 * together.
 */
import { Button, Label, Node, Sprite, Window } from "../../../ui/kit"
import { Arrows } from "../../shared/blocks"
import { FateSlot } from "./fateBlocks"

const WIDTH = 600

/**
 * Slots 1 to 4 form the upper row and 5 to 8 the lower: place 6 gets x = 1 * 136 - 204 = -68 and y
 * = -62.
 */
export default (
  <Window title="Show a card" width={660} gap={16}>
    <Sprite name="show" width={WIDTH} height={440} picture="kit/well-28/violet">
      <Sprite size={420} picture="kit/rays-420/white" opacity={0.35} />
      <Label name="txtName" size="name" on="violet" width={460} top={14} />
      <Node name="role" width={10} height={10} y={-150} />
      <Arrows name="arrows" width={WIDTH - 28} />
    </Sprite>
    <Node name="places" width={WIDTH} height={236}>
      {[1, 2, 3, 4, 5, 6, 7, 8].map(place => (
        <FateSlot name={`place${place}`} size={104} x={((place - 1) % 4) * 136 - 204} y={place > 4 ? -62 : 62} />
      ))}
    </Node>
    <Node name="actions" width={WIDTH} height={80}>
      <Button name="btnUse" text="Show it" width={260} />
      <Button name="btnCancel" text="Put it away" look="quiet" width={260} />
    </Node>
  </Window>
)
