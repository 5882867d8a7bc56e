import { Landscape, Page, Sprite } from "../../../../ui/kit"

/** The guild tab of the main screen. Its two covers hide the page until it has loaded. */
export default (
  <Page background="">
    <Landscape name="load" picture="scenery/town/page" solid />
    <Sprite name="load1" width={720} height={1280} inset={0} picture="kit/plain-8/paper" solid active={false} />
  </Page>
)
