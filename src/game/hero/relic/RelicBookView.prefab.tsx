/*
 * Lays out the book of relics as a list whose rows each consist of a header and one entry. The
 * entry is an inactive template that `RelicBookView` clones for each relic of a place, so it never
 * appears itself.
 */
import { Icon, InUse, Label, List, Node, Plain, Sheet, Sprite, Well, Window } from "../../../ui/kit"

const WIDTH = 616

/**
 * The 58 covers the header of 52 and a gap of 6, and 162 is one entry. `HEAD` and `ENTRY` in
 * `RelicBookView.ts` repeat these numbers and have to change with them, because the view computes
 * positions and heights from them.
 */
const group = (
  <Node name="itemPlace" width={WIDTH} height={58 + 162} anchorY={1}>
    <Plain name="head" width={WIDTH} height={52} top={0} look="violet" radius={26} press={0}>
      <Sprite size={44} left={14} picture="kit/plain-22/white" />
      <Sprite name="imgIcon" size={36} left={18} />
      <Label name="txtName" on="violet" align="left" left={66} width={380} />
      <Icon name="btnFold" glyph="up" size={30} right={20} />
      <Icon name="btnUnfold" glyph="down" size={30} right={20} active={false} />
    </Plain>
    <Node name="itemRelic" width={WIDTH} height={162} top={58} anchorY={1} active={false}>
      <Sheet name="bg" width={WIDTH} height={150} top={4} radius={22} />
      <Sprite name="imgFrame" size={104} left={18} top={22} />
      <Sprite name="imgIcon" size={66} left={37} top={39} />
      <Label name="txtName" size="name" align="left" left={142} width={292} top={28} />
      <Label name="txtWear" color="good" bold align="left" left={142} width={450} lines={2} top={68} />
      <InUse name="imgWorn" text="Worn" width={152} right={14} top={20} active={false} />
    </Node>
  </Node>
)

export default (
  <Window title="The book of relics" height={1092}>
    <Well grow pad={[8, 0]}>
      <List name="scroll" row={group} gap={8} />
    </Well>
  </Window>
)
