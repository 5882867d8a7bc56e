/*
 * Lays out the wedding window, with the couple above a countdown, the guest number and the
 * buttons. The title is empty because the view sets it by the kind of wedding.
 */
import { Button, Head, HelpButton, Icon, Label, Node, RichText, Row, Sheet, Sprite, Window } from "../../../../ui/kit"

/**
 * The view reaches these nodes by path, such as `couple/left/txtName`, and loads the picture of
 * `plate` by gender.
 */
const Partner = ({ name }: { name: string }) => (
  <Sheet name={name} width={240} height={250}>
    <Head size={150} />
    <Sprite name="plate" width={224} height={48} bottom={14} />
    <Label name="txtName" size="name" bold color="white" outline="ink" width={204} bottom={21} />
  </Sheet>
)

/**
 * `txtSoon` and `txtNow` share one place, and the view shows one of them depending on the stage.
 */
export default (
  <Window title="" gap={24}>
    <Row name="couple" width={600} height={250} gap={16}>
      <Partner name="left" />
      <Icon glyph="hearts" size={72} color="coral" />
      <Partner name="right" />
    </Row>
    <Node name="time" width={560} height={84}>
      <Label name="txtSoon" text="It begins in" color="soft" width={520} top={0} />
      <Label name="txtNow" text="This part ends in" color="soft" width={520} top={0} active={false} />
      <Label name="txtTime" size="title" width={520} top={32} />
    </Node>
    <RichText name="txtGuests" size="name" align="center" width={520} />
    <Row name="buttons" gap={16} live>
      <HelpButton />
      <Button name="btnCancel" text="Later" look="quiet" width={200} />
      <Button name="btnEnter" text="To the wedding" look="coral" width={280} />
    </Row>
  </Window>
)
