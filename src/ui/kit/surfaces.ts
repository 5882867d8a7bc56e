import type { PrefabComponent } from "../../engine/Prefab"
import type { Box } from "./build"
import { type LineProps, line } from "./layout"
import { footOf, type Look, plainOf, sheetOf, wellOf } from "./paper"

interface SurfaceProps extends LineProps {
  look?: Look
  radius?: number
  /** Places the children side by side instead of one below the other. */
  row?: boolean
  /** Blocks touches for everything behind it. */
  solid?: boolean
}

interface SheetProps extends SurfaceProps {
  /** The panel stands on the lower edge of the screen: it has no lower corners and no lip. */
  foot?: boolean
}

/** A raised panel with children, for rows and cards. */
export function Sheet({ look = "white", radius = 24, pad = 16, foot, ...props }: SheetProps): Box {
  const picture = (foot ? footOf : sheetOf)(look, radius)
  return surface(picture, { pad, ...props }, foot ? 0 : 8)
}

/** A sunken panel with children, for lists and figures. */
export function Well({ look = "inset", radius = 24, pad = 8, ...props }: SurfaceProps): Box {
  return surface(wellOf(look, radius), { pad, ...props })
}

/** A flat panel with children, without lip or shadow. */
export function Plain({ look = "inset", radius = 16, pad = 0, ...props }: SurfaceProps): Box {
  return surface(plainOf(look, radius), { pad, ...props })
}

/** `lip` is the height of the sheet's lower edge, which is kept free of children. */
function surface(picture: string, { row, solid, ...props }: SurfaceProps, lip = 0): Box {
  const placed = { justify: "center", ...props } as const
  const box = row ? line(placed, "width", "height", lip) : line(placed, "height", "width", lip)
  const back: PrefabComponent[] = [{ type: "Sprite", picture }]
  if (solid) back.push({ type: "BlockInput" })
  if (!props.live) return { ...box, back }
  // The node with the layout also gets the picture.
  const nodes = box.nodes.map(node => ({ ...node, components: [...back, ...(node.components ?? [])] }))
  return { ...box, nodes }
}
