/*
 * Arranges everything that lies over the war maps: the mini-map, the list of bosses, the button
 * groups, the loading cover and the header. `CrosswarMapSceneView` and its panels look nodes up by
 * path, and full paths matter because `btnMap` and `btnSend` occur both in `skillPanel` and in
 * `sendPanel`. The order of siblings is the order of drawing: `load` comes after the buttons to
 * hide them during a change of map, and before `top`, so that the header with its close button
 * stays visible. The cooldown covers take their size from the button: 120 gives a cover of 112
 * with a corner radius of 56, a full circle.
 */
import {
  Bar,
  Button,
  ChatLine,
  CloseButton,
  Column,
  Joystick,
  Label,
  List,
  Mask,
  Node,
  Page,
  Row,
  Sheet,
  Skeleton,
  Sprite,
  Token,
} from "../../../../ui/kit"

/** The cover of a button during its cooldown. */
const cover = (size: number) => (
  <Sprite name="imgCd" size={size - 8} y={3} picture={`kit/plain-${(size - 8) / 2}/ink`} opacity={0.6} fill="radial" />
)

/**
 * The template for one row of `bossList`. The bar reaches from 42 to 198 and so starts 6 after the
 * picture and stays within the row's 200. The label comes after the bar, so that its text is drawn
 * on top, and its span from 46 to 196 lies inside the bar. With rows of 40 and gaps of 4, three
 * rows take 128 of the list's 150 and a fourth would need 172, so a change of height here also
 * changes how many bosses are visible without scrolling.
 */
const boss = (
  <Node name="itemBoss" width={200} height={40}>
    <Sprite size={36} left={0} picture="kit/token-36/gold/crystal-shrine" />
    <Bar name="pbHp" width={156} height={24} look="danger" left={42} />
    <Label name="txtHp" size="small" bold color="white" outline="ink" width={150} left={46} />
  </Node>
)

/** The displays and buttons over the maps of the war. */
export default (
  <Page background="">
    <Joystick width={720} height={1280} inset={0} />
    <Node name="miniMap" width={210} height={210} right={12} top={100}>
      <Sprite size={210} picture="kit/sheet-28/paper" />
      <Mask name="mapView" width={190} height={190} y={3}>
        <Node name="map" width={10} height={10} />
      </Mask>
    </Node>
    <List name="bossList" row={boss} width={220} height={150} left={12} top={156} gap={4} pad={0} />
    <Node name="skillPanel" live height={560} left={0} right={0} bottom={110}>
      <Column width={96} height={320} right={16} top={0} gap={40}>
        <Token name="btnOutline" glyph="present" look="gold" size={76} text="Rewards" />
        <Token name="btnMap" glyph="treasure-map" look="sky" size={76} text="Maps" />
        <Token name="btnSend" glyph="teleport" look="violet" size={76} text="Leap" />
      </Column>
      <Row width={430} height={150} right={12} bottom={0} gap={32}>
        <Token name="btnAtkType" look="quiet" size={84}>
          <Sprite name="imgIcon" size={84} />
          <Label name="imgTitle" size="small" on="ink" width={130} bottom={-20} />
        </Token>
        <Token name="btnSpeed" glyph="sprint" look="gold" size={92} text="Hurry">
          {cover(92)}
        </Token>
        <Token name="btnAuto" glyph="crossed-swords" look="danger" size={116} text="Auto">
          <Skeleton name="spine" skeleton="effect/screen/auto_battle" defaultAnimation="idle" />
        </Token>
      </Row>
      <Sheet name="selNode" width={270} height={250} right={128} bottom={160} gap={8} solid active={false}>
        <Button name="btnAnyone" text="Anybody" look="sky" small width={230} />
        <Button name="btnPlayer" text="Players only" look="danger" small width={230} />
        <Button name="btnMonster" text="Monsters only" look="violet" small width={230} />
      </Sheet>
    </Node>
    <Token name="btnWanted" glyph="wanted-reward" look="coral" size={84} text="Wanted" left={20} bottom={160} />
    <Row name="sendPanel" width={640} height={120} bottom={128} gap={24}>
      <Row name="Node" width={210} height={120} gap={24}>
        <Token name="btnMap" glyph="treasure-map" look="sky" size={88} text="Maps" />
        <Token name="btnBack" glyph="return-arrow" look="quiet" size={88} text="Back" />
      </Row>
      <Token name="btnSend" glyph="teleport" look="go" size={120} text="Land here">
        {cover(120)}
      </Token>
    </Row>
    <ChatLine width={690} bottom={24} />
    <Sprite name="load" width={720} height={1280} picture="kit/plain-8/paper" solid inset={0}>
      <Label text="The wind carries you to the field …" size="name" color="soft" width={600} />
    </Sprite>
    <Node name="top" live height={110} left={0} right={0} top={12}>
      <Sheet name="serverSheet" width={250} height={72} left={12} top={0} pad={0}>
        <Sprite size={44} left={16} picture="kit/glyph-44/coral/vertical-banner" />
      </Sheet>
      <Label name="txtServer" size="name" bold align="left" width={160} left={84} top={14} />
      <Sheet name="score" width={170} height={56} left={12} top={80} radius={26} pad={0}>
        <Sprite size={34} left={16} picture="kit/glyph-34/gold/laurel-crown" />
        <Label name="txtNum" bold align="left" left={58} right={8} />
      </Sheet>
      <Sheet name="time" width={170} height={72} left={272} top={0} pad={0}>
        <Label name="txtTime" bold width={150} top={8} />
        <Bar name="pbTime" width={146} height={16} look="gold" top={44} />
      </Sheet>
      <Sheet name="sendTip" width={500} height={64} top={150} radius={28} pad={0}>
        <Label text="Tap where you want to land" width={460} />
      </Sheet>
      <CloseButton right={12} top={0} />
    </Node>
  </Page>
)
