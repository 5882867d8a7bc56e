/*
 * Lays out the frame around the pages of `RolePlanView`, which writes the title's text itself
 * whenever the page changes.
 */
import { CloseButton, Dim, Page, Sheet, Tabs, Title } from "../../../ui/kit"

export default (
  <Page background="">
    <Dim />
    <Sheet name="bg" look="paper" radius={40} width={716} height={1220} top={40} bottom={20} solid />
    <Title LanguageNo={0} width={460} top={52} />
    <Tabs width={688} tab={218} top={136} />
    <CloseButton x={318} top={30} />
  </Page>
)
