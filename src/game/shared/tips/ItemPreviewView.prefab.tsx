/*
 * Lays out the preview window from top to bottom: the picture, the look's name, a skill panel, a
 * bonus panel and the preview button. `ItemPreviewView` finds these nodes by path, so a renamed or
 * moved node breaks its lookup. The two empty nodes in the picture are alternatives: the item's
 * kind decides which one holds the effect. Labels called txtName and txtTitle recur, and only
 * their parent panel tells them apart.
 */
import { Button, Icon, Label, Node, ScrollText, Sprite, Well, Window } from "../../../ui/kit"

export default (
  <Window title="" container="root" live width={640} gap={12}>
    <Node name="nodeShow" width={600} height={330}>
      <Sprite width={560} height={330} picture="kit/rays-330/gold" opacity={0.3} />
      <Node name="Artifacticon" width={10} height={10} y={-40} />
      <Node name="HorseIcon" width={10} height={10} y={-130} />
    </Node>
    <Label name="txtName" size="name" />
    <Well name="skill" width={600} height={232}>
      <Label name="txtTitle" bold color="warm" align="left" left={16} right={16} top={8} />
      <Sprite name="imgFrame" size={88} left={16} top={48} />
      <Sprite name="imgIcon" size={60} left={30} top={58} />
      <Label name="txtName" size="small" width={120} left={0} top={142} lines={2} />
      <ScrollText text="txtDesc" width={456} height={172} right={10} top={48} />
    </Well>
    <Well name="effect" width={600} height={84}>
      <Label name="txtTitle" bold color="warm" align="left" left={16} right={16} top={6} />
      <Label name="txtName" align="left" left={16} width={280} top={42} />
      <Label name="txtBase" size="name" width={110} left={300} top={40} />
      <Icon name="imgArrow" glyph="right" size={26} color="go" left={418} top={42} />
      <Label name="txtNext" size="name" color="good" width={120} left={456} top={38} />
    </Well>
    <Button name="previewBtn" text="See it in action" look="sky" width={300} />
  </Window>
)
