import { Column, type Element, Icon, Label } from "../../../ui/kit"

/** The placeholder for the friend ranking, which the platform draws over it. */
export function NoFriends(): Element {
  return (
    <Column gap={8} width={520}>
      <Icon glyph="three-friends" size={120} color="edge" />
      <Label text="None of your friends is ranked here yet" color="soft" width={520} lines={2} />
    </Column>
  )
}
