/*
 * Lays out the hub of the event: a title row, the boss with its notices, five level slots, the
 * action buttons and a bottom row. ActivityMiningView finds these nodes by path, such as
 * "view/levelList/3/btn", so a renamed or moved node has to be changed there too. Nodes that
 * exclude each other share a place, and the view decides which are active.
 */
import {
  Button,
  Chosen,
  CloseButton,
  Countdown,
  HelpButton,
  Icon,
  Label,
  Node,
  Page,
  Plain,
  Row,
  Sheet,
  Sprite,
  Title,
  Token,
} from "../../../ui/kit"

/**
 * The slot is named after its number, which is how the view addresses it. The button and the lock
 * cover the same area, and the view activates one of them. Labels are empty here because the view
 * fills them in.
 */
const Level = ({ level }: { level: number }) => (
  <Node name={String(level)} width={124} height={150}>
    <Node name="btn" width={124} height={150} press={4}>
      <Chosen name="select" width={132} height={158} active />
      <Sheet look="paper" radius={22} width={116} height={142} pad={8} gap={4}>
        <Icon glyph="gold-mine" size={64} color="violet" />
        <Label name="Label" size="small" bold width={100} />
      </Sheet>
    </Node>
    <Plain name="isLock" look="ink" radius={22} width={116} height={142} opacity={0.86} press={4}>
      <Icon glyph="padlock" size={56} color="quiet" />
      <Label name="Label" size="small" color="white" width={100} />
    </Plain>
    <Sprite name="isFinish" size={48} right={-4} top={-10} picture="kit/token-48/go/tick" active={false} />
  </Node>
)

/**
 * The slot numbers must match the levels that the view loops over. Five slots of 124 with four
 * gaps of 12 take 668 of the row's 690, so a sixth wouldn't fit at this size.
 */
export default (
  <Page background="scenery/cave/page">
    <Row name="title" top={16} width={700} height={80} justify="between">
      <HelpButton name="tips" />
      <Title text="The Deep Shaft" look="violet" width={460} />
      <CloseButton />
    </Row>
    <Node name="view" live width={700} top={0} bottom={0}>
      <Countdown width={400} top={104} />

      <Sprite size={640} y={100} picture="kit/rays-860/violet" opacity={0.35} />
      <Node name="bossRoot" width={300} height={300} y={170}>
        <Node name="icon" width={100} height={100} y={-140} />
      </Node>
      <Plain name="mentionTxt" look="ink" radius={24} width={560} height={64} y={-150} opacity={0.8} active={false}>
        <Label text="This shaft isn't open yet" color="white" width={520} />
      </Plain>
      <Sprite name="mentionFinish" width={200} height={64} y={240} picture="kit/ribbon/gold" active={false}>
        <Label text="Cleared" on="gold" width={130} y={4} />
      </Sprite>

      <Row name="levelList" width={690} height={150} gap={12} bottom={285}>
        {[1, 2, 3, 4, 5].map(level => (
          <Level level={level} />
        ))}
      </Row>
      <Node name="chooseList" width={660} height={92} bottom={170}>
        <Button name="btnCancel" text="Start over" look="quiet" width={250} height={88} x={-162} />
        <Button name="btnContinue" text="Go on" look="gold" width={300} height={88} x={137} />
        <Button name="btnGo" text="Into the shaft!" look="gold" width={360} height={88} />
      </Node>
    </Node>
    <Row name="bottom" bottom={40} width={680} height={80} justify="between">
      <Token name="btnGift" glyph="ticket" text="Pass" look="coral" size={80} />
      <Token name="btnGuide" glyph="open-book" text="Guide" look="sky" size={80} />
    </Row>
  </Page>
)
