/*
 * Builds the window that the closets share, with the stage at the top, then the name, the wear
 * button, the section buttons and the items. The tab width depends on the number of tabs: five
 * tabs of 116 with gaps of 4 take 596 of the 684 units, where tabs of 160 would need 816. `grid`
 * and `rows` lie over each other in the same area, and so do the wear button, `InUse` and the text
 * for locked items. The marks, the red dots and the sample bubbles start inactive.
 */
import {
  Badge,
  Button,
  Chosen,
  type Element,
  Icon,
  InUse,
  Label,
  List,
  ModelHolder,
  Node,
  RichText,
  Row,
  Sprite,
  SubTab,
  Tab,
  TitleBadge,
  Well,
  Window,
} from "../../../ui/kit"

/**
 * Leaves 16 units on each side of the window, which is 684 wide.
 */
const wide = 652

/** The marks of an item in cells and rows. `lock` moves the lock aside where it would cover a text. */
const marks = (lock: { right?: number } = {}) => [
  <Icon name="imgLock" glyph="padlock" size={36} color="ink" {...lock} active={false} />,
  <Sprite name="imgUsed" size={36} left={0} bottom={2} picture="kit/token-36/go/tick" active={false} />,
  <Sprite name="imgTime" size={32} left={0} top={0} picture="kit/token-32/violet/hourglass" active={false} />,
  <Badge name="imgDot" right={0} top={0} active={false} />,
]

/**
 * The lock keeps its default place here, because a cell has no text that it could cover.
 */
const cell = (
  <Node name="item" height={112} press>
    <Chosen size={110} radius={22} />
    <Sprite name="imgFrame" size={94} />
    <Sprite name="imgIcon" size={64} y={3} />
    {marks()}
  </Node>
)

/** A chat bubble with a sample text. */
const Bubble = ({ width, height }: { width: number; height: number }) => (
  <Sprite width={width} height={height} active={false}>
    <Label name="txtSample" text="Hello!" bold width={width - 40} y={4} />
  </Sprite>
)

/**
 * Two columns share 652 - 4 - 4 = 644 units, so a row gets at most 322, and the 306 of `Chosen`
 * fit.
 */
const row = (
  <Node name="item" height={112} press>
    <Chosen width={306} height={110} radius={22} />
    <Sprite width={292} height={98} picture="kit/sheet-20/white" />
    <TitleBadge width={200} />
    <Bubble name="bubble" width={200} height={76} />
    {marks({ right: 12 })}
  </Node>
)

/**
 * The negative offsets push the red dot past the corner of the button.
 */
const Part = () => (
  <SubTab>
    <Badge active={false} right={-6} top={-8} />
  </SubTab>
)

/** The prefab of a `ClosetView`. `compartments` is the number of tabs. */
export const ClosetWindow = ({ compartments }: { compartments: number }): Element => (
  <Window
    width={684}
    height={1080}
    tabs={
      <Row name="tabs" gap={4} justify="start">
        {Array.from({ length: compartments }, (_, i) => (
          <Tab name={`tab${i}`} width={compartments > 3 ? 116 : 160}>
            <Badge active={false} right={0} top={4} />
          </Tab>
        ))}
      </Row>
    }
  >
    <Node name="stage" width={wide} height={556} top={0}>
      <Well inset={0} />
      <Node name="figure" width={300} height={0} bottom={56}>
        <ModelHolder width={300} height={0} />
      </Node>
      <Sprite name="imgIcon" size={200} active={false} />
      <TitleBadge width={260} active={false} />
      <Bubble name="bubble" width={326} height={160} />
    </Node>
    <Label name="txtName" size="name" width={600} top={568} />
    <RichText name="time" color="white" align="center" width={400} top={520} />
    <Button name="btnWear" width={240} top={612} />
    <InUse top={626} />
    <Label name="txtLocked" color="soft" lines={2} width={560} top={616} active={false} />
    <Row name="sections" live width={wide} height={72} top={700} gap={16}>
      <Part name="section0" />
      <Part name="section1" />
      <Part name="section2" />
    </Row>
    <Node name="items" width={wide} height={230} top={784}>
      <Well inset={0} />
      <List name="grid" row={cell} columns={5} inset={8} />
      <List name="rows" row={row} columns={2} left={4} right={4} top={8} bottom={8} />
    </Node>
  </Window>
)
