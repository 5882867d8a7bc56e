import { update } from "../../base/update"
import type { PrefabComponent } from "../../engine/Prefab"
import { type Box, build, childrenOf, place, type Size, screen, wrap } from "./build"
import { CloseButton } from "./controls"
import type { Children, Element } from "./jsx-runtime"
import { Column, type Gap, Node, type Pad, placeAtEdges, placeFreely, Row } from "./layout"
import { Tabs } from "./lists"
import { Sprite } from "./nodes"
import { type Look, plainOf } from "./paper"
import { Sheet } from "./surfaces"
import { Label } from "./text"

/** A window's title, on a ribbon. */
export function Title({ text, LanguageNo, look = "coral", width = 432 }: TitleProps): Element {
  return (
    <Sprite name="imgTitle" width={width} height={72} picture={`kit/ribbon/${look}`}>
      <Label name="txtTitle" text={text} LanguageNo={LanguageNo} size="title" on={look} width={width - 120} y={7} />
    </Sprite>
  )
}

interface TitleProps {
  text?: string
  LanguageNo?: number
  look?: Look
  width?: number
}

/** A dark overlay behind a view, which blocks touches. A tap on it closes the view, unless `still` is set. */
export function Dim({ still }: { still?: boolean }): Element {
  return overlay(still ? STILL : "imgMask", [{ type: "BlockInput" }])
}

/** The name of the overlay of views that aren't closed by a tap beside them. */
export const STILL = "imgStill"

/** A dark overlay behind a pop-up. It doesn't block touches: the view handles taps beside the pop-up. */
export function Shade(): Element {
  return overlay("imgShade")
}

/** Larger than the screen, so that its edges stay out of sight during the view's opening animation. */
function overlay(name: string, more: PrefabComponent[] = []): Element {
  const beyond = 200
  const edges = { left: -beyond, right: -beyond, top: -beyond, bottom: -beyond }
  return (
    <Sprite
      name={name}
      width={screen.width + beyond * 2}
      height={screen.height + beyond * 2}
      picture={plainOf("ink", 8)}
      opacity={0.62}
      components={[{ type: "Widget", ...edges }, ...more]}
    />
  )
}

/** Fills the screen on every phone. */
const fillScreen: PrefabComponent = { type: "Widget", left: 0, right: 0, top: 0, bottom: 0 }

interface WindowProps extends Size {
  title?: string
  /** The title's text id, if it must have a certain one; 0 if code sets the title. */
  LanguageNo?: number
  /** The title's colour. */
  look?: Look
  /** True adds the tabs of a tabbed view above the window; an element adds other tabs. */
  tabs?: boolean | Element
  /** The width of one tab. */
  tab?: number
  /** Adds the close button; true by default. */
  close?: boolean
  /** The dark overlay. A tap on it closes the view, does nothing ("still"), or is left to the view ("shade"). */
  mask?: boolean | "shade" | "still"
  /** The name of a node around everything but the overlay, if code needs one. */
  container?: string
  /** Adapts the window's height at runtime to the visible children. Needs a `container`. */
  live?: boolean
  gap?: Gap
  pad?: Pad
  /** Drawn above the window, relative to the centre of the screen. */
  beside?: Children
  children?: Children
}

/**
 * A window with its children one below the other: `imgMask`, `bg`, `imgTitle/txtTitle`, `btnClose`. Without a height it
 * is as high as its children.
 */
