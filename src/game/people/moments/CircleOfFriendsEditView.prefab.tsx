/*
 * Lays out the post editor, with a picture that stays hidden until the view has a photo and an
 * input limit that is replaced on opening.
 */
import { Button, Edit, Icon, Label, Sprite, Window } from "../../../ui/kit"

export default (
  <Window title="New moment">
    <Edit name="EditBox" width={600} height={260} multiline max={140} />
    <Label name="txtCount" size="small" color="soft" align="right" width={600} />
    <Sprite name="btnPhoto" size={220} picture="kit/well-24/inset" press>
      <Icon glyph="photo-camera" size={90} color="edge" />
      <Sprite name="picture" size={200} active={false} />
    </Sprite>
    <Button name="btnSend" text="Send" />
  </Window>
)
