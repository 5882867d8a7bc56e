/*
 * Lays out the tab for wearing cards: a ring of eight slots above an area that holds either the
 * list of suits or the bag with the cards of one suit. Both take the same place, 480 high from 636
 * down, and the bag starts inactive, so the view has to switch them as a pair. The view finds
 * nodes by name, for example `ring/place3` or `bag/txtName`, so a renamed node needs the same
 * change there.
 */
import { Badge, Empty, HelpButton, Icon, Label, List, Node, Plain, Sheet, Sprite, Token } from "../../../ui/kit"
import { CardWell, FateSlot } from "./fateBlocks"

const WIDTH = 640

const suit = (
  <Sheet name="suit" width={WIDTH} height={112} pad={0} press>
    <Label name="txtName" size="name" align="left" left={20} width={250} />
    <FateSlot name="card1" size={84} left={278} />
    <Label text="=" size="title" color="soft" width={40} left={366} />
    <FateSlot name="card2" size={84} left={410} />
    <Label text="+" size="title" color="soft" width={40} left={496} />
    <FateSlot name="card3" size={84} left={538} />
    <Badge right={-2} top={-4} active={false} />
  </Sheet>
)

/** Positions of the eight slots: clockwise on an ellipse, from the top. */
const places = [1, 2, 3, 4, 5, 6, 7, 8].map(place => {
  // Each place lies 45 degrees further on. Place 1 has turn 0 and gets x 0, y 164; place 2 gets x
  // 153, y 116; place 3 gets x 216, y 0. Sine gives x and cosine gives y, which puts the start at
  // the top.
  const turn = ((place - 1) * Math.PI) / 4
  return { place, x: Math.round(216 * Math.sin(turn)), y: Math.round(164 * Math.cos(turn)) }
})

/**
 * The ring follows the mask among the children, so its slots stay in front of the dimming while
 * the player picks one.
 */
export default (
  <Node width={720} height={1280}>
    <List name="suits" row={suit} gap={8} pad={[4, 8]} width={WIDTH + 16} height={480} top={636} />
    <Node name="bag" width={WIDTH} height={480} top={636} active={false}>
      <Token name="btnBack" glyph="left" look="quiet" size={64} left={0} top={0} />
      <Label name="txtName" size="name" width={460} top={14} />
      <CardWell list="cards" row="card" width={WIDTH} height={406} bottom={0} />
      <Empty text="No card of this suit yet" glyph="card-random" />
    </Node>
    <Node name="mask" width={1400} height={2400} press={0} active={false}>
      <Sprite width={1400} height={2400} picture="kit/plain-8/ink" opacity={0.6} />
      <Plain width={480} height={60} top={1240} radius={30}>
        <Label text="Which card makes room?" size="name" width={450} />
      </Plain>
    </Node>
    <Sprite name="ring" width={WIDTH} height={474} top={150} picture="kit/well-28/violet">
      <Sprite size={420} picture="kit/rays-420/white" opacity={0.35} />
      <Icon glyph="crystal-ball" size={150} color="gold" />
      {places.map(({ place, x, y }) => (
        <FateSlot name={`place${place}`} size={96} x={x} y={y} />
      ))}
      <HelpButton left={16} top={24} />
      <Token name="btnPre" glyph="open-book" look="sky" size={64} right={16} top={24} />
      <Token name="btnAttr" glyph="crossed-swords" look="coral" size={64} left={12} bottom={12} />
      <Token name="btnUse" glyph="person" look="go" size={64} right={12} bottom={12} />
    </Sprite>
  </Node>
)
