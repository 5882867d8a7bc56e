import { Mask, Node, RichText } from "../../ui/kit"
import type { Element } from "../../ui/kit/jsx-runtime"

export interface ScrollTextProps {
  /** The name of the text below `view/content`. */
  text: string
  width: number
  height: number
  size?: number
}

/** A text of any length in a well, `<name>/view/content/<text>`; it scrolls when it has to. */
export function ScrollText({ text, width, height, size = 25 }: ScrollTextProps): Element {
  return (
    <Node
      name="scroll"
      width={width}
      height={height}
      components={[{ type: "Sprite", picture: "kit/well-24/inset" }, { type: "ScrollView" }]}
    >
      <Mask name="view" width={width} height={height - 12}>
        <Node
          name="content"
          width={width}
          height={height - 12}
          top={0}
          anchorY={1}
          components={[
            { type: "Layout", kind: "vertical", resizeMode: "container", paddingTop: 10, paddingBottom: 10 },
          ]}
        >
          <RichText name={text} size={size} width={width - 40} />
        </Node>
      </Mask>
    </Node>
  )
}
