/*
 * Builds the prefab for the attribute list by handing one row template to `RowGroups`, whose
 * cloned rows are later filled through their node names.
 */
import { type Children, type Element, Label, type Look, Node, Plain, Well, Window } from "../../../ui/kit"
import { RowGroups } from "./RowGroups"

/**
 * `RowGroups` reads `height` from this element's own props, so it must stay on the outermost node.
 */
const row = (
  <Node name="item" width={600} height={40}>
    <Plain width={592} height={2} bottom={0} look="edge" radius={1} />
    <Label name="txtName" align="left" left={20} width={400} />
    <Label name="txtValue" bold align="right" right={20} width={150} />
  </Node>
)

/** A window with attributes in groups. `AttributeList` fills it. */
export function AttributeWindow({ look, children }: { look?: Look; children?: Children }): Element {
  // A group starts 42 + 40 + 30 = 112 high; three rows make it 72 + 120 = 192.
  return (
    <Window title="Attributes" look={look} height={1080}>
      {children}
      <Well width={632} grow pad={8}>
        <RowGroups width={620} row={row} titleHeight={42} space={30} />
      </Well>
    </Window>
  )
}
