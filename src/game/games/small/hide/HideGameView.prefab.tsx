/*
 * Lays out the fox game: a picture to page through with arrows and dots, the remaining time above
 * it and the hint below. `btn` is an area without a picture of its own that lies over the image,
 * and tapping it is the guess.
 */
import { Bar, CloseButton, Dim, Label, Node, Page, PageDots, Sheet, Sprite, Title } from "../../../../ui/kit"

const arrow = (name: string, glyph: string, x: number) => (
  <Sprite name={name} size={84} x={x} picture={`kit/token-84/gold/${glyph}`} press={5} />
)

export default (
  <Page background="">
    <Dim still />
    <Node name="view" width={680} height={1080}>
      <Sheet look="paper" radius={40} width={680} height={1080} solid />
      <Title text="Where is the fox?" top={16} />
      <Label name="txtTime" bold color="warm" width={560} y={410} />
      <Bar name="pbTime" width={560} height={24} look="coral" y={376} progress={1} />
      <Sprite name="img" width={620} height={700} y={4} />
      <Node name="btn" width={210} height={190} x={110} y={-150} press={0} />
      <Label name="txtDesc" lines={2} width={600} y={-400} />
      <PageDots y={-462} />
      {arrow("btnLeft", "left", -286)}
      {arrow("btnRight", "right", 286)}
      <CloseButton right={-8} top={-16} />
    </Node>
  </Page>
)
