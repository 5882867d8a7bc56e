import {
  type Children,
  CloseButton,
  type Element,
  HelpButton,
  type Look,
  Node,
  Page,
  Sheet,
  Sprite,
  Title,
} from "../../../ui/kit"

/** The width of what stands in the panel. */
export const WIDE = 660

/** Where the guild meets a beast: `title`, the beast on its `stage`, and the `panel` below it. */
export function EntryPage({ land, rays, height, onStage, children }: EntryPageProps): Element {
  return (
    <Page background={`scenery/${land}/page`}>
      <Title name="title" width={500} top={28} />
      <CloseButton right={12} top={18} />
      <HelpButton size={68} left={14} top={20} />
      <Node name="stage" width={720} height={920 - height} top={150}>
        <Sprite size={560} picture={`kit/rays-560/${rays}`} opacity={0.35} y={height / 2 - 180} />
        <Node name="model" width={10} height={10} bottom={85} />
        {onStage}
      </Node>
      <Sheet name="panel" left={0} right={0} bottom={0} height={height} look="paper" radius={36} solid>
        {children}
      </Sheet>
    </Page>
  )
}

interface EntryPageProps {
  land: string
  /** The light behind the beast. */
  rays: Look
  /** The panel's. */
  height: number
  onStage?: Children
  children: Children
}
