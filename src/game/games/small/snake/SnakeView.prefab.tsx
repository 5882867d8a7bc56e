/*
 * Lays out the snake puzzle's page, with all levels stacked in one place and only the first
 * active. Each rectangle of a level becomes a node under its own name, and SnakeView reads the
 * positions back from these nodes, activates the level it needs and adds cells to that level's
 * "snake" node. Node names therefore tie the page to the view's code.
 */
import { Button, CloseButton, Icon, Label, Node, Page, Sheet, Sprite } from "../../../../ui/kit"
import { fillRect } from "../rects"
import { levels } from "./levels"
import { background } from "./pictures"

/**
 * The level picture is centred at 400 - 240 = 160 and is 600 high, so it ends at -140, where the
 * paper sheet begins (-590 + 450). Move them together.
 */
const LEVELS_Y = 400
/** Relative to the levels. */
const PICTURE_Y = -240
/**
 * The offsets below leave gaps of 148 - 132 = 16 between columns and 124 - 112 = 12 between rows.
 */
const arrow = { look: "gold", width: 132, height: 112 } as const

export default (
  <Page background="scenery/forest/page">
    <Node name="levels" width={10} height={10} y={LEVELS_Y}>
      {levels.map((level, i) => (
        <Node name={String(i + 1)} width={10} height={10} active={i === 0}>
          <Sprite
            width={background.width}
            height={background.height}
            y={PICTURE_Y}
            picture={`games/snake/level${i + 1}`}
          />
          {Object.entries(level).map(([name, rect]) => (
            <Node name={name} {...fillRect(rect)}>
              {name === "gdApple" && <Sprite size={60} picture="games/snake/apple" />}
            </Node>
          ))}
          <Node name="snake" width={10} height={10} />
        </Node>
      ))}
    </Node>
    <Sprite width={480} height={72} top={24} picture="kit/ribbon/coral">
      <Label text="Bring the snake home" size="name" on="coral" width={390} y={7} />
    </Sprite>
    <Sheet look="paper" radius={40} width={1400} height={900} y={-590} solid />
    <Sprite name="level" width={136} height={48} x={-260} y={-188} picture="kit/plain-24/inset">
      <Icon glyph="flying-flag" size={32} color="coral" left={14} />
      <Label name="txtLevel" size="name" left={50} right={10} />
    </Sprite>
    <Node name="btn" width={440} height={260} bottom={164}>
      <Button name="btnUp" icon="up" {...arrow} y={62} />
      <Button name="btnLeft" icon="left" {...arrow} x={-148} y={-62} />
      <Button name="btnDown" icon="down" {...arrow} y={-62} />
      <Button name="btnRight" icon="right" {...arrow} x={148} y={-62} />
    </Node>
    <Button name="btnReset" text="Start over" icon="clockwise-rotation" look="quiet" width={260} bottom={50} />
    <CloseButton right={16} top={20} />
  </Page>
)
