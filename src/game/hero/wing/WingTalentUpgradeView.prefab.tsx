/*
 * Lays out the window of one talent: its icon and level, its effect, and the price with the
 * button. The effect has two versions on the same spot, "single" for one text and "both" for now
 * and then, and the view shows one of them. In the lower part the text for a lock overlaps the
 * price and the button, so the view has to hide those two whenever it gives that text.
 */
import { Button, Label, Node, RichText, Sprite, Well, Window } from "../../../ui/kit"
import { Price, Purse } from "../../shared/blocks"

export default (
  <Window title="Talent" width={620} gap={16}>
    <Node name="talent" width={560} height={128}>
      <Sprite name="imgBack" size={116} left={4} />
      <Sprite name="imgIcon" size={74} left={25} y={6} />
      <Label name="txtName" size="name" align="left" left={144} width={400} top={20} />
      <Label name="txtLevel" bold color="warm" align="left" left={144} width={400} top={66} />
    </Node>
    <Node name="about" width={560} height={168}>
      <Well width={560} height={168} />
      <Node name="single" width={540} height={160}>
        <RichText name="txtDesc" width={520} top={60} />
      </Node>
      <Node name="both" width={540} height={160}>
        <Label text="Now" size="small" color="soft" align="left" left={12} width={200} top={12} />
        <RichText name="txtNow" align="left" left={12} width={510} top={36} />
        <Label text="Then" size="small" color="soft" align="left" left={12} width={200} top={82} />
        <RichText name="txtNext" color="good" align="left" left={12} width={510} top={106} />
      </Node>
    </Node>
    <Node name="pay" width={560} height={128}>
      <Label name="txtUnlock" bold lines={2} width={330} right={10} bottom={22} />
      <Purse name="purse" width={180} still left={20} bottom={12} />
      <Price name="price" width={150} right={76} top={0} />
      <Button name="btnUpgrade" text="Sew" width={260} right={20} bottom={0} />
    </Node>
  </Window>
)
