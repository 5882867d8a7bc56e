/*
 * Lays out the screen of a mining round as a tree of named nodes: the shaft with board, ores,
 * chests and boss, a head with the tallies, and four result sheets that start hidden. It has no
 * behaviour of its own; pictures, counts and some positions are left open for the view to fill in
 * by node name. Board, ores and chests take their columns from the same `columns` list and
 * `columnX`, which keeps them aligned. Order in the tree matters, as later nodes cover earlier
 * ones: the rock comes first, and the shade comes before the result sheets.
 */
import {
  Bar,
  Button,
  type Children,
  CloseButton,
  HelpButton,
  Icon,
  Label,
  Node,
  Page,
  Plain,
  Row,
  Sheet,
  Skeleton,
  Sprite,
  Title,
  Token,
  Well,
} from "../../../ui/kit"
import { BOARD_ROWS, COLUMNS } from "./PickaxeBoard"
import { COLUMN, columnX, ORE_ROW, ORE_ROWS } from "./shaft"

/**
 * Returns the numbers from 0 to `count` - 1: a count of 3 gives 0, 1 and 2. They become parts of
 * node names, so rows and columns are numbered from 0.
 */
const rowsOf = (count: number) => Array.from({ length: count }, (_, row) => row)
const columns = rowsOf(COLUMNS)

/**
 * A pickaxe with its level in the lower right corner. It is 14 smaller than a column, which leaves
 * a gap between neighbours. The cells of the board and `hand` both use it, so a piece looks the
 * same in either place. The icon has no picture yet.
 */
const Piece = ({ name }: { name: string }) => (
  <Node name={name} width={COLUMN - 14} height={COLUMN - 14}>
    <Sprite name="icon" size={106} y={4} />
    <Label name="lv" size="small" on="ink" bold width={60} x={28} y={-40} />
  </Node>
)

/**
 * Named by its column alone; the row comes from the parent, so the cell in row 0 and column 1 is
 * `1` within `ore0`. `coinGet` starts hidden and holds the label for the coins.
 */
const Ore = ({ column }: { column: number }) => (
  <Node name={String(column)} width={112} height={112} x={columnX(column)}>
    <Sprite name="icon" size={112} />
    <Node name="coinGet" width={130} height={40} active={false}>
      <Icon glyph="two-coins" size={32} color="gold" x={-36} />
      <Label name="count" size="name" on="gold" width={90} x={26} />
    </Node>
  </Node>
)

/**
 * Named by its column like an ore, and placed with the same `columnX`, so each chest ends one
 * column of the shaft.
 */
const Chest = ({ column }: { column: number }) => (
  <Node name={String(column)} width={110} height={110} x={columnX(column)}>
    <Skeleton name="chest" skeleton="effect/screen/Qx_tx_baoxiang" defaultAnimation="idle" y={-50} />
  </Node>
)

/**
 * The label gets what the other parts leave of the width: icon 36, gap 8 and padding of 12 on
 * either side make 68. The default of 150 therefore leaves 82 for the count. Anyone who changes
 * the icon, gap or padding has to adjust the 68.
 */
const Tally = ({ name, glyph, width = 150 }: { name: string; glyph: string; width?: number }) => (
  <Sheet name={name} look="paper" width={width} height={60} row live radius={22} gap={8} pad={[4, 12]}>
    <Icon glyph={glyph} size={36} color="gold" />
    <Label name="count" size="name" width={width - 68} hug />
  </Sheet>
)

/** The result of a round: its chests, gifts and coins, and the buttons in `children`. */
const Result = ({
  name,
  title,
  isWon,
  hint,
  children,
}: {
  /**
   * The four sheets contain tallies with identical names, so this name is what tells them apart.
   */
  name: string
  title: string
  /**
   * Makes the sheet 70 higher for the larger chest, which plays `idle1` instead of `idle`, and
   * turns the title gold. With a hint, a won sheet is 470 + 76 = 546 high and a lost one 400 + 76
   * = 476.
   */
  isWon?: boolean
  /** Adds a line that the view fills. */
  hint?: boolean
  children: Children
}) => (
  <Sheet
    name={name}
    look="paper"
    radius={40}
    width={580}
    height={(isWon ? 470 : 400) + (hint ? 76 : 0)}
    gap={16}
    pad={24}
    active={false}
    solid
  >
    <Skeleton
      skeleton="effect/screen/Qx_tx_baoxiang"
      defaultAnimation={isWon ? "idle1" : "idle"}
      width={200}
      height={isWon ? 220 : 150}
      y={isWon ? -55 : -20}
    />
    <Row gap={12} height={70}>
      <Tally name="chests" glyph="locked-chest" />
      <Tally name="gifts" glyph="present" />
      <Tally name="coins" glyph="two-coins" width={190} />
    </Row>
    {hint && <Label name="txtHint" lines={2} color="soft" />}
    <Row gap={24} height={84}>
      {children}
    </Row>
    <Title text={title} look={isWon ? "gold" : "violet"} width={460} top={-30} />
  </Sheet>
)

