/*
 * Lays out another player's card from top to bottom: identity, a stage with equipment slots around
 * the character, attributes, and a row of actions. The names given here are the paths by which
 * RoleNoticeView and RoleOtherAttrView find their nodes, so a renamed node must be renamed there
 * too. Texts, icons and visibility that depend on the player are set by those views after opening.
 */
import {
  Button,
  Column,
  GoodsSlot,
  Grid,
  Head,
  Icon,
  Label,
  type Look,
  ModelHolder,
  NationFlag,
  Node,
  Row,
  Sprite,
  TitleBadge,
  Token,
  Well,
  Window,
} from "../../../../ui/kit"

/**
 * The width shared by the sections of the card. The attribute grid fills it exactly: two cells of
 * 308 and a gap of 16 make 632.
 */
const wide = 632
/**
 * With a gap of 8, the five slots of a side end at 12 + 4 * 88 + 80 = 444, which leaves 12 below
 * them in the stage's height of 456.
 */
const slot = 80

/** Equipment slots, five on each side of the character. */
const places = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10].map(location => {
  // Locations 1 to 5 go to the left edge and 6 to 10 to the right one.
  const side = location > 5 ? { right: 12 } : { left: 12 }
  // The remainder starts again at the top for the second side: location 8 gives (8 - 1) % 5 = 2,
  // so its top is 12 + 2 * 88 = 188, level with location 3.
  return <GoodsSlot name={`slot${location}`} size={slot} level {...side} top={12 + ((location - 1) % 5) * (slot + 8)} />
})

/** An icon and a text about the player. */
const Fact = ({ name, label, glyph, width }: { name: string; label: string; glyph: string; width: number }) => (
  <Node name={name} width={width} height={32}>
    <Icon glyph={glyph} size={24} color="coral" left={0} />
    <Label name={label} size="small" align="left" left={32} right={0} />
  </Node>
)

/**
 * The name becomes the node's name below "actions", by which the view attaches the click and shows
 * or hides the button.
 */
interface ActionProps {
  name: string
  text: string
  glyph: string
  look: Look
  /** The width of the label. */
  width?: number
}

/** A round button with a label below it. */
const Action = ({ name, text, glyph, look, width = 88 }: ActionProps) => (
  <Token name={name} glyph={glyph} look={look} size={76}>
    <Label name="Label" text={text} size="small" bold width={width} bottom={-20} />
  </Token>
)

/**
 * The title badge sits inside the scaled figure, and its own scale of 0.27 about cancels the 3.73
 * of the figure, so it appears at nearly its normal size. The title and the mount start hidden
 * until the view finds data for them. The attribute rows are numbered from 1, as RoleOtherAttrView
 * counts them. The male and female icons share one place with the gender text, since the view
 * shows at most one of the three.
 */
export default (
  <Window height={1104} pad={[56, 16, 16, 16]}>
    <Row width={wide} height={136} gap={8}>
      <Node name="who" width={470} height={136}>
        <Head size={112} left={6} top={8} />
        <Label name="txtName" size="name" align="left" left={136} width={250} top={0} />
        <NationFlag width={54} right={20} top={4} />
        <Label name="txtLevel" bold color="good" align="left" left={136} width={90} top={38} />
        <Label name="txtId" size="small" color="soft" align="left" left={232} width={220} top={41} />
        <Fact name="guild" label="txtGuild" glyph="castle" width={320} left={136} top={72} />
        <Fact name="mbti" label="txtMbti" glyph="brain" width={150} left={232} top={104} />
        <Node name="gender" width={150} height={32} left={136} top={104}>
          <Label name="txtGender" size="small" align="left" left={0} width={84} />
          <Icon name="male" glyph="male" size={28} color="blue" left={0} />
          <Icon name="female" glyph="female" size={28} color="pink" left={0} />
        </Node>
      </Node>
      <Column gap={8}>
        <Button name="btnBlack" look="quiet" small width={150} />
        <Button name="btnReport" text="Report" look="quiet" small width={150} />
      </Column>
    </Row>
    <Well name="stage" width={wide} height={456} pad={0}>
      {places}
      <Node name="figure" width={80} height={0} bottom={72} scale={3.73}>
        <ModelHolder width={80} height={0} />
        <Node name="title" width={0} height={0} active={false}>
          <TitleBadge scale={0.27} y={49} />
        </Node>
      </Node>
      <Node name="mount" width={76} height={76} right={108} bottom={12} active={false}>
        <Sprite name="imgFrame" size={76} />
        <Sprite name="imgIcon" size={52} y={3} />
      </Node>
    </Well>
    <Column name="attrRoot" width={wide} gap={8}>
      <Row name="power" width={wide} height={52} gap={8}>
        <Icon glyph="crossed-swords" size={36} color="coral" />
        <Label name="txtPower" size="name" align="left" />
      </Row>
      <Grid name="attrParent" width={wide} columns={2} gap={16} gapY={4}>
        {[1, 2, 3, 4, 5, 6, 7, 8, 9, 10].map(i => (
          <Sprite name={`attrItem${i}`} width={308} height={36} picture="kit/plain-14/inset">
            <Label name="txtName" size="small" color="soft" align="left" left={14} width={180} />
            <Label name="txtValue" size="small" bold align="right" right={14} width={110} />
          </Sprite>
        ))}
      </Grid>
      <Button name="btnAttrDetail" text="Compare" look="sky" small width={170} height={52} right={0} top={0} />
    </Column>
    <Row name="actions" live width={wide} height={116} gap={16}>
      <Action name="btnFriend" text="Befriend" glyph="three-friends" look="go" />
      <Action name="btnDelete" text="Unfriend" glyph="broken-heart" look="quiet" />
      <Action name="btnChat" text="Chat" glyph="conversation" look="sky" />
      <Action name="btnDuel" text="Duel" glyph="crossed-swords" look="coral" />
      <Action name="btnFarm" text="Farm" glyph="barn" look="orange" width={80} />
      <Action name="btnCircle" text="Moments" glyph="photo-camera" look="pink" width={84} />
      <Action name="btnFlower" text="Flowers" glyph="flowers" look="violet" />
    </Row>
  </Window>
)
