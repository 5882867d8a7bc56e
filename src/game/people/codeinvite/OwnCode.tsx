import { Button, type Element, Label, Node, Plain } from "../../../ui/kit"

/** The code to hand on: `nodeCode/nodeMyCode/txtMyCode`. */
export const OwnCode = ({ copies }: { copies?: boolean }): Element => (
  <Node name="nodeCode" width={560} height={84}>
    <Node name="nodeMyCode" width={560} height={84}>
      <Plain width={copies ? 400 : 480} height={76} {...(copies ? { left: 0 } : {})} radius={24}>
        <Label name="txtMyCode" fontSize={40} bold color="warm" width={380} />
      </Plain>
      {copies && <Button name="btnCopy" text="Copy" look="sky" width={144} right={0} />}
    </Node>
  </Node>
)
