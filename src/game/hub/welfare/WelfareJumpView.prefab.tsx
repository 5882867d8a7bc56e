import { Label, Node, Sprite } from "../../../ui/kit"

export default (
  <Node width={720} height={1280}>
    <Node name="btnForm" width={560} height={420} top={260} press>
      <Sprite width={560} height={420} picture="kit/sheet-30/sky" />
      <Sprite size={180} y={50} picture="kit/glyph-180/white/quill-ink" />
      <Label text="What do you think of the game?" size="title" on="sky" lines={2} width={500} bottom={50} />
    </Node>
  </Node>
)
