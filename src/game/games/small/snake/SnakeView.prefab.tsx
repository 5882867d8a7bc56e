import { Button, CloseButton, Label, Node, Page, Sheet, Sprite } from "../../../../ui/kit"
import { fills } from "../rects"
import { gardens } from "./gardens"
import { land } from "./pictures"

/** Where the gardens' origin lies on the screen, and their picture's middle below it. */
const [ORIGIN, MIDDLE] = [400, -240]
const way = { look: "gold", width: 132, height: 112 } as const

export default (
  <Page background="scenery/forest/page">
    <Node name="levels" width={10} height={10} y={ORIGIN}>
      {gardens.map((garden, i) => (
        <Node name={String(i + 1)} width={10} height={10} active={i === 0}>
          <Sprite width={land.width} height={land.height} y={MIDDLE} picture={`games/snake/garden${i + 1}`} />
          {Object.entries(garden).map(([name, rect]) => (
            <Node name={name} {...fills(rect)}>
              {name === "gdApple" && <Sprite size={60} picture="games/snake/apple" />}
            </Node>
          ))}
          <Node name="snake" width={10} height={10} />
        </Node>
      ))}
    </Node>
    <Sprite width={360} height={72} top={24} picture="kit/ribbon/coral">
      <Label text="Bring the snake home" size="name" on="coral" width={280} y={7} />
    </Sprite>
    <Sheet look="paper" radius={40} width={1400} height={900} y={-590} solid />
    <Sprite name="level" width={104} height={48} x={-276} y={-188} picture="kit/plain-24/inset">
      <Label name="txtLevel" size="name" width={90} />
    </Sprite>
    <Node name="btn" width={440} height={260} y={-330}>
      <Button name="btnUp" icon="up" {...way} y={62} />
      <Button name="btnLeft" icon="left" {...way} x={-148} y={-62} />
      <Button name="btnDown" icon="down" {...way} y={-62} />
      <Button name="btnRight" icon="right" {...way} x={148} y={-62} />
    </Node>
    <Button name="btnReset" text="Start over" icon="clockwise-rotation" look="quiet" width={260} y={-520} />
    <CloseButton right={16} top={20} />
  </Page>
)
