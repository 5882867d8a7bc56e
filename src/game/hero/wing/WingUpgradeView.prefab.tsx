/*
 * Lays out the feather page: the wings on show at the top, a horizontal list of feathers below,
 * and the details of the selected feather at the bottom. `WingUpgradeView` finds these nodes by
 * path, such as `detail/buttons/btnOne`, so names and nesting must change in both places together.
 * Some nodes overlap on purpose, and the view decides which of them is visible.
 */
import { Badge, Bar, Button, Icon, Label, List, Node, Plain, RichText, Row, Sprite, Token } from "../../../ui/kit"
import { Arrows, Purse } from "../../shared/blocks"

/**
 * Shared by the three blocks so that their edges line up. They stack as 150 + 440 = 590, then the
 * list from 606 to 742, then the details from 754.
 */
const WIDTH = 640

/**
 * Template for a row of the list. The selection picture is 128 wide behind a token of 108, which
 * leaves a rim of 10 on either side.
 */
const feather = (
  <Node name="itemFeather" width={128} height={132} press>
    <Sprite name="imgSelected" size={128} y={4} picture="kit/token-128/coral" active={false} />
    <Sprite size={108} y={4} picture="kit/token-108/sky" />
    <Sprite name="imgIcon" size={70} y={8} />
    <Label name="txtLevel" on="ink" width={110} bottom={0} />
    <Badge name="imgDot" right={8} top={6} active={false} />
  </Node>
)

/**
 * `lock` shares its place with `btnUse` and `btnCancel`, and `imgTop` lies within the area of
 * `buttons`. The view hides `buttons` exactly when it shows `imgTop`.
 */
export default (
  <Node width={720} height={1280}>
    <Sprite name="show" width={WIDTH} height={440} top={150} picture="kit/well-28/sky">
      <Sprite size={430} picture="kit/rays-430/white" opacity={0.4} />
      <Node name="effect" width={10} height={10} y={4} />
      <Label name="txtName" size="title" on="blue" width={420} top={14} />
      <Arrows name="arrows" width={WIDTH - 28} />
      <Token name="btnBook" glyph="open-book" look="violet" size={68} left={14} top={12} />
      <Plain name="lock" width={540} height={54} bottom={20} look="ink" radius={27}>
        <Label name="txtLock" bold color="white" width={510} />
      </Plain>
      <Button name="btnUse" text="Wear" width={220} bottom={14} />
      <Button name="btnCancel" text="Take off" look="quiet" width={220} bottom={14} />
    </Sprite>
    <List name="feathers" row={feather} horizontal gap={24} pad={[0, 8]} width={WIDTH} height={136} top={606} />
    <Node name="detail" width={WIDTH} height={420} top={754}>
      <RichText name="txtLevel" width={600} align="center" top={4} />
      <Row name="change" live width={WIDTH} height={54} top={44} gap={16}>
        <Label name="txtAttribute" hug size="name" />
        <Label name="txtNow" hug size="name" />
        <Icon name="imgArrow" glyph="right" size={28} color="go" />
        <Label name="txtNext" hug size="name" color="good" />
      </Row>
      <Bar name="exp" width={600} height={36} label="txtExp" look="violet" top={110} />
      <Purse name="purse" plus={false} width={176} top={168} />
      <Node name="buttons" width={WIDTH} height={160} top={236}>
        <Label name="txtOne" bold width={240} x={-140} top={4} />
        <Button name="btnOne" text="Sew once" look="sky" width={250} x={-140} top={42} />
        <Label name="txtAll" bold width={240} x={140} top={4} />
        <Button name="btnAll" text="Raise" width={250} x={140} top={42} />
      </Node>
      <Plain name="imgTop" width={280} height={64} top={284} look="gold" radius={32}>
        <Label text="Fully grown" size="name" on="gold" width={250} />
      </Plain>
    </Node>
  </Node>
)
