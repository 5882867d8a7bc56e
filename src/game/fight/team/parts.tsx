/*
 * Builds the place of one team member: parents for the hero's and the pet's model, plates for name
 * and level, and any extra children, such as the friend button of `RewardGetView`. `TeamSlot`
 * finds the parts by paths such as `pet/imgNoPet` and `bgLevel/txtLevel`, so names and nesting
 * must match it.
 */
import { type Children, type Element, Label, Node, Sprite } from "../../../ui/kit"

/** The place of a team member, filled by `TeamSlot`. */
export function TeamPlace({ name, children }: { name: string; children?: Children }): Element {
  return (
    <Node name={name} width={224} height={430} press={0}>
      <Node name="role" width={10} height={10} bottom={108} />
      <Node name="pet" width={90} height={90} right={0} bottom={82} press={3}>
        <Sprite name="imgNoPet" size={48} bottom={16} picture="kit/token-48/disabled/paw" active={false} />
        <Node name="model" width={10} height={10} bottom={12} />
      </Node>
      <Sprite name="bgID" width={212} height={44} bottom={36} picture="kit/plain-16/paper">
        <Label name="txtID" bold width={200} />
      </Sprite>
      <Sprite name="bgLevel" width={104} height={30} bottom={4} picture="kit/plain-14/ink">
        <Label name="txtLevel" size="small" bold color="white" width={96} />
      </Sprite>
      {children}
    </Node>
  )
}
