/*
 * Lays out the details popup of a skill or pet: a picture with name, level and quality, then
 * optional extra content, the description and the effect of owning it, and two buttons. The texts
 * that depend on the skill or pet stay empty here. A view finds their nodes by name, so renaming
 * or nesting one changes its path.
 */
import { Button, type Children, type Element, Label, Node, Popup, RichText, Sprite, Well } from "../../../ui/kit"

interface InfoProps {
  /** The height of the picture at the top. */
  pictureHeight: number
  /** The content of the picture. */
  picture: Children
  children?: Children
}

/** The details of a skill or pet. `EventLoadoutInfoView` fills it. */
export function EventLoadoutInfoWindow({ pictureHeight, picture, children }: InfoProps): Element {
  // The blocks are 592 wide because the popup's padding takes 24 from each side: 640 - 2 * 24 =
  // 592.
  return (
    <Popup width={640} mask gap={12} pad={24}>
      <Sprite name="show" width={592} height={pictureHeight} picture="kit/well-28/sky">
        {picture}
        <Label name="txtName" size="title" on="blue" width={440} top={10} />
        <Label name="txtLevel" size="name" on="blue" align="left" width={130} left={20} bottom={14} />
        <Label name="txtQuality" bold align="right" width={180} right={20} bottom={14} />
      </Sprite>
      {children}
      <Well width={592} height={184} pad={[12, 16]} gap={4} justify="start">
        <RichText name="txtDesc" lines={3} align="left" width={552} />
        <Label text="Just for having it" size="small" color="soft" align="left" width={552} />
        <RichText name="txtOwn" align="left" width={552} />
      </Well>
      <Node name="buttons" width={592} height={84}>
        <Button name="btnRemove" text="Stop using" look="quiet" width={260} />
        <Button name="btnWear" text="Take along" look="sky" width={260} />
      </Node>
    </Popup>
  )
}
