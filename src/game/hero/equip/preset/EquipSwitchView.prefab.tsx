/*
 * Lays out the preset page: a row of three tabs, the hero with five equipment slots on each side,
 * and a two-column list of attributes at the bottom. The node names form the paths by which
 * `EquipSwitchView` finds its nodes, such as `page/hero/left/slot1`, so a rename here must be made
 * there too. Marks, pencils and the in-use sign start inactive, and the view switches them on when
 * they apply.
 */
import {
  Button,
  Column,
  GoodsSlot,
  Icon,
  InUse,
  Label,
  List,
  Node,
  Page,
  plainOf,
  Row,
  Sprite,
  sheetOf,
  Well,
} from "../../../../ui/kit"
import { AccessorySlot } from "../../../shared/blocks"

/** The height of the attributes. The rest of the page belongs to the hero. */
const LOW = 332

/**
 * One of the two looks of a tab. The name also picks the label's colour: "normal" gives the quiet
 * one, any other name the coral one.
 */
const Face = ({ name, picture, active }: { name: string; picture: string; active: boolean }) => (
  <Sprite name={name} width={208} height={64} picture={picture} active={active}>
    <Label name="txtName" on={name === "normal" ? "quiet" : "coral"} width={150} y={4} />
  </Sprite>
)

/**
 * Both faces lie on top of each other and start with "normal" visible. Tabs 2 and 3 start with the
 * lock visible, since the view only removes locks and doesn't add them; tab 1 starts without one.
 */
const Tab = ({ tab }: { tab: number }) => (
  <Node name={`tab${tab}`} width={208} height={64} press>
    <Face name="normal" picture={sheetOf("quiet", 22)} active />
    <Face name="selected" picture={sheetOf("coral", 22)} active={false} />
    <Icon name="pencil" glyph="quill" size={26} right={14} y={4} active={false} />
    <Node name="lock" width={208} height={64} active={tab > 1}>
      <Sprite width={208} height={57} top={0} picture={plainOf("ink", 22)} opacity={0.45} />
      <Sprite size={30} right={14} y={4} picture="kit/glyph-30/white/padlock" />
      <Label name="txtName" on="ink" width={130} y={4} />
    </Node>
  </Node>
)

/**
 * The number in the name is the equipment location, which the view uses to build the slot's path.
 */
const Piece = ({ location }: { location: number }) => (
  <GoodsSlot name={`slot${location}`} size={100} level>
    <Sprite name="imgLook" size={34} left={-6} top={-6} picture="kit/token-34/violet/hanger" active={false} />
  </GoodsSlot>
)

/**
 * The name ends at 14 + 216 = 230, exactly where the value begins (322 - 14 - 78 = 230), so the
 * two labels can't overlap.
 */
const attribute = (
  <Node name="item" width={322} height={48}>
    <Label name="txtName" color="soft" align="left" left={14} width={216} />
    <Label name="txtValue" bold align="right" right={14} width={78} />
  </Node>
)

/**
 * The hero area ends `LOW` + 24 = 356 above the bottom, and the attributes reach up to 332 + 8 =
 * 340, which leaves a gap of 16. A change of `LOW` moves both edges together.
 */
export default (
  <Page background="">
    <Node name="page" live width={680} height={1004} top={232} bottom={44}>
      <Row name="tabs" width={680} height={64} top={0} gap={16}>
        {[1, 2, 3].map(tab => (
          <Tab tab={tab} />
        ))}
      </Row>
      <Node name="hero" live width={680} top={80} bottom={LOW + 24}>
        <Well width={680} inset={0} />
        <Sprite size={440} picture="kit/glow-440/white" />
        <Node name="model" width={10} height={10} y={-70} scale={1.7} />
        <Sprite name="imgMark" size={44} y={214} picture="kit/token-44/go/tick" active={false} />
        <Column name="left" width={100} left={14} top={14} bottom={14} gap={8} justify="between" live>
          {[1, 2, 3, 4, 5].map(location => (
            <Piece location={location} />
          ))}
        </Column>
        <Column name="right" width={100} right={14} top={14} bottom={14} gap={8} justify="between" live>
          {[6, 7, 8, 9, 10].map(location => (
            <Piece location={location} />
          ))}
        </Column>
        <Row name="others" width={400} height={80} bottom={92} gap={12}>
          <AccessorySlot kind="mount" size={80} />
          <AccessorySlot kind="artifact" size={80} />
          <AccessorySlot kind="relic" size={80} />
          <AccessorySlot kind="fate" size={80} />
        </Row>
        <Button name="btnUse" text="Use this set" width={300} bottom={10} />
        <InUse bottom={26} active={false} />
      </Node>
      <Well name="attributes" width={680} height={LOW} bottom={8}>
        <List name="scroll" row={attribute} columns={2} gap={4} pad={8} />
      </Well>
    </Node>
  </Page>
)
