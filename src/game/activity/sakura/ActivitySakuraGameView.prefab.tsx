/*
 * Lays out the board of a pipe puzzle with its level label, hint and buttons. The cells are built
 * from `SIDE` and `CELL`, the constants of the puzzle logic and layout, and each is named by its
 * index, by which the view finds it as `board/0` and so on. The view fills in pipes, light and
 * level.
 */
import { Button, CloseButton, HelpButton, Icon, Label, Node, Page, Plain, Row, Sheet, Sprite } from "../../../ui/kit"
import { CELL } from "./pipeLayout"
import { CELLS, SIDE } from "./pipes"

/** The height of a bar of light. */
const BAR = 12
/** The width of a bar. It overlaps the other arms in the centre and the pipe of the next cell. */
const BAR_WIDTH = (CELL + BAR) / 2 + 3

/**
 * Index 0 is the top left cell, and indices run along the rows. With a `SIDE` of 5, index 7 would
 * be column 2 of row 1, at x 0 and y `CELL`. The bars belong to `pipe`, so they turn with its
 * picture, while `glow` and `fitting` lie outside and stay upright. A bar's anchor is 6 from its
 * end, so it reaches `CELL / 2 + 3` from the centre, 3 into the next cell.
 */
const Cell = ({ index }: { index: number }) => (
  <Node
    name={String(index)}
    width={CELL}
    height={CELL}
    x={((index % SIDE) - (SIDE - 1) / 2) * CELL}
    y={((SIDE - 1) / 2 - Math.floor(index / SIDE)) * CELL}
    press={0}
  >
    <Plain look="ink" radius={16} width={CELL - 6} height={CELL - 6} opacity={0.32} />
    <Node name="pipe" width={CELL} height={CELL}>
      <Sprite name="picture" native />
      {[0, 1, 2, 3].map(arm => (
        <Node name={`arm${arm}`} width={CELL} height={CELL} angle={-90 * arm}>
          <Sprite
            name="bar"
            width={BAR_WIDTH}
            height={BAR}
            anchorX={BAR / 2 / BAR_WIDTH}
            picture="kit/plain-0/white"
            active={false}
          />
        </Node>
      ))}
    </Node>
    <Node name="glow" width={10} height={10} />
    <Sprite name="fitting" size={72} />
  </Node>
)

/**
 * The row `mix` explains how two colours combine; the view shows it only for puzzles with a yellow
 * lamp.
 */
export default (
  <Page background="">
    <Sprite width={1080} height={1800} picture="ui/atlas/festival/land_blossom" solid />
    <Plain look="night" radius={0} width={1400} height={2000} opacity={0.6} />
    <Sheet name="top" look="paper" top={20} width={420} height={84} pad={[8, 16]}>
      <Label name="txtLevel" size="title" />
    </Sheet>
    <Label text="Let every lamp shine in its own colour" color="white" width={640} top={124} />
    <Sheet look="night" radius={40} width={712} height={720} pad={0}>
      <Node name="board" width={SIDE * CELL} height={SIDE * CELL} y={4}>
        {Array.from({ length: CELLS }, (_, index) => (
          <Cell index={index} />
        ))}
      </Node>
    </Sheet>
    <Row name="mix" y={-410} height={60} gap={12} width={560}>
      <Sprite size={44} picture="kit/dot-44/62D3FF" />
      <Icon glyph="plus" size={28} />
      <Sprite size={44} picture="kit/dot-44/FF7466" />
      <Icon glyph="right" size={28} />
      <Sprite size={60} picture="ui/atlas/act_sakura_game2/fhj_ui_dp02" />
    </Row>
    <HelpButton left={16} top={24} />
    <CloseButton right={16} top={20} />
    <Button name="btnReset" text="Start over" look="violet" width={300} bottom={20} />
  </Page>
)
