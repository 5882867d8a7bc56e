/*
 * Lays out one large tappable picture with a question on it; WelfareJumpView loads the picture
 * into imgForm at run time.
 */
import { Label, Node, Sprite } from "../../../ui/kit"

export default (
  <Node width={720} height={1280}>
    <Node name="btnForm" width={560} height={420} press>
      <Sprite name="imgForm" width={560} height={420} />
      <Label text="What do you think of the game?" size="title" on="sky" lines={2} width={500} bottom={50} />
    </Node>
  </Node>
)
