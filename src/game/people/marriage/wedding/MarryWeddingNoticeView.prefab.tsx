import { BlockInput, Icon, Label, Page, Sheet } from "../../../../ui/kit"

/** At the bottom and without a dark background, so that the couple's entrance stays visible. */
export default (
  <Page background="">
    <BlockInput
      name="imgMask"
      width={720}
      height={1280}
      components={[{ type: "Widget", left: 0, right: 0, top: 0, bottom: 0 }]}
    />
    <Sheet name="notice" width={600} height={128} bottom={150} components={[{ type: "Clip", clip: "pop" }]}>
      <Icon glyph="lovers" size={84} color="coral" left={24} top={22} />
      <Label name="txtNotice" size="name" lines={2} align="left" width={450} left={126} top={24} height={80} />
    </Sheet>
  </Page>
)
