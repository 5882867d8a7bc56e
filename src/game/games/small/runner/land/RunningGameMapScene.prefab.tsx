/*
 * Builds the node tree that the runner scene and its gates look up by name: track pieces, start
 * line, three gates and the parents for the figures. Renaming a node here breaks those lookups.
 */
import { Icon, Label, Node, Sprite } from "../../../../../ui/kit"
import { track } from "../pictures"
import { TrackSize } from "../RunningGameDefine"

/**
 * Four pieces stand one track length apart, the first one below the origin. The scene moves each
 * to the far end once it has passed.
 */
const PIECES = 4
const panel = { width: 320, height: 150 }

/**
 * Builds one half of a gate with both signs and all digits. `LevelChoice.show` then activates one
 * sign and the digit whose name equals the absolute number, so -6 shows the minus and `6`. Only 1
 * to 9 have a label, which limits the numbers a gate can display.
 */
const half = (name: string, x: number) => (
  <Node name={name} {...panel} x={x}>
    <Node name="num" {...panel}>
      <Node name="imgSign" {...panel}>
        <Sprite name="plus" {...panel} picture="kit/sheet-28/go">
          <Icon glyph="plus" size={56} x={-34} y={3} />
        </Sprite>
        <Sprite name="minus" {...panel} picture="kit/sheet-28/danger">
          <Icon glyph="minus" size={56} x={-34} y={3} />
        </Sprite>
      </Node>
      <Node name="imgNum" width={90} height={110} x={34}>
        {Array.from({ length: 9 }, (_, i) => (
          <Label
            name={`${i + 1}`}
            text={`${i + 1}`}
            fontSize={84}
            bold
            color="white"
            outline="ink"
            width={90}
            height={110}
          />
        ))}
      </Node>
    </Node>
  </Node>
)

export default (
  <Node width={720} height={1600}>
    <Node name="track" width={10} height={10}>
      {Array.from({ length: PIECES }, (_, i) => (
        <Sprite name={`track_${i + 1}`} {...track} y={(i - 1) * TrackSize.y} picture="games/runner/track" />
      ))}
    </Node>
    <Sprite name="start" width={680} height={110} y={-180} picture="games/runner/line" />
    <Node name="chooseLevel" width={10} height={10} y={1000}>
      {[0, 1, 2].map(id => (
        <Node name={`chooseLevel_${id}`} width={700} height={150}>
          {half("leftChoice", -168)}
          {half("rightChoice", 168)}
          <Sprite width={36} height={190} y={10} picture="games/runner/post" />
        </Node>
      ))}
    </Node>
    <Node name="feet" width={10} height={10} />
    <Node name="player" width={10} height={10} />
    <Node name="unit" width={10} height={10} />
  </Node>
)
