import { BlockInput, type Children, type Element, Node, Sheet, Title } from "../../../ui/kit"

interface PanelProps {
  title: string
  height?: number
  children?: Children
}

/** A panel over the farm, from `imgMask` to `imgTitle`. The buttons below it stay in reach: they open and close it. */
export function Panel({ title, height = 880, children }: PanelProps): Element {
  const below = 190
  const edges = { type: "Widget", left: 0, right: 0, top: 0 } as const
  return (
    <Node
      width={720}
      height={1280}
      components={[
        { ...edges, bottom: 0 },
        { type: "Clip", clip: "drop" },
      ]}
    >
      <BlockInput name="imgMask" width={720} height={1280 - below} top={0} components={[{ ...edges, bottom: below }]} />
      <Sheet
        look="paper"
        radius={40}
        width={684}
        height={height}
        pad={[16, 16, 24, 16]}
        gap={16}
        justify="start"
        solid
        bottom={below - 10}
      >
        <Title text={title} />
        {children}
      </Sheet>
    </Node>
  )
}
