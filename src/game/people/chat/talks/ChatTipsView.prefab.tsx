/*
 * Lays out the small menu with three actions on a player. `ChatTipsView.ts` moves `view`, hides
 * `addFriend` for friends and then shortens the background `imgArr`.
 */
import { Button, Node, Sprite } from "../../../../ui/kit"

/**
 * The background must cover this size after scaling and turning: 200 × 1.24 gives the height 248,
 * and 177 × 1.24 gives about 220.
 */
const size = { width: 220, height: 248 }

export default (
  <Node width={720} height={1280} components={[{ type: "Clip", clip: "pop", target: "view" }]}>
    <Node name="view" {...size}>
      <Node
        name="imgBg"
        live
        {...size}
        components={[{ type: "Layout", kind: "vertical", justify: "center", spacingY: 8 }]}
      >
        {/* Turned by 90 degrees: its width is the height of the menu. */}
        <Sprite
          name="imgArr"
          width={200}
          height={177}
          angle={90}
          scale={1.24}
          picture="kit/plain-20/ink"
          components={[{ type: "BlockInput" }, { type: "LayoutItem", free: true }]}
        />
        <Button name="btnBlack" text="Block" look="quiet" small width={188} />
        <Button name="btnInform" text="Report" look="quiet" small width={188} />
        <Button name="addFriend" text="Befriend" small width={188} />
      </Node>
    </Node>
  </Node>
)
