import { type Children, type Element, Label, Medal, Node, PersonRow, Sprite } from "../../../../ui/kit"

/** A friend with how fond the two are of each other, as `FavorFriendRow` fills it. */
export function FavorRow({ children }: { children: Children }): Element {
  return (
    <PersonRow about="txtPower" before={<Medal />} room={152}>
      <Node name="badge" width={156} height={56} right={150} top={54} press>
        <Sprite name="imgBadge" size={44} left={0} top={4} />
        <Sprite name="red" size={26} left={28} top={-6} picture="kit/dot-26/danger" active={false} />
        <Label name="txtBadge" size="small" bold align="left" width={108} left={48} top={2} />
        <Label name="txtFavor" size="small" color="soft" align="left" width={108} left={48} top={26} />
      </Node>
      {children}
    </PersonRow>
  )
}
