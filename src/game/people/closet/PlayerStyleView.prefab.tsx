/*
 * Lays out the style window: a stage for the model, a panel about the selected item and a
 * scrolling list of foldable groups. PlayerStyleView and StyleGroup look the nodes up by path, so
 * a name changed here must change there too.
 */
import {
  Badge,
  Button,
  Chosen,
  Icon,
  InUse,
  Label,
  List,
  ModelHolder,
  Node,
  Sprite,
  TitleBadge,
  Well,
  Window,
} from "../../../ui/kit"

/**
 * Shared by cells and titles, under the names that StyleGroup's #mark looks up. `lock` is spread
 * over the padlock, so titles can move it to the right edge.
 */
const marks = (lock: { right?: number } = {}) => [
  <Icon name="imgLock" glyph="padlock" size={32} color="ink" {...lock} active={false} />,
  <Sprite name="imgUsed" size={32} left={0} bottom={0} picture="kit/token-32/go/tick" active={false} />,
  <Sprite name="imgTime" size={28} left={0} top={0} picture="kit/token-28/violet/hourglass" active={false} />,
  <Badge name="imgDot" right={0} top={0} active={false} />,
]

const slot = "ui/atlas/icon_equip/zjm_ui_pinzhikuangbai"

/**
 * A row holds both kinds of node, and StyleGroup's fill shows one of them. The cells start at 24,
 * 170, 316 and 462, the last ending at 574 of 600; the titles start at 8 and 308.
 */
const cells = (
  <Node name="cells" width={600} height={116}>
    {[0, 1, 2, 3].map(i => (
      <Node name={`cell${i}`} width={112} height={108} left={24 + i * 146} press>
        <Chosen size={108} radius={22} />
        <Sprite size={94} picture={slot} />
        <Sprite name="imgIcon" size={66} y={3} />
        {marks()}
      </Node>
    ))}
    {[0, 1].map(i => (
      <Node name={`title${i}`} width={284} height={108} left={8 + i * 300} press>
        <Chosen width={284} height={106} radius={22} />
        <TitleBadge width={200} />
        {marks({ right: 6 })}
      </Node>
    ))}
  </Node>
)

/**
 * The height fits one row: 68 down to the rows plus 116 makes 184.
 */
const group = (
  <Node name="group" width={616} height={184} anchorY={1}>
    <Node name="head" width={616} height={64} top={0} press>
      <Sprite width={616} height={64} picture="kit/sheet-22/quiet" />
      <Icon name="arrow" glyph="down" size={28} right={20} y={4} />
      <Badge active={false} right={-4} top={-6} />
    </Node>
    <Label name="txtTitle" size="name" on="quiet" width={400} top={14} />
    <Node name="rows" width={616} height={116} top={68} anchorY={1} components={[{ type: "Layout", kind: "vertical" }]}>
      {cells}
    </Node>
  </Node>
)

/**
 * In the panel the slot and the title badge share one place, and so do the button and the mark for
 * items in use; #showChosen never turns on both of a pair.
 */
export default (
  <Window title="Style" height={900}>
    <Node name="stage" width={240} height={0} scale={2.5} x={-190} y={-190}>
      <ModelHolder width={240} height={0} />
    </Node>
    <Node name="about" width={616} height={260}>
      <Well left={240} right={0} top={0} bottom={0} />
      <Sprite name="slot" size={94} x={120} top={14} picture={slot}>
        <Sprite name="imgIcon" size={66} y={3} />
      </Sprite>
      <TitleBadge width={200} x={120} top={36} />
      <Label name="txtName" size="name" width={340} x={120} top={112} />
      <Label name="txtNote" size="small" color="soft" lines={2} width={340} x={120} top={116} />
      <Button name="btnUse" width={220} x={120} bottom={14} />
      <InUse x={120} bottom={30} />
    </Node>
    <List name="scroll" row={group} gap={8} width={632} grow />
  </Window>
)
