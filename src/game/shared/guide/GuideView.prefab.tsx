/*
 * Builds the node tree in which `GuideView` finds its nodes by path, so a renamed or moved node
 * breaks that lookup. The four dark pieces are resized at run time to leave a gap around the
 * finger. Tips and text panels start inactive until a step needs them.
 */
import { Icon, Label, Node, Page, Plain, RichText, Sprite } from "../../../ui/kit"

/**
 * `GuideView` fits the bubble to its text: a text of 200 by 60 makes it 225 by 112.
 */
const Tip = () => (
  <Node width={300} height={90} active={false}>
    <Sprite name="bg" width={300} height={90} picture="kit/bubble/white" />
    <RichText name="txtTip" bold width={0} align="center" />
  </Node>
)

/** A panel for a step's text, as high as the text. */
const Panel = ({ look, waits }: { look: string; waits?: boolean }) => (
  <Node live width={640} height={240} active={false} components={[{ type: "Sprite", picture: `kit/sheet-36/${look}` }]}>
    <Sprite size={104} top={-58} left={28} picture="kit/token-104/coral/paper-crane" />
    <Label name="txtTask" size="name" lines={3} width={560} wrap align="left" />
    {waits && <Icon glyph="down" size={36} color="edge" bottom={22} right={28} />}
  </Node>
)

/**
 * The hand's x and y are the base of its tapping animation: on a 100 by 100 button, x swings
 * between 77 and 91.
 */
export default (
  <Page background="">
    <Page name="btnMask" background="" press={0}>
      <Page name="dark" background="">
        {["above", "below", "left", "right"].map(name => (
          <Plain name={name} width={720} height={320} look="ink" radius={2} opacity={0.35} />
        ))}
      </Page>
    </Page>
    <Node name="btnClick" live width={100} height={100} press={0}>
      <Sprite name="ring" left={-8} right={-8} top={-8} bottom={-8} picture="kit/ring-24/gold" />
      <Tip name="leftTip" />
      <Tip name="rightTip" />
      <Icon name="levTip" glyph="up" size={72} color="gold" active={false} />
      <Sprite name="hand" size={92} x={52} y={-52} scaleX={-1} angle={-88} picture="kit/sticker-92/white/pointing" />
    </Node>
    <Panel name="task1" look="paper" waits y={-260} />
    <Panel name="task2" look="white" />
    <Panel name="task3" look="paper" waits y={-260} />
  </Page>
)
