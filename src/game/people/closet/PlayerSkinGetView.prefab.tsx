/*
 * Lays out the window for a new dress: rays behind a stage, where the view puts the model, and a
 * hint below.
 */
import { Column, Label, ModelHolder, Node, Sprite, Window } from "../../../ui/kit"

export default (
  <Window title="A new dress!" look="gold" width={600} height={640} close={false}>
    <Column width={500} height={400}>
      <Sprite size={400} top={0} picture="kit/rays-400/gold" opacity={0.4} />
      <Node name="stage" width={300} height={0} bottom={48} scale={1.8}>
        <ModelHolder width={300} height={0} />
      </Node>
    </Column>
    <Label text="Tap beside the card to go on" size="small" color="soft" />
  </Window>
)
