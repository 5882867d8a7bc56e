/*
 * Lays out a window that pages through wedding photos, with a page and an empty notice sharing one
 * area and jump buttons below. The view finds these nodes by path, such as `album/page/txtDate`,
 * so a renamed or moved node needs the same change there.
 */
import { Button, Empty, Label, Node, Row, Sheet, Sprite, Token, Window } from "../../../../ui/kit"

/**
 * The three buttons and their gaps take 3 * 184 + 2 * 16 = 584 of the row's 600.
 */
export default (
  <Window title="Wedding album" width={660} height={800}>
    <Node name="album" width={620} height={540}>
      <Node name="page" width={620} height={540}>
        <Label name="txtNames" size="name" width={560} top={0} />
        <Label name="txtDate" color="soft" width={560} top={36} />
        <Sheet width={508} height={384} look="white" top={72}>
          <Sprite name="picture" width={476} height={335} y={3} />
        </Sheet>
        <Label name="txtWords" lines={2} width={560} top={452} />
        <Label name="txtPage" size="small" color="soft" width={200} bottom={0} />
        <Token name="btnLeft" glyph="left" look="sky" size={64} left={0} top={222} />
        <Token name="btnRight" glyph="right" look="sky" size={64} right={0} top={222} />
      </Node>
      <Empty text="No photos yet" glyph="photo-camera" />
    </Node>
    <Row name="buttons" live gap={16} width={600} height={76}>
      <Button name="btnFirst" text="Newest" look="sky" width={184} />
      <Button name="btnOwn" text="Ours" look="coral" width={184} />
      <Button name="btnLast" text="Oldest" look="sky" width={184} />
    </Row>
  </Window>
)
