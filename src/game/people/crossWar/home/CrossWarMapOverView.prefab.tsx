/*
 * Draws the server's maps as round islands in a sea, with the holy map in the middle and dotted
 * lines leading to the other four. The constants give positions and sizes, from which both the
 * water and the tappable map nodes are generated. The top node holds the title, the score, the
 * remaining time and the close button.
 */
import { Bar, CloseButton, Icon, Label, Mask, Node, Page, Sheet, Sprite, Title } from "../../../../ui/kit"

interface Place {
  /**
   * Becomes part of the node's name, such as node5. The view looks nodes up by the ids of
   * configScene, so the two must agree.
   */
  id: number
  /**
   * File name of the picture under ui/atlas/cross_warmap.
   */
  land: string
  x: number
  y: number
  /**
   * Diameter of the round map. It must be even, because Shore puts half of it into picture names:
   * 230 gives a sprite of 326 with plain-163.
   */
  size: number
}

/** The maps of a server: four around the map of the holy objects. */
const holy: Place = { id: 5, land: "sakura", x: 0, y: 0, size: 290 }
const around: Place[] = [
  { id: 1, land: "meadow", x: -200, y: 330, size: 230 },
  { id: 2, land: "autumn", x: 200, y: 330, size: 230 },
  { id: 3, land: "desert", x: -200, y: -330, size: 230 },
  { id: 4, land: "snow", x: 200, y: -330, size: 230 },
]
/** Width of a landscape's picture, as a multiple of its height. */
const LAND_RATIO = 600 / 320
/** Positions of the dots between two maps, as fractions of the distance. */
const steps = [0.42, 0.49, 0.56, 0.63]

/** Shallow water around a map. */
const Shore = ({ x, y, size }: Place) => (
  <Node width={size + 100} height={size + 100} x={x} y={y + 20}>
    <Sprite size={size + 96} picture={`kit/plain-${size / 2 + 48}/white`} opacity={0.22} />
    <Sprite size={size + 56} picture={`kit/plain-${size / 2 + 28}/white`} opacity={0.35} />
  </Node>
)

/**
 * The sea and content nodes share their size and offset, so the same x and y mean the same point
 * in both. The extra 20 on shores and dots matches the y of 20 that the picture has inside its map
 * node. For the map at (-200, 330), the first dot lies at (-200 * 0.42, 330 * 0.42 + 20), which is
 * (-84, 158.6).
 */
export default (
  <Page background="kit/plain-8/sky">
    <Node name="sea" width={720} height={1060} y={-60}>
      {[holy, ...around].map(Shore)}
      {around.flatMap(({ x, y }) =>
        steps.map(part => (
          <Sprite size={18} x={x * part} y={y * part + 20} picture="kit/plain-9/white" opacity={0.9} />
        )),
      )}
      <Icon glyph="paper-boat" size={84} x={290} y={20} />
      <Icon glyph="paper-boat" size={60} x={-300} y={-60} opacity={0.8} />
    </Node>
    <Node name="top" width={720} height={240} top={16}>
      <Title text="Where to?" width={380} top={0} />
      <Sheet name="score" row live width={250} height={56} left={100} top={92} radius={26} pad={0} gap={8}>
        <Icon glyph="laurel-crown" size={34} color="gold" />
        <Label name="txtNum" bold hug width={190} />
      </Sheet>
      <Sheet name="time" width={250} height={56} right={100} top={92} pad={0} radius={24}>
        <Icon glyph="hourglass" size={34} color="coral" left={16} />
        <Label name="txtTime" bold width={170} right={20} top={2} />
        <Bar name="pbTime" width={170} height={14} look="gold" right={20} top={33} />
      </Sheet>
      <CloseButton right={16} top={0} />
    </Node>
    <Node name="content" width={720} height={1060} y={-60}>
      {[...around, holy].map(({ id, land, x, y, size }) => (
        <Node name={`node${id}`} width={size + 20} height={size + 60} x={x} y={y} press={5}>
          <Sprite size={size + 20} y={20} picture={`kit/knob-${size + 20}/paper`} />
          <Mask shape="ellipse" width={size} height={size} y={20}>
            <Sprite width={size * LAND_RATIO} height={size} picture={`ui/atlas/cross_warmap/${land}`} />
          </Mask>
          <Sprite size={size + 16} y={20} picture={`kit/hoop-${size + 16}/paper`} />
          <Sheet name="sign" width={212} height={76} bottom={0} radius={24} pad={0}>
            <Label name="txtName" bold width={196} top={5} />
            <Label name="txtLevel" size="small" color="soft" width={196} top={37} />
          </Sheet>
          {id === holy.id && (
            <Sprite name="imgLock" size={64} y={30} picture="kit/token-64/quiet/padlock" active={false} />
          )}
        </Node>
      ))}
    </Node>
  </Page>
)
