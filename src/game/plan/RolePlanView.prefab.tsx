/*
 * Lays out an empty window for plans: a paper sheet over a dimmed screen, with title, tabs and
 * close button.
 */
import { CloseButton, Dim, Node, Sheet, Tabs, Title } from "../../ui/kit"

/**
 * Shared left and right margins; the root adds top and bottom, so it stretches to all four edges.
 */
const whole = { type: "Widget", left: 0, right: 0 } as const

export default (
  <Node width={720} height={1280} components={[{ ...whole, top: 0, bottom: 0 }]}>
    <Dim />
    <Sheet
      name="bg"
      look="paper"
      radius={40}
      width={716}
      height={1220}
      top={40}
      solid
      components={[{ type: "Widget", top: 40, bottom: 20 }]}
    />
    <Title LanguageNo={0} width={460} top={52} components={[{ type: "Widget", top: 52 }]} />
    <Tabs width={688} tab={218} top={136} components={[{ type: "Widget", top: 136 }]} />
    <CloseButton right={6} top={30} components={[{ type: "Widget", right: 6, top: 30 }]} />
  </Node>
)
