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
  { x: -70, y: 250 },
  { x: 70, y: 250 },
  { x: -160, y: 130 },
  { x: 160, y: 130 },
  { x: -50, y: 110 },
  { x: 60, y: 110 },
  { x: -235, y: -10 },
  { x: -80, y: -30 },
  { x: 80, y: -30 },
  { x: 235, y: -10 },
]

export default (
  <Page background="scenery/sakura/page">
    <ResourceStrip name="resRoot" top={20} />
    <CloseButton right={12} top={14} />
    <HelpButton left={18} top={20} />
    <Token name="btnPre" glyph="open-book" look="sky" size={72} left={18} top={110} />
    <Node name="tree" width={640} height={680} top={190}>
      <Sprite size={620} y={90} picture="kit/rays-620/gold" opacity={0.6} />
      <Sprite size={700} y={40} picture="kit/glyph-700/pink/beech" opacity={0.5} />
      {branches.map(({ x, y }, i) => (
        <FateSlot name={`card${i + 1}`} size={i < 2 ? 118 : 104} x={x} y={y} />
      ))}
    </Node>
    <Sheet name="panel" left={0} right={0} bottom={0} height={330} look="paper" radius={36} solid />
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
