import { type Children, type Element, Label, Medal, Node, PersonRow, Sprite } from "../../../../ui/kit"

/** A friend with how fond the two are of each other, as `FavorFriendRow` fills it. */
export function FavorRow({ children }: { children: Children }): Element {
  return (
    <PersonRow about="txtPower" before={<Medal />} room={296}>
      <Node name="badge" width={150} height={92} right={150} top={10} press>
        <Sprite name="imgBadge" size={52} top={0} />
        <Sprite name="red" size={26} right={36} top={-4} picture="kit/dot-26/danger" active={false} />
        <Label name="txtBadge" size="small" bold width={150} top={50} />
        <Label name="txtFavor" size="small" color="soft" width={150} top={72} />
      </Node>
      {children}
    </PersonRow>
  )
}
