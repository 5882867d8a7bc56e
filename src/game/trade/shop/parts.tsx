import { type Children, type Element, Node, Page, ResourceStrip } from "../../../ui/kit"

/** A page of the shop, between the shop's tabs and the tabs of the main screen. */
export function ShopPage({ currencies, children }: { currencies?: boolean; children?: Children }): Element {
  return (
    <Page background="">
      <Node name="page" live width={680} height={956} top={228} bottom={96}>
        {currencies && <ResourceStrip width={616} top={0} />}
        {children}
      </Node>
    </Page>
  )
}
