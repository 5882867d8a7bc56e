import { Badge, type Children, Column, type Element, Label, Medal, Node, PersonRow, Sprite } from "../../../../ui/kit"

/** The badge of the affection level. Its touch area is higher than the line. */
const badge = (
  <Column height={28}>
    <Node name="badge" width={300} height={64} left={0} bottom={-10} press>
      <Sprite name="imgBadge" size={32} left={2} bottom={7} />
      <Badge left={18} bottom={17} active={false} />
      <Label name="txtFavor" size="small" bold align="left" width={56} left={44} bottom={11} />
      <Label name="txtBadge" size="small" bold align="left" width={196} left={104} bottom={11} />
    </Node>
  </Column>
)

/** The layout of `FavorFriendRow`. */
export function FavorRow({ children }: { children: Children }): Element {
  return (
    <PersonRow about="txtPower" below={badge} before={<Medal />} height={120} room={152}>
      {children}
    </PersonRow>
  )
}
