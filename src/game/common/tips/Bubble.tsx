/*
 * Builds the frame that bubbles share, with a clip that moves `view` and not the whole screen. The
 * children are siblings of `imgArr`, so that flipping it to turn the tail leaves them as they are.
 */
import { Node, Sprite } from "../../../ui/kit"
import type { Children, Element } from "../../../ui/kit/jsx-runtime"

/** The frame of all bubbles: `view/imgBg/imgArr`. What stands in it keeps its distance to the upper edge. */
export function Bubble({ width, height, children }: { width: number; height: number; children: Children }): Element {
  // The tail is a square of 30 on its corner, about 42 high, with its middle 2 above the lower
  // edge; some 19 of it stick out.
  return (
    <Node width={720} height={1280} components={[{ type: "Clip", clip: "pop", target: "view" }]}>
      <Node name="view" width={width} height={height}>
        <Node
          name="imgBg"
          width={width}
          height={height}
          components={[{ type: "Sprite", picture: "kit/sheet-28/white" }, { type: "BlockInput" }]}
        >
          <Node name="imgArr" width={width} height={height}>
            <Node name="tail" width={0} height={0} bottom={2} components={[{ type: "Widget", bottom: 2 }]}>
              <Sprite width={30} height={30} angle={45} picture="kit/plain-4/white" />
            </Node>
          </Node>
          {children}
        </Node>
      </Node>
    </Node>
  )
}