export function Window({ close = true, mask = true, container, ...props }: WindowProps): Box {
  const { title, LanguageNo, look, tabs, tab, live, gap = 16, pad, width = 664, height, beside, children } = props
  const titled = title !== undefined || LanguageNo !== undefined
  const paper = build(
    <Sheet
      look="paper"
      radius={40}
      pad={pad ?? [titled ? 16 : 32, 16, 24, 16]}
      solid
      justify="start"
      width={width}
      height={height}
      gap={gap}
      live={live}
      fits={live}
    >
      {titled && (
        <Title text={title} LanguageNo={LanguageNo || undefined} look={look} width={Math.min(432, width - 120)} />
      )}
      {height ? (
        <Column grow justify="center" gap={gap}>
          {children}
        </Column>
      ) : (
        children
      )}
    </Sheet>,
    { width, height: height ?? screen.height - 160 },
  )
  const size = { width, height: paper.height }
  const nodes = [
    ...(tabs
      ? placeFreely(
          [
            // The tabs end before the close button.
            <TabsBehind width={width - (close ? 80 : 56)} left={close ? 20 : 28}>
              {tabs === true ? <Tabs tab={tab} /> : tabs}
            </TabsBehind>,
          ],
          size,
        )
      : []),
    ...place(paper, 0, 0),
    ...(close && !live ? placeFreely([<CloseButton right={-8} top={-16} />], size) : []),
  ]
  if (live) {
    const free = [{ type: "LayoutItem", free: true } as const]
    const corner = close ? placeAtEdges([<CloseButton right={-8} top={-16} components={free} />], size) : []
    update(nodes[0]!, { name: container, children: [...(nodes[0]!.children ?? []), ...corner] })
  }
  const dim = mask ? place(build(mask === "shade" ? <Shade /> : <Dim still={mask === "still"} />, screen), 0, 0) : []
  const inside = container && !live ? [wrap({ ...size, nodes }, container)] : nodes
  const others = childrenOf(beside).flatMap(child => place(build(child, screen), 0, 0))
  const root = wrap({ ...screen, nodes: [...dim, ...inside, ...others] })
  root.components = [fillScreen, { type: "Clip", clip: "drop" }]
  return { ...screen, nodes: [root] }
}

/** Tabs above the next sibling, which covers their lower edge. */
export function TabsBehind({ width, children }: { width: number; children: Element }): Element {
  return (
    <Row width={width} height={84} top={-66}>
      {children}
    </Row>
  )
}

/** A small window. A tap beside it closes it. Leave out the close button if another one only closes the window. */
export function Popup(props: WindowProps): Element {
  return <Window width={560} mask="shade" {...props} />
}

/**
 * A panel of the main screen with its own tabs. It leaves the main screen's upper edge and bottom tabs visible. `tab`
 * is the width of a tab, `pictured` adds pictures to the tabs.
 */
export function TabPage({ tab, pictured }: { tab: number; pictured?: boolean }): Element {
  const sides = { type: "Widget", left: 0, right: 0 } as const
  return (
    <Node width={720} height={1280} components={[{ ...sides, top: 0, bottom: 0 }]}>
      <Sprite
        name="imgBg"
        width={720}
        height={1082}
        top={106}
        picture="kit/plain-8/paper"
        components={[{ ...sides, top: 106, bottom: 92, belowNotch: true }, { type: "BlockInput" }]}
      />
      <Tabs
        width={688}
        tab={tab}
        pictured={pictured}
        top={132}
        components={[{ type: "Widget", top: 132, belowNotch: true }]}
      />
    </Node>
  )
}

interface PageProps {
  /** The path of the background picture. With "" the views behind stay visible and can be touched. */
  background?: string
  children?: Children
}

/** The picture behind a page or a map. Until it is ready, paper hides the views behind. */
export function Landscape(props: Parameters<typeof Sprite>[0]): Element {
  return <Sprite width={1080} height={1800} loadingPicture="kit/plain-8/paper" {...props} />
}

/**
 * A view that fills the screen. Children with `top`, `bottom`, `left` or `right` stay at that edge on every phone; the
 * others are placed relative to the centre.
 */
export function Page({ background = "kit/plain-8/paper", children }: PageProps): Box {
  // Landscapes keep their proportions and are larger than the screen. Other pictures are stretched, with their round
  // corners outside the screen.
  const beyond = 8
  const back = background.startsWith("scenery/") ? (
    <Landscape name="imgBg" picture={background} solid />
  ) : (
    <Sprite
      name="imgBg"
      width={screen.width + 2 * beyond}
      height={screen.height + 2 * beyond}
      picture={background}
      components={[
        { type: "Widget", left: -beyond, right: -beyond, top: -beyond, bottom: -beyond },
        { type: "BlockInput" },
      ]}
    />
  )
  const parts = background ? [back, ...childrenOf(children)] : childrenOf(children)
  const root = wrap({ ...screen, nodes: placeAtEdges(parts, screen) })
  root.components = [fillScreen]
  return { ...screen, nodes: [root] }
}

/** The landscape of the login screens. On wide screens its hills continue at both sides. */
export function CastleLand(): Element {
  const [width, height, aside] = [720, 1060, 300]
  return (
    <Node width={width} height={height}>
      <Sprite width={aside} height={height} x={-(width + aside) / 2} picture="boot/west" />
      <Sprite width={aside} height={height} x={(width + aside) / 2} picture="boot/east" />
      <Sprite width={width} height={height} picture="boot/land" />
    </Node>
  )
}
