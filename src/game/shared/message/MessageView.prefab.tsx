/*
 * Builds the node tree on which the message classes work. They find their nodes by name and path,
 * such as `rollTips/nodeView` or `flyTips/flyItem`, so a renamed or moved node must change there
 * too. The question, the strip and the two items start inactive, and code switches them on when
 * there is something to show. `flyItem` and `txtDesc` are templates: they stay hidden, and only
 * their clones are shown.
 */
import type { PrefabComponent } from "../../../engine/Prefab"
import { Button, Check, Dim, Icon, Label, Mask, Node, Plain, RichText, Row, Sheet, Title } from "../../../ui/kit"

/**
 * Ties a node to all four edges of its parent, so that it follows the parent's size instead of
 * keeping the one in `screen`.
 */
const whole: PrefabComponent = { type: "Widget", left: 0, right: 0, top: 0, bottom: 0 }
/** As wide as its text. */
const line: PrefabComponent = { type: "Label", fontSize: 25, bold: true, color: 0xffffff, overflow: "none" }
const screen = { width: 720, height: 1280 }

/** The newest tip is the lowest; older ones move up. */
const FlyTipLayer = () => (
  <Node name="flyTips" {...screen}>
    <Node
      name="parent"
      width={640}
      height={0}
      y={40}
      anchorY={0}
      components={[{ type: "Layout", kind: "vertical", spacingY: 10, resizeMode: "container", align: "center" }]}
    />
    <Node name="flyItem" width={400} height={64} active={false}>
      <Plain name="imgBg" width={400} height={64} look="ink" radius={28} opacity={0.95}>
        <RichText name="txtContent" size="name" color="white" align="center" width={0} />
      </Plain>
    </Node>
  </Node>
)

/**
 * There are two places for the text: `txtShort` directly on the dialog, and `txtLong` in a scroll
 * area that starts hidden. The scrolled content is anchored at its top, so added height extends it
 * downwards. Both buttons and their gap take 236 + 24 + 236 = 496 of the row's 552.
 */
const Question = () => (
  <Node name="boxTips" {...screen} active={false} components={[whole]}>
    <Dim press={0} />
    <Node
      name="dialog"
      live
      width={600}
      height={440}
      components={[{ type: "Sprite", picture: "kit/sheet-40/paper" }, { type: "BlockInput" }, { type: "Clip" }]}
    >
      <Title width={432} top={18} />
      <RichText name="txtShort" size="name" align="center" width={520} />
      <Node
        name="scroll"
        width={544}
        height={340}
        top={102}
        active={false}
        components={[{ type: "Sprite", picture: "kit/well-24/inset" }, { type: "ScrollView" }]}
      >
        <Mask name="view" width={544} height={324}>
          <Node name="content" width={544} height={324} anchorY={1}>
            <RichText name="txtLong" width={512} top={0} />
          </Node>
        </Mask>
      </Node>
      <Check name="todayTog" text="Not again today" width={260} bottom={110} />
      <Row name="buttons" live gap={24} width={552} height={80} bottom={24}>
        <Button name="btnCancel" look="quiet" width={236} />
        <Button name="btnEnsure" width={236} />
      </Row>
    </Node>
  </Node>
)

/**
 * The window and the text are both anchored at their left edge. `Marquee` relies on this: x = 0 is
 * the window's left edge, its width is the right edge, and a line ends at its x plus its width.
 */
const News = () => (
  <Sheet name="rollTips" look="night" radius={24} width={660} height={64} top={88} active={false}>
    <Icon glyph="megaphone" size={40} color="gold" left={16} y={3} />
    <Mask name="nodeView" width={576} height={48} right={16} y={3} anchorX={0}>
      <Node name="txtDesc" height={48} width={0} anchorX={0} active={false} components={[line]} />
    </Mask>
  </Sheet>
)

/**
 * Both labels lie in the same place, and `PowerTip` shows one of them, depending on the sign of
 * the change; 0 counts as a gain. It also plays its motion on the `Clip` of `fightItem`.
 */
const Power = () => (
  <Node name="fightTips" live inset={0}>
    <Node name="fightItem" width={300} height={60} x={88} top={55} active={false} components={[{ type: "Clip" }]}>
      <Plain width={300} height={60} look="ink" radius={30} opacity={0.9} />
      <Icon glyph="power-lightning" size={44} color="gold" left={28} />
      <Label name="txtAdd" fontSize={38} on="gold" width={200} x={26} />
      <Label name="txtMinus" fontSize={38} on="danger" width={200} x={26} active={false} />
    </Node>
  </Node>
)

/** The overlay above all screens, with questions, announcements, combat power and short messages. */
export default (
  <Node live {...screen} components={[whole]}>
    <Question />
    <News />
    <Power />
    <FlyTipLayer />
  </Node>
)
