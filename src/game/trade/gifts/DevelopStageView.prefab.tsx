/*
 * Lays out a chain of bundles, with the free box on top, the steps in a scrolling list and the
 * last step fixed below it. The last step stays in view while the others scroll. It uses the same
 * `Step` as the list rows, so `DevelopStageView` can fill both through the same node names.
 */
import {
  Badge,
  Button,
  type Element,
  HelpButton,
  Label,
  List,
  plainOf,
  RewardRow,
  Row,
  Sheet,
  Sprite,
  Well,
  Window,
} from "../../../ui/kit"

/**
 * `btnBuy` and `txtHint` share the lower right corner. The view hides the button whenever there is
 * a hint, so the two don't overlap; keep that in mind when moving either.
 */
const Step = ({ name }: { name: string }): Element => (
  <Sheet name={name} width={600} height={233} pad={0}>
    <Sprite name="number" size={56} left={14} top={16} picture="kit/token-56/violet">
      <Label name="txtNumber" size="name" on="violet" width={50} y={3} />
    </Sprite>
    <Label name="txtName" size="name" align="left" left={82} top={26} width={300} />
    <Sprite name="slip" width={90} height={36} right={16} top={24} picture={plainOf("coral", 14)}>
      <Label name="txtSlip" size="small" on="coral" width={84} />
    </Sprite>
    <RewardRow count={3} size={104} justify="start" left={16} top={96} width={352} />
    <Button name="btnBuy" small look="gold" width={172} right={20} top={112} />
    <Label name="txtHint" size="small" color="soft" lines={3} width={176} right={18} top={102} />
  </Sheet>
)

export default (
  <Window title="Step by step" mask="still">
    <Row name="box" width={600} height={112} gap={16}>
      <Sprite name="btnBox" size={100} press={5}>
        <Badge right={0} top={0} active={false} />
      </Sprite>
      <Label text="A box for nothing each day, and every day another step" align="left" lines={2} width={380} />
      <HelpButton />
    </Row>
    {/* Two rows are visible, so that the fifth of six can be scrolled to the top. */}
    <Well width={632} height={518}>
      <List name="scroll" gap={24} pad={[4, 8]} row={<Step name="step" />} />
    </Well>
    <Step name="last" />
  </Window>
)
