/*
 * Lays out the popup with the details of a skill: a head with picture, name, marks, level and
 * recovery time, a box with the texts, the bar of pieces and the buttons. SkillInfoView finds
 * these nodes by name, fills them and hides what doesn't apply. The level and the mark for a
 * mastered skill share one place in the head, so the view shows just one of them.
 */
import { Bar, Icon, Label, Node, Plain, Popup, RichText, Well } from "../../../ui/kit"
import { SkillSlot } from "../../shared/blocks"
import { FestivalMark, PieceButtons, QualityMark } from "../../shared/loadouts/pieceBlocks"

/**
 * The popup is 620 wide with 24 of padding on both sides, which leaves the 572 used by the blocks
 * inside.
 */
export default (
  <Popup width={620} mask gap={16} pad={24}>
    <Node name="head" width={572} height={124}>
      <SkillSlot name="skill" size={116} left={0} top={0} />
      <Label name="txtName" size="name" align="left" left={136} width={330} top={4} />
      <QualityMark left={134} top={50} />
      <FestivalMark left={294} top={50} />
      <Label name="txtLevel" bold color="warm" align="left" left={136} width={240} top={94} />
      <Plain name="imgMax" width={120} height={36} left={134} top={90} look="gold" radius={18} active={false}>
        <Label text="Mastered" size="small" on="gold" width={110} />
      </Plain>
      <Node name="coolDown" width={92} height={88} right={0} bottom={0}>
        <Icon glyph="stopwatch" size={44} color="violet" top={0} />
        <Label name="txtCd" size="name" color="violet" width={92} bottom={6} />
      </Node>
    </Node>
    <Well width={572} height={220} pad={[12, 16]} gap={8} justify="start">
      <RichText name="txtDesc" lines={4} align="left" width={532} />
      <Label text="Just for knowing it" size="small" color="soft" align="left" width={532} />
      <Label name="txtOwn" bold color="good" align="left" width={532} />
    </Well>
    <Node name="pieces" width={572} height={44}>
      <Icon glyph="scroll-unfurled" size={44} color="quiet" left={0} />
      <Bar name="bar" height={34} label="txtNum" look="violet" left={56} right={0} />
    </Node>
    <PieceButtons />
  </Popup>
)
