/*
 * Lays out the window for a fresh wedding photo, with a caption field and two buttons that the
 * view looks up below `root`.
 */
import { Button, Edit, Node, Row, Sheet, Sprite, Window } from "../../../../ui/kit"

/**
 * The photo has the same sheet and picture size as in the album.
 */
export default (
  <Window title="What a day!" container="root" live width={640}>
    <Sheet name="photo" width={508} height={384} look="white">
      <Sprite name="picture" width={476} height={335} y={3} />
    </Sheet>
    <Node name="words" width={540} height={68}>
      <Edit name="EditBox" placeholder="A few words for the album" max={30} left={0} right={0} />
    </Node>
    <Row name="buttons" live gap={24} width={540} height={76}>
      <Button name="btnSave" text="Keep it" look="sky" width={240} />
      <Button name="btnUpload" text="Into the album" look="gold" width={260} />
    </Row>
  </Window>
)
