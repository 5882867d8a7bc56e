import { BlockInput, Button, Label, List, Page, Sheet } from "../../../../ui/kit"

/** Below the couple, so that the ceremony stays visible. It covers the hint about rockets. */
export default (
  <Page background="">
    <BlockInput
      name="imgMask"
      width={720}
      height={1280}
      components={[{ type: "Widget", left: 0, right: 0, top: 0, bottom: 0 }]}
    />
    <Sheet name="content" width={704} height={412} bottom={110} components={[{ type: "Clip", clip: "pop" }]}>
      <Label name="txtQuestion" size="name" bold lines={2} width={560} height={72} top={14} />
      <List
        name="answers"
        row={<Button name="answer" look="sky" width={560} height={84} />}
        width={580}
        height={310}
        bottom={14}
      />
    </Sheet>
  </Page>
)