/**
 * In the shaft, the backing `row0` and the pieces' row `0` both lie at -COLUMN times the row, so
 * each piece sits on its own backing. The two are separate nodes, with the ores, chests and boss
 * between them in the tree, which puts the pieces in front of everything they pass. The buttons,
 * ore rows, chests, boss and `hand` have no height set here and need to be placed by code.
 */
export default (
  <Page background="scenery/cave/page">
    <Node name="map" width={720} height={130} top={176}>
      <Node name="shaft" width={720} height={130}>
        <Sprite name="rock" width={760} height={2700} picture="kit/plain-32/33283F" />
        <Well name="bg" look="ink" radius={32} width={760} height={680} />
        {rowsOf(BOARD_ROWS).map(row => (
          <Node name={`row${row}`} width={680} height={COLUMN} y={-COLUMN * row}>
            {columns.map(column => (
              <Plain look="paper" radius={22} width={118} height={118} x={columnX(column)} />
            ))}
          </Node>
        ))}
        <Row name="buttons" width={680} height={96} gap={16}>
          <Token name="recycle" glyph="trash-can" look="quiet" size={88} />
          <Button name="miningBtn" text="Drop!" look="gold" width={250} height={88} />
          <Button name="buyAxeBtn" price look="go" width={230} height={88} label="txtPrice" />
        </Row>
        {rowsOf(ORE_ROWS).map(row => (
          <Node name={`ore${row}`} width={680} height={ORE_ROW}>
            {columns.map(column => (
              <Ore column={column} />
            ))}
          </Node>
        ))}
        <Node name="end" width={680} height={110}>
          {columns.map(column => (
            <Chest column={column} />
          ))}
        </Node>
        <Node name="boss" width={680} height={250}>
          <Node name="tx" width={100} height={100} y={-110} />
          <Bar name="pbBossHp" look="harm" width={360} height={30} y={112} />
        </Node>
        {rowsOf(BOARD_ROWS).map(row => (
          <Node name={String(row)} width={680} height={COLUMN} y={-COLUMN * row}>
            {columns.map(column => (
              <Node name={String(column)} width={COLUMN - 14} height={COLUMN - 14} x={columnX(column)}>
                <Piece name="piece" />
              </Node>
            ))}
          </Node>
        ))}
        <Piece name="hand" />
      </Node>
    </Node>

    <Sheet name="top" look="night" top={12} left={12} right={12} width={696} height={148} gap={8} pad={[12, 16]}>
      <Label name="txtTitle" size="title" on="night" width={560} />
      <Row gap={12} height={64}>
        <Tally name="coin" glyph="two-coins" width={200} />
        <Tally name="gift" glyph="present" width={124} />
        <Sheet name="box" look="gold" width={316} height={60} row radius={22} gap={8} pad={[4, 12]} press>
          <Icon glyph="locked-chest" size={36} />
          <Label name="count" size="name" on="gold" width={48} />
          <Label name="txtNeeded" size="small" on="gold" lines={2} align="left" />
        </Sheet>
      </Row>
    </Sheet>
    <Plain name="firstMention" look="ink" width={660} height={64} radius={24} bottom={26} opacity={0.9}>
      <Label text="Put two of a kind together, then let them all drop." size="small" color="white" width={630} />
    </Plain>
    <Plain name="shade" look="ink" radius={0} width={1400} height={2000} opacity={0.62} active={false} />
    <CloseButton right={4} top={2} />
    <HelpButton size={56} left={26} top={18} />

    <Result name="finish" title="Cleared!" isWon>
      <Button name="btnGoNext" text="Deeper!" look="go" width={260} />
    </Result>
    <Result name="fail" title="Not deep enough" hint>
      <Button name="btnContinue" text="Once more" look="go" width={260} />
    </Result>
    <Result name="isInherit" title="Shaft cleared!" isWon hint>
      <Button name="btnOut" text="Leave" look="quiet" width={200} />
      <Button name="btnInherit" text="Take it all along" look="gold" width={300} />
    </Result>
    <Result name="isDone" title="Shaft cleared!" isWon>
      <Button name="btnDone" text="Hooray!" look="gold" width={260} />
    </Result>
  </Page>
)
