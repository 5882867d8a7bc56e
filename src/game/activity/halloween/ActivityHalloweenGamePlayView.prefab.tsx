/*
 * Lays out a chapter of the match-3 game: the monsters with their health bars, the board of beads,
 * and a strip for the title and the moves left. Monsters and cells get their places from
 * `beadLayout`, which the view and `BeadBoard` also use, so shots and falling beads line up with
 * the picture. Both find the nodes by name, so names and code have to change together.
 */
import { Bar, CloseButton, Label, Node, Page, Plain, Sheet, Skeleton, Sprite } from "../../../ui/kit"
import { monsters, PITCH, placeOf } from "./beadLayout"
import { CELLS } from "./beads"

/**
 * Used twice, for the fixed squares and for the beads that move over them.
 */
const cells = Array.from({ length: CELLS }, (_, cell) => cell)

/**
 * Monster names count from 1 and bead names from 0: the first monster is `enemy1`, the first bead
 * `0`. The beads have a parent of their own, so a dragged bead that is brought to the front
 * changes its order among beads only, and the squares stay behind.
 */
export default (
  <Page background="scenery/night/page">
    <Node name="map" width={710} height={710} y={-250}>
      {monsters.map((place, i) => (
        <Node name={`enemy${i + 1}`} width={150} height={150} {...place}>
          <Node name="model" width={10} height={10} y={-70} />
          <Bar name="pbHp" look="harm" width={104} height={20} y={-92} />
        </Node>
      ))}
      <Skeleton
        skeleton="figure/person/witch"
        defaultAnimation="idle"
        width={10}
        height={10}
        x={-84}
        y={366}
        scale={0.8}
      />
      <Plain look="ink" radius={36} width={712} height={712} y={2} opacity={0.72} />
      {cells.map(cell => (
        <Plain look="night" radius={24} width={PITCH - 6} height={PITCH - 6} {...placeOf(cell)} opacity={0.5} />
      ))}
      <Node name="beads" width={710} height={710}>
        {cells.map(cell => (
          <Node name={String(cell)} width={PITCH} height={PITCH} {...placeOf(cell)}>
            <Sprite name="icon" size={104} />
          </Node>
        ))}
      </Node>
    </Node>
    <Sheet name="top" look="night" top={16} width={440} height={108} gap={4} pad={[8, 16]}>
      <Label name="txtTitle" size="name" on="night" />
      <Label name="txtMoves" size="name" color="gold" />
    </Sheet>
    <CloseButton right={16} top={20} />
  </Page>
)
