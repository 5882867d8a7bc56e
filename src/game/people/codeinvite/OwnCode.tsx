import { Button, type Element, Label, Node, Plain } from "../../../ui/kit"

/** The player's invite code: `nodeCode/nodeMyCode/txtMyCode`. With `copies` it has a copy button at the right. */
export const OwnCode = ({ copies }: { copies?: boolean }): Element => (
  <Node name="nodeCode" width={560} height={84}>
    <Node name="nodeMyCode" width={560} height={84}>
      <Plain width={copies ? 560 : 480} height={84} radius={24}>
        <Label name="txtMyCode" fontSize={40} bold color="warm" width={copies ? 250 : 380} />
      </Plain>
      {copies && <Button name="btnCopy" text="Copy" look="sky" small width={136} right={10} />}
    </Node>
  </Node>
)
