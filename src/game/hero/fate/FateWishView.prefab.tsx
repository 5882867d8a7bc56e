/*
 * Lays out the full-screen wishing page: the tree with its preview cards, the panel with the
 * blessing bar and two priced buttons, and a help layer. The button texts are empty here because
 * the view writes them, and it reaches nodes by paths such as tree/card1. The help layer starts
 * inactive; once shown, a tap on it hides it again.
 */
import {
  Bar,
  Button,
  CloseButton,
  HelpButton,
  Label,
  Node,
  Page,
  ResourceStrip,
  Sheet,
  Sprite,
  Token,
} from "../../../ui/kit"
import { Price } from "../../shared/blocks"
import { FateSlot } from "./fateBlocks"

/** Positions of the preview cards. The rarest are at the top. */
const branches = [
  { x: -66, y: 244 },
  { x: 66, y: 244 },
  { x: -178, y: 120 },
  { x: 178, y: 120 },
  { x: -60, y: 104 },
  { x: 60, y: 104 },
  { x: -236, y: -8 },
  { x: -80, y: -28 },
  { x: 80, y: -28 },
  { x: 236, y: -8 },
]

/**
 * The order of branches numbers the cards: index 0 becomes card1 at size 118, index 2 becomes
 * card3 at size 104. The previewCounts of the view add up to ten cards, and each needs a branch
 * here.
 */
export default (
  <Page background="scenery/sakura/page">
    <ResourceStrip name="resRoot" top={20} />
    <CloseButton right={12} top={14} />
    <HelpButton left={18} top={20} />
    <Token name="btnPre" glyph="open-book" look="sky" size={72} left={18} top={110} />
    <Node name="tree" width={680} height={690} y={80}>
      <Sprite size={900} y={90} picture="kit/rays-900/white" opacity={0.4} />
      <Sprite width={680} height={690} picture="ui/atlas/fate/wishing-tree" />
      {branches.map(({ x, y }, i) => (
        <FateSlot name={`card${i + 1}`} size={i < 2 ? 118 : 104} x={x} y={y} />
      ))}
    </Node>
    <Sheet name="panel" left={0} right={0} bottom={0} height={330} look="paper" radius={36} foot solid />
    <Label text="Blessing" size="name" width={300} bottom={262} />
    <Bar name="blessing" width={600} height={40} look="violet" label="txtBlessing" bottom={212} />
    <Price name="price1" width={150} x={-160} bottom={144} />
    <Button name="btnWish1" text="" look="sky" width={280} x={-160} bottom={52} />
    <Price name="price2" width={150} x={160} bottom={144} />
    <Button name="btnWish2" text="" look="gold" width={280} x={160} bottom={52} />
    <Node name="help" width={720} height={1600} press={0} active={false}>
      <Sheet width={600} height={190} y={200} radius={28} />
      <Label name="txtHelp" lines={5} width={540} y={204} />
    </Node>
  </Page>
)
