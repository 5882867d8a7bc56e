/*
 * Lays out the pet popup: a stage with the model, name, races and arrows, then the level and two
 * figures, the effects, the piece bar and the buttons. `PetInfoView` fills it by looking nodes up
 * by paths of names, such as `show/card/slot` or `facts/level/txtLevel`. A name here, or the
 * nesting of named nodes, can therefore only change together with the path used there.
 */
import { Bar, Button, Icon, Label, Node, Plain, Popup, RichText, Row, Sprite, Well } from "../../../ui/kit"
import { Arrows, PetSlot } from "../../shared/blocks"
import { FestivalMark, PieceButtons, QualityMark } from "../../shared/loadouts/pieceBlocks"

/**
 * The label has the same name in both uses, and the row's `name` tells them apart in a path:
 * `facts/attack/txtValue` and `facts/speed/txtValue`.
 */
const Stat = ({ name, glyph }: { name: string; glyph: string }) => (
  <Row name={name} live fits width={144} height={40} gap={8}>
    <Sprite size={32} picture={`kit/glyph-32/coral/${glyph}`} />
    <Label name="txtValue" hug size="name" />
  </Row>
)

/**
 * `race` doubles as the template for further race tags, since the view clones the first child of
 * `races`; that node must hold at least one tag. `imgMax` and `btnChoose` start inactive: the view
 * shows `imgMax` in place of `txtLevel` at the highest level, and `btnChoose` when opened with
 * `FOR_TEAM`.
 */
export default (
  <Popup width={640} mask gap={12} pad={24}>
    <Sprite name="show" width={592} height={330} picture="kit/well-28/sky">
      <Sprite size={320} picture="kit/rays-320/white" opacity={0.5} />
      <Node name="model" width={10} height={10} y={-96} />
      <Label name="txtName" size="title" on="blue" width={380} top={10} />
      <Node name="card" width={150} height={120} left={14} top={10}>
        <PetSlot name="slot" size={84} left={0} top={0} />
      </Node>
      <QualityMark left={14} bottom={14} />
      <FestivalMark right={14} top={64} />
      <Node
        name="races"
        width={380}
        height={38}
        right={14}
        bottom={14}
        components={[{ type: "Layout", kind: "horizontal", justify: "end", spacingX: 8 }]}
      >
        <Plain name="race" width={120} height={38} look="violet" radius={19}>
          <Label name="txtRace" size="small" on="violet" width={110} />
        </Plain>
      </Node>
      <Arrows name="arrows" width={570} />
    </Sprite>
    <Row name="facts" live width={592} height={44} gap={24} justify="center">
      <Row name="level" live fits width={256} height={44} gap={0}>
        <Label name="txtLevel" hug size="name" color="warm" width={126} />
        <Plain name="imgMax" width={130} height={38} look="gold" radius={19} active={false}>
          <Label text="Fully grown" size="small" on="gold" width={120} />
        </Plain>
      </Row>
      <Stat name="attack" glyph="crossed-swords" />
      <Stat name="speed" glyph="sprint" />
    </Row>
    <Well width={592} height={190} pad={[12, 16]} gap={4} justify="start">
      <Label text="Just for having it" size="small" color="soft" align="left" width={552} />
      <RichText name="txtOwn" align="left" width={552} />
      <Label name="txtWhileWorn" text="While it walks along" size="small" color="soft" align="left" width={552} />
      <RichText name="txtWorn" lines={2} align="left" width={552} />
    </Well>
    <Node name="pieces" width={592} height={40}>
      <Icon glyph="paw-print" size={40} color="quiet" left={0} />
      <Bar name="bar" height={34} label="txtNum" look="violet" left={56} right={0} />
    </Node>
    <PieceButtons />
    <Button name="btnChoose" text="Choose" width={300} bottom={24} active={false} />
  </Popup>
)
