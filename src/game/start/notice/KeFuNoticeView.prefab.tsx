/*
 * Lays out a small support window with an icon, a short invitation and the button that
 * KeFuNoticeView listens to.
 */
import { Button, Icon, Label, Window } from "../../../ui/kit"

export default (
  <Window title="Support" width={600} gap={16}>
    <Icon glyph="conversation" size={120} color="sky" />
    <Label
      text="Something is torn, or you are lost between the pages? Write to us. We read every letter."
      lines={3}
      width={500}
    />
    <Button name="btnWrite" text="Write to us" width={260} />
  </Window>
)
