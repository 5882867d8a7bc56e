/*
 * Lays out the jumping game from the rectangles in `track`, so that the nodes which the view
 * measures match the painted stage. The hero's node is anchored at its bottom, as the view's hit
 * box starts at the node's y and extends upwards. The two tips share one place because the view
 * shows at most one of them.
 */
import { Button, Dim, Label, Node, Page, Plain, Sheet, Sprite, Title } from "../../../../ui/kit"
import { fillRect } from "../rects"
import { stage } from "./pictures"
import { track } from "./track"

/**
 * Splits off the hero, which needs its own anchor; the other rectangles become plain nodes in `bg`
 * that the view finds by name.
 */
const { container, ...places } = track
const hero = fillRect(container)

export default (
  <Page background="">
    <Dim />
    <Node name="bg" width={716} height={1100}>
      <Sheet look="paper" radius={40} width={704} height={1052} y={-24} solid />
      <Sprite
        width={stage.width}
        height={stage.height}
        y={stage.top - stage.height / 2}
        picture="games/jumping/stage"
      />
      {Object.entries(places).map(([name, rect]) => (
        <Node name={name} {...fillRect(rect)} />
      ))}
      <Title text="Think, then jump" top={64} />
      <Plain name="bgTips" look="paper" radius={28} width={560} height={72} y={350}>
        <Label name="txtTip1" text="Sit on your hands. Touch nothing at all." bold width={520} left={20} />
        <Label name="txtTip2" text="Trust the air, and don't jump." bold width={520} left={20} />
      </Plain>
    </Node>
    <Node name="container" {...hero} anchorY={0} />
    <Sprite name="imgTop" width={300} height={200} y={190} picture="games/jumping/gift" active={false}>
      <Label text="Free! Tap!" size="title" on="danger" width={260} y={-104} />
    </Sprite>
    <Button name="btnJump" text="Jump!" look="gold" width={420} height={120} y={-435} />
  </Page>
)
