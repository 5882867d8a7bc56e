import { type Element, Head, Label, Node, Sheet, Sprite } from "../../../ui/kit"

/** The badge and the name of a league, which `showLeague` fills. */
export function LeagueBadge({ size = 84, onPaper }: { size?: number; onPaper?: boolean }): Element {
  const letters = onPaper ? { bold: true } : { on: "ink" as const }
  return (
    <Node width={size + 56} height={size + 28} press={4}>
      <Sprite name="imgLeague" size={size} top={0} />
      <Label name="txtLeague" size="small" {...letters} width={size + 56} bottom={0} />
    </Node>
  )
}

/** A row of a line-up: `txtOrder` and the nodes of `showFighter`. With `movable` it has `btnUp` and `btnDown`. */
export function LineRow({ movable }: { movable?: boolean }): Element {
  const arrow = (name: string, glyph: string, right: number) => (
    <Sprite name={name} size={64} right={right} top={14} picture={`kit/token-64/sky/${glyph}`} press={4} />
  )
  return (
    <Sheet name="itemMember" height={100}>
      <Label name="txtOrder" size="name" color="warm" width={56} left={12} top={30} />
      <Head size={76} left={76} top={8} />
      <Label name="txtName" bold align="left" width={260} left={168} top={16} />
      <Label name="txtPower" size="small" color="soft" align="left" width={260} left={168} top={52} />
      {movable && arrow("btnUp", "up", 84)}
      {movable && arrow("btnDown", "down", 12)}
    </Sheet>
  )
}
