import {
  Bar,
  Button,
  type Children,
  CloseButton,
  Dim,
  type Element,
  Icon,
  Label,
  List,
  Node,
  Plain,
  Row,
  ScrollText,
  Sheet,
  Sprite,
  Title,
} from "../../../ui/kit"
import { Arrows, Purse, SkillSlot, textLookOn } from "../blocks"

const WIDTH = 640

const changeFrom = (left: number) => [
  <Label name="txtName" align="left" left={left} width={338 - left} />,
  <Label name="txtNow" bold align="right" left={356} width={110} />,
  <Icon name="imgArrow" glyph="right" size={24} color="go" left={484} />,
  <Label name="txtNext" bold color="good" align="right" right={left} width={90} />,
]

/** An attribute now and at the next level. `AttributeChange` fills it. */
export const attributeRow = (
  <Node name="attribute" width={WIDTH - 24} height={36}>
    {changeFrom(8)}
  </Node>
)

/** An `attributeRow` on a strip. */
export const attributeStrip = (
  <Plain name="attribute" width={WIDTH - 24} height={46} radius={16}>
    {changeFrom(16)}
  </Plain>
)

interface TrackPageProps {
  /** Distance from the top. */
  from: number
  sky?: "sky" | "violet"
  /** Texts of the buttons that use the shown look and take it off. Without them there are no such buttons. */
  use?: readonly [use: string, rest: string]
  /** Title of the window. Without it the page is part of another window. */
  window?: string
  /** There is only one look: hides the arrows. */
  single?: boolean
  /** Shows the level in the experience bar: `txtLevel`. */
  level?: boolean
  /** Text of the button that uses one of the goods. */
  feed?: string
  /** Shows a plus sign: a tap on the goods offers more of them. */
  plus?: boolean
  /** Further content of the picture. */
  children?: Children
}

/** A page on which goods raise a level. `LevelTrackView` fills it. */
export function TrackPage({
  from,
  sky = "sky",
  use,
  window,
  single,
  level,
  feed = "Feed one",
  plus = false,
  children,
}: TrackPageProps): Element {
  return (
    <Node width={720} height={1280}>
      {window && <Dim />}
      {window && <Sheet look="paper" radius={40} solid width={684} height={1060} top={from - 90} />}
      {window && <Title text={window} top={from - 74} />}
      {window && <CloseButton right={10} top={from - 106} />}
      <Sprite name="show" width={WIDTH} height={370} top={from} picture={`kit/well-28/${sky}`}>
        <Sprite size={360} picture="kit/rays-360/white" opacity={0.4} />
        <Node name="effect" width={10} height={10} y={-60} scale={0.92} />
        <Label name="txtName" size="title" on={textLookOn(sky)} width={420} top={12} />
        {!single && <Arrows name="arrows" width={WIDTH - 28} />}
        {use && <Button name="btnUse" text={use[0]} small width={200} bottom={10} />}
        {use && <Button name="btnCancel" text={use[1]} look="quiet" small width={200} bottom={10} />}
        {children}
      </Sprite>
      <Sprite name="skill" width={WIDTH} height={150} top={from + 382} picture="kit/sheet-26/white">
        <SkillSlot name="slot" size={84} left={20} top={28} />
        <Label name="txtName" size="name" align="left" left={124} width={480} top={4} />
        <ScrollText text="txtDesc" size={24} plain width={490} height={74} left={124} top={36} />
        <Node name="next" width={490} height={26} left={124} top={106}>
          <Label name="txtHint" size="small" color="soft" align="left" width={490} />
        </Node>
      </Sprite>
      <Row name="levels" live width={WIDTH} height={44} top={from + 544} gap={16}>
        <Label name="txtNow" hug size="name" width={280} />
        <Icon name="imgArrow" glyph="right" size={28} color="go" />
        <Label name="txtNext" hug size="name" color="good" width={280} />
      </Row>
      <List name="attributes" row={attributeRow} gap={4} pad={[0, 4]} width={WIDTH} height={124} top={from + 590} />
      <Bar name="exp" width={WIDTH - 20} height={36} label="txtExp" look="violet" top={from + 726} />
      {level && <Label name="txtLevel" on="ink" align="left" width={120} left={68} top={from + 729} />}
      <Purse name="purse" plus={plus} width={176} top={from + 776} />
      <Node name="buttons" width={WIDTH} height={100} top={from + 836}>
        <Label name="txtOne" text="X1" bold width={240} x={-160} top={0} />
        <Button name="btnOne" text={feed} look="sky" width={250} x={-160} top={30} />
        <Label name="txtAll" bold width={240} x={160} top={0} />
        <Button name="btnAll" text="Raise" width={250} x={160} top={30} />
      </Node>
      <Sprite name="imgTop" width={280} height={64} top={from + 858} picture="kit/plain-32/gold">
        <Label text="Fully grown" size="name" on="gold" width={250} />
      </Sprite>
    </Node>
  )
}
