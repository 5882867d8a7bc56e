import { holyPlacesOf, lands } from "../../../../../../content/crossWar/lands"
import { GROUND, HEIGHT, thingsOf, WIDTH } from "../../../../../../content/crossWar/landscape"
import { Node, Sprite } from "../../../../../ui/kit"

/** The landing map is eight times smaller than the land, and shows this picture at twice its size. */
const SCALE = 1 / 16
const TILE = 208
const COLUMNS = 9
const ROWS = 5
/** Only every fourth plant is drawn. */
const PLANT_STEP = 4

const grid = Array.from({ length: COLUMNS * ROWS }, (_, i) => ({
  x: ((i % COLUMNS) - (COLUMNS - 1) / 2) * TILE,
  y: (Math.floor(i / COLUMNS) - (ROWS - 1) / 2) * TILE,
}))

/** The picture of a land on the landing map and the mini-map. */
export const Overview = ({ land }: { land: string }) => {
  const things = thingsOf(lands.find(({ name }) => name === land)!)
  const plants = things.filter(({ depth, boss }) => depth !== GROUND && !boss).filter((_, i) => i % PLANT_STEP === 0)
  return (
    <Node width={WIDTH * SCALE} height={HEIGHT * SCALE}>
      {grid.map(({ x, y }) => (
        <Sprite size={TILE + 1} x={x} y={y} picture={`props/ground-${land}-0`} />
      ))}
      <Sprite width={WIDTH * SCALE + 8} height={HEIGHT * SCALE + 8} picture="kit/ring-24/white" opacity={0.7} />
      {holyPlacesOf(land).map(({ x, y }) => (
        <Sprite size={190} x={x * SCALE} y={y * SCALE} picture="props/holy-floor" />
      ))}
      {plants
        .sort((a, b) => a.depth - b.depth)
        .map(({ prefab, x, y }) => (
          <Sprite width={28} height={35} x={x * SCALE} y={y * SCALE + 14} picture={`props/${prefab}`} />
        ))}
    </Node>
  )
}
