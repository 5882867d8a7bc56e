import { type Children, type Element, Icon, type Look, Node, PersonRow, Token } from "../../../ui/kit"

interface HeroProps {
  name?: string
  height?: number
  width?: number
  look?: Look
  before?: Children
  children?: Children
}

/** A row for a player, which `showHero` fills. */
export function Hero({ name = "hero", height = 112, ...props }: HeroProps): Element {
  return <PersonRow name={name} about="txtTold" height={height} {...props} />
}

export const PAGE = { width: 652, height: 916 }

/** A row for a player who can be captured, which `showTarget` fills. */
export function Target({ height, before }: { height?: number; before?: Children }): Element {
  return (
    <Hero name="itemTarget" width={PAGE.width - 16} height={height} before={before}>
      <Node name="safe" width={56} height={64}>
        <Icon glyph="checked-shield" size={48} color="sky" />
      </Node>
      <Token name="btnCheck" glyph="right" look="go" size={68} />
    </Hero>
  )
}
